import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import Swipeable, { type SwipeableMethods } from 'react-native-gesture-handler/ReanimatedSwipeable';
import { blockClicks, hearTapsAfterDrags } from './blockedClicks';

/** Distance in points after which a drag opens or closes a row. For narrow buttons, half their width is enough. */
const OPENING_DRAG = 50;

/** The row that was opened last; opening another one closes it. */
const last: { row?: SwipeableMethods | null } = {};

interface SwipeableWrapProps {
  /** Renders the row's buttons, `actionsWidth` points wide. A closed row passes no `close`. */
  renderActions: (close?: () => void) => ReactNode;
  actionsWidth: number;
  children: ReactNode;
}

export function SwipeableWrap({ renderActions, actionsWidth, children }: SwipeableWrapProps) {
  const row = useRef<SwipeableMethods>(null);
  const content = useRef<View>(null);
  const [isAside, setAside] = useState(false);

  useEffect(() => hearTapsAfterDrags(content.current), []);
  useEffect(() => {
    if (isAside) return blockClicks(content.current);
  }, [isAside]);

  function beginDrag() {
    if (last.row !== row.current) last.row?.close();
    last.row = row.current;
    setAside(true);
  }

  return (
    <Swipeable
      ref={row}
      overshootRight={false}
      rightThreshold={Math.min(OPENING_DRAG, actionsWidth / 2)}
      containerStyle={styles.row}
      onSwipeableOpenStartDrag={beginDrag}
      // When a closing row is dragged open again, its `onSwipeableClose` may come late and hide the buttons.
      onSwipeableWillOpen={() => setAside(true)}
      onSwipeableClose={() => setAside(false)}
      renderRightActions={() => (
        // Buttons are rendered only while visible, so that screen readers do not find them behind a closed row.
        <View style={[styles.actions, { width: actionsWidth }]}>
          {isAside && renderActions(() => row.current?.close())}
        </View>
      )}
    >
      <View ref={content}>
        {children}
        {Platform.OS === 'web' && !isAside && <KeyboardActions width={actionsWidth}>{renderActions()}</KeyboardActions>}
      </View>
    </Swipeable>
  );
}

/** The buttons of a closed row, for keyboards and screen readers in browsers; visible only while one has the focus. */
function KeyboardActions({ width, children }: { width: number; children: ReactNode }) {
  const [hasFocus, setHasFocus] = useState(false);
  return (
    <View
      role="group"
      style={[styles.actions, styles.overRow, { width }, !hasFocus && styles.unseen]}
      onFocus={() => setHasFocus(true)}
      onBlur={() => setHasFocus(false)}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  // With clipping, rows that end at a fraction of a pixel would lose their bottom border.
  row: { overflow: 'visible' },
  actions: { flexDirection: 'row' },
  overRow: { position: 'absolute', top: 0, right: 0, bottom: 0 },
  unseen: { opacity: 0, pointerEvents: 'none' },
});
