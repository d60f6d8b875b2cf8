import { StyleSheet, Text, View } from 'react-native';
import { Icon, PressView } from '#/components';
import { likeOfItem, useCommentTotal, useLike } from '#/features/marks';
import type { ContentItem } from '#/net/contract/items';
import { itemKey } from '#/store/itemKeys';
import { scalePx, themeMap } from '#/theme';

interface PostBarProps {
  item: ContentItem;
  onComment: () => void;
  /** Called when the service has accepted a like or its removal. */
  onLiked?: (isLiked: boolean) => void;
}

/** The comment and like buttons of a post. */
export function PostBar({ item, onComment, onLiked }: PostBarProps) {
  const { isLiked, likeNum, toggleLike } = useLike(likeOfItem(item), { onDone: onLiked });
  const comments = useCommentTotal(itemKey({ id: item.ID }), item.CommentCount);
  const likeColor = isLiked ? themeMap.$Primary : themeMap.$BlackM;
  return (
    <View style={styles.bar}>
      <PressView accessibilityLabel={`評論 ${comments}`} style={styles.half} onPress={onComment}>
        <Icon name="chat" size={scalePx(34)} color={themeMap.$BlackM} />
        <Text style={styles.count}>{comments}</Text>
      </PressView>
      <PressView
        accessibilityLabel={`${isLiked ? '取消點贊' : '點贊'} ${likeNum}`}
        debounceTime={0}
        style={styles.half}
        onPress={toggleLike}
      >
        <Icon name={isLiked ? 'thumb-up-filled' : 'thumb-up'} size={scalePx(34)} color={likeColor} />
        <Text style={[styles.count, { color: likeColor }]}>{likeNum}</Text>
      </PressView>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', height: 42 },
  half: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6 },
  count: { fontSize: 14, color: themeMap.$BlackM },
});
