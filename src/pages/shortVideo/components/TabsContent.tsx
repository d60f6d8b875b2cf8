import { StyleSheet, View } from 'react-native';
import { classification, type ShortVideoItemProps, useMayPlay } from '#/features/shortVideo';
import { SwipePager } from '#/platform/views/SwipePager';
import type { MicroVideoTab } from '#/store/slices/microReducer';
import { useSize } from '#/utils/hooks/useSize';
import { HallPage } from './HallPage';
import { LiveFeed } from './LiveFeed';
import { ShortVideo } from './ShortVideo';
import { HEADER_HEIGHT } from './TabsHeader';

interface TabsContentProps extends Pick<ShortVideoItemProps, 'onCommentStatus' | 'tasks'> {
  tabs: MicroVideoTab[];
  position: number;
  isFocused: boolean;
  isLocked: boolean;
  onSelect: (position: number) => void;
}

/** The feeds of all tabs. All keep their videos and position, but only the selected one has players. */
export function TabsContent({ tabs, position, isFocused, isLocked, onSelect, ...itemProps }: TabsContentProps) {
  const [size, onLayout] = useSize();
  const mayPlay = useMayPlay() && isFocused;

  function pageOf(kind: number, isActive: boolean) {
    const feed = { isActive, mayPlay: mayPlay && isActive };
    if (kind === classification.live) return <LiveFeed {...feed} />;
    if (kind !== classification.screeningRoom) return <ShortVideo {...feed} {...itemProps} categoryKind={kind} />;
    return (
      <View style={styles.hall}>
        <HallPage active={feed.mayPlay} />
      </View>
    );
  }

  return (
    <View style={styles.area} onLayout={onLayout}>
      {size && (
        <SwipePager
          horizontal
          pageSize={size.width}
          count={tabs.length}
          index={position}
          onIndexChange={onSelect}
          isLocked={isLocked}
        >
          {tabs.map(({ categoryKind }, at) => (
            <View
              key={categoryKind}
              aria-hidden={at !== position}
              style={[styles.page, size, { left: at * size.width }]}
            >
              {pageOf(categoryKind, at === position)}
            </View>
          ))}
        </SwipePager>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1 },
  page: { position: 'absolute', top: 0, backgroundColor: '#000' },
  hall: { flex: 1, paddingTop: HEADER_HEIGHT, backgroundColor: '#fff' },
});
