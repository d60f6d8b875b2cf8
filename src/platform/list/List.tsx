import { type ReactElement, type Ref, useState } from 'react';
import { Animated, type FlatList, type FlatListProps, type ScrollViewProps, useWindowDimensions } from 'react-native';
import { useStickyHeader } from './useStickyHeader';

export type ListHandle = Pick<FlatList, 'scrollToOffset' | 'scrollToEnd'>;

/** A row that has become visible or invisible. */
export interface SightChange {
  key: string;
  isViewable: boolean;
}

/** Reports rows whose visible share crosses a threshold. */
export interface SightWatch {
  viewabilityConfig: { itemVisiblePercentThreshold: number };
  onViewableItemsChanged: (report: { changed: SightChange[] }) => void;
}

type RequiredProps = 'keyExtractor' | 'windowSize';
type OptionalProps =
  | 'extraData'
  | 'numColumns'
  | 'columnWrapperStyle'
  | 'ItemSeparatorComponent'
  | 'ListHeaderComponent'
  | 'ListHeaderComponentStyle'
  | 'ListFooterComponent'
  | 'ListEmptyComponent'
  | 'getItemLayout'
  | 'initialNumToRender'
  | 'onEndReached';

/** Props of React Native's `FlatList` for a vertical list. */
export interface ListProps<Item>
  extends
    Omit<ScrollViewProps, 'horizontal' | 'stickyHeaderIndices' | 'children'>,
    Required<Pick<FlatListProps<Item>, RequiredProps>>,
    Pick<FlatListProps<Item>, OptionalProps> {
  data: readonly Item[];
  renderItem: (row: { item: Item; index: number }) => ReactElement | null;
  onEndReachedThreshold: number;
  /** Reverses the list: the first row is at the bottom, and the footer at the top. */
  inverted?: boolean;
  /** Indices of the header's visible children that stay on top while scrolling; the header has to be a fragment. */
  stickyHeaderIndicesPro?: readonly number[];
  viewabilityConfigCallbackPairs?: SightWatch[];
  ref?: Ref<ListHandle>;
}

const ROWS_PER_BATCH = 4;

/** Keeps the visible rows in place when rows are added before them, unless the list is scrolled to that end. */
const KEPT_PLACE = { minIndexForVisible: 0, autoscrollToTopThreshold: 10 };

// Restores the row type, which the animated list's own type loses.
const AnimatedList = Animated.FlatList as unknown as <Item>(
  props: ListProps<Item> & Pick<FlatListProps<Item>, 'maxToRenderPerBatch'>,
) => ReactElement;

/** A vertical list that renders only the rows near the visible area. */
export function List<Item>({ stickyHeaderIndicesPro = [], ...props }: ListProps<Item>) {
  const { data, onEndReached, onContentSizeChange, onMomentumScrollEnd, onScrollEndDrag } = props;
  const { height: windowHeight } = useWindowDimensions();
  const stickyHeader = useStickyHeader(props.ListHeaderComponent, stickyHeaderIndicesPro, props.onScroll);
  const [beganEmpty] = useState(data.length === 0);

  // React Native is late to notice the first rows of an empty list, and ignores an end reached by then. It reports
  // others itself, so callers have to bear a second report.
  const askForMore = () => beganEmpty && data.length > 0 && onEndReached?.({ distanceFromEnd: 0 });
  const watchingEnd =
    (listener: ScrollViewProps['onScroll']): ScrollViewProps['onScroll'] =>
    (event) => {
      const { contentOffset, layoutMeasurement, contentSize } = event.nativeEvent;
      if (contentOffset.y + layoutMeasurement.height >= contentSize.height - 1) askForMore();
      listener?.(event);
    };

  return (
    <AnimatedList
      maxToRenderPerBatch={ROWS_PER_BATCH}
      maintainVisibleContentPosition={props.inverted ? KEPT_PLACE : undefined}
      {...props}
      {...stickyHeader}
      onContentSizeChange={(width, height) => {
        if (height <= windowHeight) askForMore();
        onContentSizeChange?.(width, height);
      }}
      onScrollEndDrag={watchingEnd(onScrollEndDrag)}
      onMomentumScrollEnd={watchingEnd(onMomentumScrollEnd)}
    />
  );
}
