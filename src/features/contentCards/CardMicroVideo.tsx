import { StyleSheet, Text, View } from 'react-native';
import { Icon, Image, LinearGradient, MenuOption, PressView } from '#/components';
import { likeOfItem, useLike } from '#/features/marks';
import { handleCountFormat } from '#/features/sysConfig';
import type { ContentItem } from '#/net/contract/items';
import { scalePx, scaleStyle, windowWidth } from '#/theme';
import { videoCover } from './contentItem';
import { showOwnItemMenu } from './deleteItem';

interface CardMicroVideoProps {
  dataItem: ContentItem;
  index: number;
  /** Width in points; defaults to a third of the window. */
  width?: number;
  /** Whether the video is the user's own. It then has a menu if `isShowCreateNFT` is set. */
  isMe?: boolean;
  isShowCreateNFT?: boolean;
  onClickCallback: (index: number) => void;
  onDeleted?: () => void;
}

const THIRD_OF_WINDOW = windowWidth / 3;
const SHADES = ['transparent', 'rgba(0, 0, 0, 0.2)', 'rgba(0, 0, 0, 0.6)'] as const;

/** A short video in a grid. */
export function CardMicroVideo({
  dataItem: item,
  index,
  width = THIRD_OF_WINDOW,
  isMe = false,
  isShowCreateNFT = false,
  onClickCallback,
  onDeleted = () => {},
}: CardMicroVideoProps) {
  const { likeNum } = useLike(likeOfItem(item));
  const views = `${handleCountFormat({ count: item.ReadCount ?? 0 })}次`;
  const likes = `${handleCountFormat({ count: likeNum })}贊`;
  return (
    <View style={[styles.cell, { width, height: (width * 4) / 3 }]}>
      <PressView
        accessibilityLabel={`${item.Title} ${views} ${likes}`}
        style={styles.content}
        onPress={() => onClickCallback(index)}
      >
        <Image src={videoCover(item)} backgroundColor="#000000" style={StyleSheet.absoluteFill} />
        <LinearGradient colors={SHADES} end={{ x: 0, y: 1 }} style={styles.band}>
          <Icon name="play" size={scalePx(26)} color="#ffffff" />
          <Text style={styles.count}>{views}</Text>
          <Text style={[styles.count, styles.likes]}>{likes}</Text>
        </LinearGradient>
      </PressView>
      {isMe && isShowCreateNFT && (
        <MenuOption color="#ffffff" style={styles.menu} onPress={() => showOwnItemMenu(item.ID, onDeleted)} />
      )}
    </View>
  );
}

const styles = scaleStyle({
  cell: { padding: 0.5 },
  content: { flex: 1, justifyContent: 'flex-end' },
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingTop: 38,
    paddingBottom: 16,
    paddingHorizontal: 12,
  },
  count: { fontSize: 20, color: '$White' },
  likes: { marginLeft: 'auto' },
  menu: {
    position: 'absolute',
    top: 8,
    right: 8,
    paddingVertical: 8,
    borderRadius: 20,
    backgroundColor: 'rgba(0, 0, 0, 0.3)',
  },
});
