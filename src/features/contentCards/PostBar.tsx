import { StyleSheet, Text, View } from 'react-native';
import type { ContentItem } from '#/net/contract/items';
import { scalePx, themeMap } from '#/theme';
import { Icon, PressView } from '#/components';
import { LIKED } from './itemChanges';

interface PostBarProps {
  item: ContentItem;
  onComment: () => void;
  onLike: () => void;
}

/** The comments and the likes of a post. */
export function PostBar({ item, onComment, onLike }: PostBarProps) {
  const isLiked = item.LikeType === LIKED;
  const likeColor = isLiked ? themeMap.$Primary : themeMap.$BlackM;
  return (
    <View style={styles.bar}>
      <PressView accessibilityLabel="評論" style={styles.half} onPress={onComment}>
        <Icon name="chat" size={scalePx(34)} color={themeMap.$BlackM} />
        <Text style={styles.count}>{item.CommentCount ?? 0}</Text>
      </PressView>
      <PressView
        accessibilityLabel={isLiked ? '取消點贊' : '點贊'}
        debounceTime={0}
        style={styles.half}
        onPress={onLike}
      >
        <Icon name={isLiked ? 'thumb-up-filled' : 'thumb-up'} size={scalePx(34)} color={likeColor} />
        <Text style={[styles.count, { color: likeColor }]}>{item.LikeNum ?? 0}</Text>
      </PressView>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', height: 42 },
  half: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6 },
  count: { fontSize: 14, color: themeMap.$BlackM },
});
