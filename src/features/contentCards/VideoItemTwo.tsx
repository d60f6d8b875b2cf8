import { View } from 'react-native';
import { Image, PressCard } from '#/components';
import { getVideoPreview } from '#/features/player';
import type { ContentItem } from '#/net/contract/items';
import { scaleStyle } from '#/theme';
import { CardFacts } from './CardFacts';
import { CardFrame } from './CardFrame';
import { CardTitle } from './CardTitle';

interface VideoItemTwoProps {
  item: ContentItem;
  goToVideoDetail?: (item: ContentItem) => void;
  showBorderBottom?: boolean;
}

/** A card for a video, with a picture to the right of the title. */
export const VideoItemTwo = ({ item, goToVideoDetail, showBorderBottom = false }: VideoItemTwoProps) => (
  <PressCard onPress={() => goToVideoDetail?.(item)}>
    <CardFrame hasLine={showBorderBottom} style={styles.card}>
      <View style={styles.beside}>
        <CardTitle title={item.Title} style={styles.title} textStyle={styles.titleText} />
        <Image src={getVideoPreview(item.CoverURL, item.VideoPreviewPic)} style={styles.picture} />
      </View>
      <CardFacts isLight item={item} style={styles.facts} />
    </CardFrame>
  </PressCard>
);

const styles = scaleStyle({
  card: { paddingVertical: 30 },
  beside: { flexDirection: 'row', alignItems: 'flex-start', gap: 40 },
  title: { flex: 1 },
  titleText: { fontSize: 32, lineHeight: 48, textAlign: 'justify' },
  picture: { width: 228, height: 150, borderRadius: 10 },
  facts: { gap: 14 },
});
