import { StyleSheet, Text, View } from 'react-native';
import { scalePx, scaleStyle } from '#/theme';
import { resizeImg50 } from '#/utils/files/resizedImages';
import { usePictureRatio } from '#/utils/hooks/usePictureRatio';
import { PressView } from '../pressables/PressView';
import { Image } from './Image';
import { ImageZoomView } from './ImageZoomView';

interface ImageGroupProps {
  images?: string[];
  maxCount?: number;
  /** Called for a tap on the last tile when there are more pictures than tiles. */
  onMore?: () => void;
  /** Shows a single picture wider, as on detail pages. */
  isDetailImg?: boolean;
}

/** The pictures of a post: a single one in its own proportions, several as tiles. */
export function ImageGroup({ images = [], maxCount = 9, onMore, isDetailImg = false }: ImageGroupProps) {
  const [first] = images;
  if (!first) return null;
  const shown = images.slice(0, maxCount);
  const hidden = images.length - shown.length;
  const pictures = shown.map((url) => ({ url, thumbnail: resizeImg50(url) }));
  const open = (index: number) => ImageZoomView.show(index, pictures);

  return (
    <View style={styles.frame}>
      <View style={styles.row}>
        {images.length === 1 ? (
          <SinglePicture address={first} isWide={isDetailImg} onPress={() => open(0)} />
        ) : (
          pictures.map(({ thumbnail }, index) => {
            const isMore = hidden > 0 && index === shown.length - 1;
            return (
              <PressView
                key={index}
                accessibilityLabel={isMore ? `還有 ${hidden} 張圖片` : `圖片 ${index + 1}`}
                style={styles.tile}
                onPress={() => (isMore ? onMore?.() : open(index))}
              >
                <Image src={thumbnail} style={images.length === 4 ? styles.large : styles.small} />
                {isMore && (
                  <View style={[StyleSheet.absoluteFill, styles.more]}>
                    <Text style={styles.moreText}>+{hidden}</Text>
                  </View>
                )}
              </PressView>
            );
          })
        )}
      </View>
    </View>
  );
}

function SinglePicture({ address, isWide, onPress }: { address: string; isWide: boolean; onPress: () => void }) {
  // Until a picture is measured it counts as 16:9: most are, so the content below them rarely moves.
  const ratio = usePictureRatio(address) ?? 16 / 9;
  const width = scalePx(isWide ? 473.3333 : 345);
  const height = Math.min(width / ratio, 2 * width);
  return (
    <PressView accessibilityLabel="圖片" style={styles.tile} onPress={onPress}>
      <Image src={resizeImg50(address)} resizeMode="contain" style={[styles.single, { width, height }]} />
    </PressView>
  );
}

const styles = scaleStyle({
  frame: { minWidth: 690, marginVertical: 15, borderRadius: 10, overflow: 'hidden' },
  row: { flexDirection: 'row', flexWrap: 'wrap', margin: -scalePx(2) },
  tile: { margin: 2 },
  small: { width: 227, height: 227 },
  // Only two of these fit into a row, so that four pictures form a square.
  large: { width: 250, height: 250 },
  single: { borderRadius: 10 },
  more: { alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  moreText: { fontSize: 42, color: '$White' },
});
