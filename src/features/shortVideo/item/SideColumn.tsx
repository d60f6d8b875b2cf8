import type { ReactNode } from 'react';
import { Animated, Easing, StyleSheet, Text, View } from 'react-native';
import { Avatar, Icon, LinearGradient, PressView } from '#/components';
import { useCommentTotal } from '#/features/marks';
import { handleCountFormat, trans } from '#/features/sysConfig';
import { itemKey } from '#/store/itemKeys';
import { moderateScale, setShadow, themeMap } from '#/theme';
import { useTiming } from '#/utils/hooks/useTiming';
import type { FeedItem } from '../feedItem';
import { overVideo } from './overVideo';

interface SideColumnProps {
  video: FeedItem;
  isLiked: boolean;
  likeNum: number;
  /** Handler of the follow button; undefined if the user already follows the author or is the author. */
  onFollow: (() => void) | undefined;
  onAuthor: () => void;
  onLike: () => void;
  onComments: () => void;
  onShare: () => void;
}

const ICON = moderateScale(25);
const RING = moderateScale(45);
const RING_WIDTH = 1.5;
const BADGE = moderateScale(20);
/** Colours of the dark gradient behind the white buttons, which keeps them readable on light videos. */
const SHADE = ['rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 0.1)', 'rgba(0, 0, 0, 0.28)', 'rgba(0, 0, 0, 0.38)'] as const;
const POP = { duration: 150, easing: Easing.bezier(0.5, 0, 0.5, 1) };

export function SideColumn({
  video,
  isLiked,
  likeNum,
  onFollow,
  onAuthor,
  onLike,
  onComments,
  onShare,
}: SideColumnProps) {
  const commentTotal = useCommentTotal(itemKey(video), video.commentCount);
  return (
    <>
      <LinearGradient pointerEvents="none" colors={SHADE} end={{ x: 1, y: 0 }} style={styles.shade} />
      <View pointerEvents="box-none" style={styles.column}>
        <View style={styles.author}>
          <PressView accessibilityLabel={`${video.userName}的主頁`} style={styles.ring} onPress={onAuthor}>
            <Avatar src={video.userPortrait} size={RING - 2 * RING_WIDTH} />
          </PressView>
          {onFollow && (
            <PressView accessibilityLabel="關註" hitSlop={8} style={styles.badge} onPress={onFollow}>
              <Icon name="plus" size={moderateScale(14)} color="#fff" />
            </PressView>
          )}
        </View>
        <Entry name={isLiked ? '取消點贊' : '點贊'} text={handleCountFormat({ count: likeNum })} onPress={onLike}>
          <Heart isLiked={isLiked} />
        </Entry>
        <Entry name="評論" text={handleCountFormat({ count: commentTotal })} onPress={onComments}>
          <Icon name="chat-filled" size={ICON} color="#fff" hasEdge />
        </Entry>
        <Entry text={trans('分享')} onPress={onShare}>
          <Icon name="share-filled" size={ICON} color="#fff" hasEdge />
        </Entry>
      </View>
    </>
  );
}

interface EntryProps {
  /** What the button does, for screen readers; `text` follows it. */
  name?: string;
  text: string | number;
  onPress: () => void;
  children: ReactNode;
}

function Entry({ name, text, onPress, children }: EntryProps) {
  return (
    <PressView accessibilityLabel={name && `${name} ${text}`} hitSlop={8} style={styles.entry} onPress={onPress}>
      {children}
      <Text numberOfLines={1} style={[overVideo.text, styles.count]}>
        {text}
      </Text>
    </PressView>
  );
}

function Heart({ isLiked }: { isLiked: boolean }) {
  const grown = useTiming(isLiked ? 1 : 0, POP);
  return (
    <View>
      <Icon name="heart-filled" size={ICON} color="#fff" hasEdge />
      <Animated.View style={[StyleSheet.absoluteFill, { opacity: grown, transform: [{ scale: grown }] }]}>
        <Icon name="heart-filled" size={ICON} color={themeMap.$Primary} />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  shade: { position: 'absolute', top: 0, right: 0, bottom: 0, width: moderateScale(120) },
  column: { position: 'absolute', right: moderateScale(15), bottom: '25%', width: RING, gap: moderateScale(28) },
  author: { alignItems: 'center' },
  ring: {
    width: RING,
    height: RING,
    padding: RING_WIDTH,
    borderRadius: RING / 2,
    backgroundColor: '#fff',
    ...setShadow(),
  },
  badge: {
    position: 'absolute',
    bottom: -BADGE / 2,
    width: BADGE,
    height: BADGE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: BADGE / 2,
    backgroundColor: themeMap.$Primary,
  },
  // Wider than the column, so that long counts fit.
  entry: { alignItems: 'center', marginHorizontal: -moderateScale(12) },
  // The space at the sides keeps the text's shadow from being cut off.
  count: { maxWidth: '100%', paddingHorizontal: moderateScale(4), fontSize: moderateScale(11) },
});
