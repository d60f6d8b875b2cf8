import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BounceTouchable } from '#/components';
import type { ImMessage } from '#/platform/chat/chatProtocol';
import { Path, Svg } from '#/platform/views/svg';
import { useAppSelector } from '#/store/store';
import { moderateScale } from '#/theme';

const SIZE = 35;
const R = SIZE / 2;

/** The progress overlay of a picture or video in transfer; `progress` is in percent. */
function AnimatedProgress({ progress }: { progress: number }) {
  const share = Math.round(progress) / 100;
  if (share <= 0 || share >= 1) return null;
  return (
    <View role="progressbar" aria-label="傳輸進度" aria-valuenow={progress} style={styles.veil}>
      <Svg width={SIZE} height={SIZE} viewBox={`0 0 ${SIZE} ${SIZE}`} aria-hidden>
        <Path d={pie(share)} fill="#fff" />
      </Svg>
    </View>
  );
}

function pie(share: number) {
  const angle = 2 * Math.PI * share;
  const end = `${R + R * Math.sin(angle)} ${R - R * Math.cos(angle)}`;
  return `M${R} ${R}V0A${R} ${R} 0 ${share > 0.5 ? 1 : 0} 1 ${end}z`;
}

interface MediaFrameProps {
  message: ImMessage;
  label: string;
  onPress: () => void;
  children: ReactNode;
}

/** The button around a picture or video in a chat, with the progress of its upload or download. */
export function MediaFrame({ message: { msgID, progress }, label, onPress, children }: MediaFrameProps) {
  const download = useAppSelector(({ messageReducer }) => messageReducer.messageDownload[msgID]);
  return (
    <BounceTouchable accessibilityLabel={label} style={styles.frame} onPress={onPress}>
      {children}
      <AnimatedProgress progress={progress || download || 0} />
    </BounceTouchable>
  );
}

const styles = StyleSheet.create({
  frame: { marginHorizontal: moderateScale(10) },
  veil: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'center',
    alignItems: 'center',
    borderRadius: moderateScale(4),
    backgroundColor: 'rgba(255, 255, 255, 0.6)',
  },
});
