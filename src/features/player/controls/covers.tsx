import type { ReactNode } from 'react';
import { ActivityIndicator, Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import emptyPicture from '#/assets/pictures/empty.svg';
import errorPicture from '#/assets/pictures/error.svg';
import { Image } from '#/components';
import { moderateScale } from '#/theme';
import { convertSpeed } from '#/utils/figures/counts';
import { textOverVideo } from '../constants';

/** Darkens the video without blocking touches. */
export function BlockItem({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) {
  return <View style={[styles.shade, styles.untouchable, style]}>{children}</View>;
}

interface LoadingCoverProps {
  speed?: number;
  fontSize?: number;
  isShaded?: boolean;
}

export function LoadingCover({ speed, fontSize = 12, isShaded }: LoadingCoverProps) {
  return (
    <BlockItem style={!isShaded && styles.clear}>
      <ActivityIndicator aria-label="視頻加載中" color="#fff" size={moderateScale(24)} />
      {speed ? <Text style={[styles.speed, { fontSize: moderateScale(fontSize) }]}>{convertSpeed(speed)}</Text> : null}
    </BlockItem>
  );
}

function Notice({ picture, text }: { picture: typeof errorPicture; text: string }) {
  return (
    <>
      <Image src={picture} resizeMode="contain" style={styles.picture} />
      <Text style={styles.notice}>{text}</Text>
    </>
  );
}

export const ErrorCover = ({ onRetry }: { onRetry: () => void }) => (
  <Pressable role="button" onPress={onRetry} style={[styles.shade, styles.overPoster]}>
    <Notice picture={errorPicture} text="播放出錯了" />
    <Text style={styles.retry}>點擊重試</Text>
  </Pressable>
);

/** Error view of players that retry by themselves. */
export const RetryingCover = () => (
  <BlockItem style={styles.overPoster}>
    <Notice picture={errorPicture} text="播放出錯了" />
    <Text style={styles.retry}>正在重試…</Text>
  </BlockItem>
);

export const NoSourceCover = ({ text = '暫無播放資源' }) => (
  <BlockItem style={styles.overPoster}>
    <Notice picture={emptyPicture} text={text} />
  </BlockItem>
);

const styles = StyleSheet.create({
  shade: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.25)',
  },
  /** A darker background, since there may be a bright poster behind it. */
  overPoster: { backgroundColor: 'rgba(0, 0, 0, 0.6)' },
  untouchable: { pointerEvents: 'none' },
  clear: { backgroundColor: 'transparent' },
  speed: { ...textOverVideo, marginTop: moderateScale(10) },
  picture: { width: moderateScale(80), height: moderateScale(80) },
  notice: { fontSize: moderateScale(14), color: '#E3544F' },
  retry: { ...textOverVideo, marginTop: moderateScale(6), fontSize: moderateScale(13) },
});
