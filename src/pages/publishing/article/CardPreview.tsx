import { Text, View } from 'react-native';
import { Icon, Image, PressView } from '#/components';
import type { CoverMode, PreviewSlot } from '#/features/publishing';
import { scalePx, scaleStyle } from '#/theme';

interface CardPreviewProps {
  title: string;
  author: string;
  imgMode: CoverMode;
  previewList: PreviewSlot[];
  onPick: (index: number) => void;
}

/** A preview of the article's card in news lists. Pressing a cover replaces it. */
export function CardPreview({ title, author, imgMode, previewList, onPick }: CardPreviewProps) {
  const tiles = previewList.slice(0, imgMode).map(({ imageInfo }, index) => (
    <PressView
      key={index}
      accessibilityLabel={`封面圖 ${index + 1}`}
      style={[styles.tile, styles.size, !imageInfo && styles.empty]}
      onPress={() => onPick(index)}
    >
      {imageInfo ? (
        <Image src={imageInfo.remotePreviewURL ?? imageInfo.uri} style={styles.size} />
      ) : (
        <>
          <Icon name="plus" size={scalePx(40)} color="#999" />
          <Text style={styles.hint}>添加封面圖</Text>
        </>
      )}
    </PressView>
  ));
  const isCoverBeside = imgMode === 1;
  return (
    <View style={[styles.card, isCoverBeside && styles.beside]}>
      <View style={isCoverBeside && styles.texts}>
        <Text numberOfLines={3} style={styles.title}>
          {title}
        </Text>
        {isCoverBeside && <Text style={styles.author}>{author}</Text>}
      </View>
      {tiles.length > 0 && <View style={styles.tiles}>{tiles}</View>}
      {!isCoverBeside && <Text style={styles.author}>{author}</Text>}
    </View>
  );
}

const styles = scaleStyle({
  card: { gap: 16, padding: 24, borderWidth: 1, borderColor: '$Divider', borderRadius: 16 },
  beside: { flexDirection: 'row' },
  texts: { flex: 1, justifyContent: 'space-between' },
  title: { fontSize: 32, lineHeight: 46, color: '$BlackS' },
  author: { fontSize: 22, color: '$BlackL' },
  tiles: { flexDirection: 'row', gap: 12 },
  tile: { alignItems: 'center', justifyContent: 'center', gap: 6, borderRadius: 8, overflow: 'hidden' },
  size: { width: 206, height: 163 },
  empty: { borderWidth: 1, borderStyle: 'dashed', borderColor: '#CCC' },
  hint: { fontSize: 20, color: '$BlackL' },
});
