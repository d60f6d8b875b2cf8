import { useEffect, useRef, useState } from 'react';
import { FlatList, type FlatListProps } from 'react-native';

interface MarkedListProps<Row> extends FlatListProps<Row> {
  rowHeight: number;
  /** The index of the marked row, or -1. */
  marked: number;
  /** Where the marked row is scrolled to: 0 is the top of the list, 1 the bottom. */
  viewPosition: number;
}

/** A list that scrolls to its marked row. All rows have the same height. */
export function MarkedList<Row>({ rowHeight, marked, viewPosition, ...rest }: MarkedListProps<Row>) {
  const list = useRef<FlatList<Row>>(null);
  const [height, setHeight] = useState(0);

  useEffect(() => {
    if (height && marked >= 0) list.current?.scrollToIndex({ index: marked, viewPosition });
  }, [height, marked, viewPosition]);

  return (
    <FlatList
      ref={list}
      keyExtractor={(_, position) => String(position)}
      getItemLayout={(_, index) => ({ index, length: rowHeight, offset: index * rowHeight })}
      showsVerticalScrollIndicator={false}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      {...rest}
    />
  );
}
