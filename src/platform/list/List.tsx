import { type ReactElement, type Ref, useState } from 'react';
import { Animated, type FlatList, type FlatListProps, type ScrollViewProps, useWindowDimensions } from 'react-native';
import { useStickyHeader } from './useStickyHeader';

export type ListHandle = Pick<FlatList, 'scrollToOffset' | 'scrollToEnd'>;

/** A row has scrolled into or out of sight. */
export interface SightChange {
  key: string;
  isViewable: boolean;
}

/** Hears which rows begin and cease to show so much of themselves. */
export interface SightWatch {
  viewabilityConfig: { itemVisiblePercentThreshold: number };
  onViewableItemsChanged: (report: { changed: SightChange[] }) => void;
}

type NeededSettings = 'keyExtractor' | 'windowSize';
type OtherSettings =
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

/** The settings of `FlatList` for a list that runs from top to bottom. */
export interface ListProps<Item>
  extends
    Omit<ScrollViewProps, 'horizontal' | 'stickyHeaderIndices' | 'children'>,
    Required<Pick<FlatListProps<Item>, NeededSettings>>,
    Pick<FlatListProps<Item>, OtherSettings> {
  data: readonly Item[];
  renderItem: (row: { item: Item; index: number }) => ReactElement | null;
  onEndReachedThreshold: number;
  /** The list runs upwards: its first row lies lowest, and its footer on top. */
  inverted?: boolean;
  /** Positions of the header's children that stay at the top; the header has to be a fragment then. */
  stickyHeaderIndicesPro?: readonly number[];
  viewabilityConfigCallbackPairs?: SightWatch[];
  ref?: Ref<ListHandle>;
}

const ROWS_PER_BATCH = 4;

/** What is read keeps its place while new rows come below it; who stands at the end follows them. */
const KEPT_PLACE = { minIndexForVisible: 0, autoscrollToTopThreshold: 10 };

// The animated list's own type loses the type of its rows.
const AnimatedList = Animated.FlatList as unknown as <Item>(
  props: ListProps<Item> & Pick<FlatListProps<Item>, 'maxToRenderPerBatch'>,
) => ReactElement;

/** Draws only the rows near the window. */
export function List<Item>({ stickyHeaderIndicesPro = [], ...props }: ListProps<Item>) {
  const { data, onEndReached, onContentSizeChange, onMomentumScrollEnd, onScrollEndDrag } = props;
  const { height: windowHeight } = useWindowDimensions();
  const stickyHeader = useStickyHeader(props.ListHeaderComponent, stickyHeaderIndicesPro, props.onScroll);
  const [beganEmpty] = useState(data.length === 0);

  // React Native's list does not call `onEndReached` for an end that is reached just after its first rows arrived.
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
