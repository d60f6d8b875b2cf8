// React Native's list measures rows in JavaScript and renders during scrolling. Browsers know the sizes already
// (ResizeObserver), so this list renders only when the set of visible rows changes.
import { Fragment, useImperativeHandle, useRef } from 'react';
import { ScrollView, StyleSheet, View, type ViewStyle } from 'react-native';
import { Header } from './Header.web';
import type { ListProps } from './List';
import { elementOf } from './parts';
import { useEndReport, useSightReport } from './reports.web';
import { Rows } from './Rows.web';

const SCROLL_EVENT_EVERY_MS = 50;

export function List<Item>({
  data,
  renderItem,
  keyExtractor,
  // `extraData` is needed on phones only; here a new `renderItem` renders the rows again.
  extraData: _,
  numColumns = 1,
  columnWrapperStyle,
  ItemSeparatorComponent,
  ListHeaderComponent,
  ListHeaderComponentStyle,
  stickyHeaderIndicesPro = [],
  ListFooterComponent,
  ListEmptyComponent,
  getItemLayout,
  inverted = false,
  initialNumToRender = 10,
  windowSize,
  onEndReached,
  onEndReachedThreshold,
  viewabilityConfigCallbackPairs,
  ref,
  ...scrollProps
}: ListProps<Item>) {
  const scrollView = useRef<ScrollView>(null);
  useImperativeHandle(ref, () => ({
    scrollToOffset: ({ offset, animated }) =>
      scrollView.current?.scrollTo({ y: inverted ? -offset : offset, animated: animated ?? true }),
    scrollToEnd: (settings) => scrollView.current?.scrollToEnd({ animated: settings?.animated ?? true }),
  }));

  const keys = keysOf(data, numColumns, keyExtractor);
  const reportEnd = useEndReport({ data, onEndReached, onEndReachedThreshold });
  const reportSight = useSightReport(keys, viewabilityConfigCallbackPairs);

  function renderRow(row: number) {
    const cells = cellsOf(data, numColumns, row).map((cell, column) => (
      <Fragment key={column}>{renderItem(cell)}</Fragment>
    ));
    return (
      <>
        {numColumns > 1 ? <View style={[styles.columns, columnWrapperStyle]}>{cells}</View> : cells}
        {row < keys.length - 1 && elementOf(ItemSeparatorComponent)}
      </>
    );
  }

  return (
    <ScrollView
      ref={scrollView}
      scrollEventThrottle={SCROLL_EVENT_EVERY_MS}
      {...scrollProps}
      style={[scrollProps.style, inverted && styles.upwards]}
      contentContainerStyle={[scrollProps.contentContainerStyle, inverted && styles.upwards]}
    >
      {ListHeaderComponent && (
        <Header header={ListHeaderComponent} sticky={stickyHeaderIndicesPro} style={ListHeaderComponentStyle} />
      )}
      <Rows
        keys={keys}
        inverted={inverted}
        renderRow={renderRow}
        heightOf={getItemLayout && ((row) => getItemLayout(data, row).length)}
        firstRows={initialNumToRender}
        screensAround={(windowSize - 1) / 2}
        onView={(view) => {
          reportEnd(view);
          reportSight(view);
        }}
      />
      {data.length === 0 && elementOf(ListEmptyComponent)}
      {ListFooterComponent && <View style={styles.footer}>{elementOf(ListFooterComponent)}</View>}
    </ScrollView>
  );
}

const cellsOf = <Item,>(data: readonly Item[], columns: number, row: number) =>
  data.slice(row * columns, (row + 1) * columns).map((item, column) => ({ item, index: row * columns + column }));

const keysOf = <Item,>(data: readonly Item[], columns: number, keyOf: ListProps<Item>['keyExtractor']) =>
  Array.from({ length: Math.ceil(data.length / columns) }, (_, row) =>
    cellsOf(data, columns, row)
      .map(({ item, index }) => keyOf(item, index))
      .join(':'),
  );

const styles = StyleSheet.create({
  // On the content, `column-reverse` puts the first row at the bottom. On the frame, it lets the browser measure from
  // there, with negative offsets, so changes above the visible rows cannot move them.
  upwards: { flexDirection: 'column-reverse' },
  columns: { flexDirection: 'row' },
  // With scroll anchoring on the footer, the list would stay at its end after each new page, and load the next one.
  footer: { overflowAnchor: 'none' } as ViewStyle,
});
