import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Empty, StatusView } from '#/components';
import { HallList, useHallMenu } from '#/features/hall';
import { classification, type ShortVideoItemProps, useMayPlay } from '#/features/shortVideo';
import { useStackNavigation } from '#/navigation';
import { SwipePager } from '#/platform/views/SwipePager';
import type { MicroVideoTab } from '#/store/slices/microReducer';
import { useSize } from '#/utils/hooks/useSize';
import { LiveFeed } from './LiveFeed';
import { ShortVideo } from './ShortVideo';
import { HEADER_HEIGHT } from './TabsHeader';

/** The page with films and TV. */
function HallPage({ active }: { active: boolean }) {
  // The list is mounted when it is first shown, so that it does not delay the first video.
  const [wasShown, setWasShown] = useState(active);
  if (active && !wasShown) setWasShown(true);
  return <View style={styles.hall}>{wasShown && <FirstList active={active} />}</View>;
}

/** The first list of films and TV, with links to the filter. */
function FirstList({ active }: { active: boolean }) {
  const navigation = useStackNavigation();
  const { entries, failure } = useHallMenu();
  if (failure) return <StatusView {...failure} />;
  if (!entries[0]) return <Empty />;
  return (
    <HallList
      classifyItem={entries[0]}
      active={active}
      goClassifyIndex={(item) => navigation.navigate('Classify', { item, category: {} })}
    />
  );
}

interface TabsContentProps extends Pick<ShortVideoItemProps, 'onCommentStatus' | 'tasks'> {
  tabs: MicroVideoTab[];
  selectedIndex: number;
  isFocused: boolean;
  isLocked: boolean;
  onSelect: (index: number) => void;
}

/** The feeds of all tabs. All keep their videos and position; hidden ones release their players for the selected one. */
export function TabsContent({ tabs, selectedIndex, isFocused, isLocked, onSelect, ...itemProps }: TabsContentProps) {
  const [size, onLayout] = useSize();
  const mayPlay = useMayPlay() && isFocused;

  function pageOf(kind: number, isActive: boolean) {
    const feed = { isActive, mayPlay: mayPlay && isActive };
    if (kind === classification.live) return <LiveFeed {...feed} />;
    if (kind === classification.screeningRoom) return <HallPage active={feed.mayPlay} />;
    return <ShortVideo {...feed} {...itemProps} categoryKind={kind} />;
  }

  return (
    <View style={styles.area} onLayout={onLayout}>
      {size && (
        <SwipePager
          horizontal
          pageSize={size.width}
          count={tabs.length}
          index={selectedIndex}
          onIndexChange={onSelect}
          isLocked={isLocked}
        >
          {tabs.map(({ categoryKind }, index) => (
            <View
              key={categoryKind}
              aria-hidden={index !== selectedIndex}
              style={[styles.page, size, { left: index * size.width }]}
            >
              {pageOf(categoryKind, index === selectedIndex)}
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
