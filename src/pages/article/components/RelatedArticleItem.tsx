import { StyleSheet, Text, View } from 'react-native';
import { Image, PressView } from '#/components';
import { articlePicture, CardFacts, isVideo } from '#/features/contentCards';
import { getVideoPreview } from '#/features/player';
import { trans } from '#/features/sysConfig';
import type { ContentItem, ItemID } from '#/net/contract/items';
import { scaleStyle } from '#/theme';

/** Removes the current item from its recommendations. */
export const othersThan = (ID: ItemID, items: readonly ContentItem[] = []) =>
  items.filter((item) => item.ID !== Number(ID));

interface RelatedArticleItemProps {
  item: ContentItem;
  /** The layout below a video: picture first, a smaller title and no time. */
  isPictureFirst?: boolean;
  onPress: () => void;
}

export function RelatedArticleItem({ item, isPictureFirst, onPress }: RelatedArticleItemProps) {
  const picture = isVideo(item) ? getVideoPreview(item.CoverURL, item.VideoPreviewPic) : articlePicture(item);
  return (
    <PressView bounce={false} style={[styles.row, isPictureFirst && styles.reversed]} onPress={onPress}>
      <View style={styles.texts}>
        <Text numberOfLines={2} style={[styles.title, isPictureFirst && styles.smallTitle]}>
          {trans(item.Title)}
        </Text>
        <CardFacts item={item} hasTime={!isPictureFirst} style={styles.facts} />
      </View>
      {!!picture && <Image src={picture} priority="low" style={styles.picture} />}
    </PressView>
  );
}

const styles = scaleStyle({
  row: {
    flexDirection: 'row',
    gap: 20,
    marginHorizontal: 30,
    paddingVertical: 20,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '#ECECEC',
  },
  reversed: { flexDirection: 'row-reverse' },
  texts: { flex: 1, justifyContent: 'space-between' },
  title: { fontSize: 30, lineHeight: 40, color: '$BlackS' },
  smallTitle: { fontSize: 28 },
  facts: { gap: 14, marginTop: 12 },
  picture: { width: 236, height: 134, borderRadius: 10 },
});
