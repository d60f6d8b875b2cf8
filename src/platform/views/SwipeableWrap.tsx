import { createContext, type ReactNode, type RefObject, use, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Swipeable, { type SwipeableMethods } from 'react-native-gesture-handler/ReanimatedSwipeable';
import { holdClicks } from './heldClicks';

const OpenRow = createContext<RefObject<SwipeableMethods | null>>({ current: null });

/** Lies around a list of `SwipeableWrap`s, of which one is open at a time. */
export function SwipeableWraps({ children }: { children: ReactNode }) {
  const open = useRef<SwipeableMethods>(null);
  return <OpenRow value={open}>{children}</OpenRow>;
}

interface SwipeableWrapProps {
  /** What comes out from the right, so many points wide; `close` puts it back. */
  renderActions: (close: () => void) => ReactNode;
  actionsWidth: number;
  children: ReactNode;
}

export function SwipeableWrap({ renderActions, actionsWidth, children }: SwipeableWrapProps) {
  const openRef = use(OpenRow);
  const row = useRef<SwipeableMethods>(null);
  const content = useRef<View>(null);
  const [isAside, setAside] = useState(false);

  useEffect(() => {
    if (isAside) return holdClicks(content.current);
  }, [isAside]);

  function beginDrag() {
    if (openRef.current !== row.current) openRef.current?.close();
    openRef.current = row.current;
    setAside(true);
  }

  return (
    <Swipeable
      ref={row}
      overshootRight={false}
      containerStyle={styles.row}
      onSwipeableOpenStartDrag={beginDrag}
      // A drag may begin before the last one is told to have closed.
      onSwipeableWillOpen={() => setAside(true)}
      onSwipeableClose={() => setAside(false)}
      renderRightActions={() => (
        // Nobody should come upon buttons that lie behind a row.
        <View style={[styles.actions, { width: actionsWidth }]}>
          {isAside && renderActions(() => row.current?.close())}
        </View>
      )}
    >
      <View ref={content}>{children}</View>
    </Swipeable>
  );
}

const styles = StyleSheet.create({
  // Clipped, a row that ends between two pixels loses the line at its lower edge.
  row: { overflow: 'visible' },
  actions: { flexDirection: 'row' },
});
