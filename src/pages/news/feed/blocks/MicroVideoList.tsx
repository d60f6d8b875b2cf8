import { useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Image, LinearGradient, PressView } from '#/components';
import { videoCover } from '#/features/contentCards';
import { onViewMicroVideoPlay } from '#/features/shortVideo';
import { useStackNavigation } from '#/navigation';
import type { ContentItem } from '#/net/contract/items';
import { useDeletedItems } from '#/store/selectors';
import { scaleStyle, windowWidth } from '#/theme';
import { Strip } from './Strip';

const SHADES = ['transparent', 'rgba(0, 0, 0, 0.65)'] as const;

/** Scrolled this far, a drag opens the player. A given figure: 350 for five videos on a phone 375 points wide. */
const openingOffset = (tiles: number) => Math.trunc((windowWidth / 3 + 4) * tiles + 30 + 50 - windowWidth);

/** A row of short videos. Dragging beyond the end opens the player. */
export function MicroVideoList({ source }: { source: ContentItem[] }) {
  const navigation = useStackNavigation();
  const deleted = useDeletedItems();
  const videos = source.filter(({ ID }) => !deleted[ID]);
  const scrolled = useRef({ offset: 0, isAtEnd: false });
  /** The offset at which the current drag began; undefined between drags. */
  const dragStart = useRef<number>(undefined);

  function beginDrag() {
    dragStart.current = scrolled.current.offset;
  }
  function endDrag() {
    const start = dragStart.current;
    dragStart.current = undefined;
    const { offset, isAtEnd } = scrolled.current;
    const item = videos.at(-1);
    if (start === undefined || offset <= start || !isAtEnd || !item) return;
    navigation.navigate('MicroVideoAnimatePlay', { item, isRecommend: true });
  }

  if (!videos.length) return null;
  return (
    <Strip
      contentContainerStyle={styles.tiles}
      scrollEventThrottle={1}
      onScroll={({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) => {
        const offset = contentOffset.x;
        // On narrow screens the row ends before the opening offset.
        const end = contentSize.width - layoutMeasurement.width - 1;
        scrolled.current = { offset, isAtEnd: offset >= Math.min(openingOffset(videos.length), end) };
      }}
      // Browsers fire only touch events. Phones fire both, so a drag can end twice.
      onScrollBeginDrag={beginDrag}
      onScrollEndDrag={endDrag}
      onTouchStart={beginDrag}
      onTouchEnd={endDrag}
    >
      {videos.map((item, index) => (
        <PressView
          key={item.ID || `at-${index}`}
          style={styles.tile}
          onPress={() => onViewMicroVideoPlay({ item, isRecommend: true })}
        >
          <Image src={videoCover(item)} keepsBackground style={StyleSheet.absoluteFill} />
          <LinearGradient colors={SHADES} end={{ x: 0, y: 1 }} style={styles.band}>
            <Text numberOfLines={2} style={styles.title}>
              {item.Title}
            </Text>
          </LinearGradient>
        </PressView>
      ))}
      <View style={styles.footer}>
        <View style={styles.grip} />
        <Text style={styles.hint}>左滑查看更多</Text>
      </View>
    </Strip>
  );
}

const styles = scaleStyle({
  tiles: { gap: 20 },
  tile: { width: 250, height: 400, justifyContent: 'flex-end', borderRadius: 8, overflow: 'hidden' },
  band: { padding: 20, paddingTop: 60 },
  title: { fontSize: 24, lineHeight: 34, color: '$White' },
  footer: { flexDirection: 'row', alignItems: 'center', gap: 20 },
  grip: { width: 6, height: 96, borderRadius: 3, backgroundColor: '$BlackXL' },
  hint: { width: 32, fontSize: 28, color: '$BlackL' },
});
