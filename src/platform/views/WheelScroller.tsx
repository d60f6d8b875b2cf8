import { Children, type ReactNode, useEffect, useRef, useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, StyleSheet, View } from 'react-native';

export interface WheelScrollerProps {
  /** Index of the selected row, which is in the middle. */
  index: number;
  rowHeight: number;
  /** Number of visible rows; has to be odd. */
  visibleRows: number;
  accessibilityLabel?: string;
  /** Called with the row that has stopped in the middle; in browsers also before, when a click or drag chooses it. */
  onRest: (index: number) => void;
  children: ReactNode;
}

/** A wheel of rows with equal height, which always stops with one row in the middle. */
export function WheelScroller(props: WheelScrollerProps) {
  const { index, rowHeight, visibleRows, accessibilityLabel, onRest, children } = props;
  const scroller = useRef<ScrollView>(null);
  const [first] = useState(index);
  const rested = useRef(first);
  useEffect(() => {
    if (rested.current !== index) scroller.current?.scrollTo({ y: index * rowHeight });
  }, [index, rowHeight]);

  const settle = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    rested.current = Math.round(nativeEvent.contentOffset.y / rowHeight);
    onRest(rested.current);
  };
  return (
    <View accessibilityLabel={accessibilityLabel} style={styles.fill}>
      <ScrollView
        ref={scroller}
        nestedScrollEnabled
        showsVerticalScrollIndicator={false}
        contentOffset={{ x: 0, y: first * rowHeight }}
        contentContainerStyle={{ paddingVertical: ((visibleRows - 1) / 2) * rowHeight }}
        // Android cuts an interval to whole pixels, which adds up from row to row.
        snapToOffsets={Children.map(children, (_, row) => row * rowHeight) ?? []}
        decelerationRate="fast"
        onMomentumScrollEnd={settle}
        onScrollEndDrag={(event) => {
          // With a speed, the wheel goes on, and `onMomentumScrollEnd` follows.
          if (!event.nativeEvent.velocity?.y) settle(event);
        }}
      >
        {children}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
