import { useRef, useState } from 'react';
import { StyleSheet, type VirtualizedListWithoutRenderItemProps } from 'react-native';
import { moderateScale } from '#/theme';
import { LOAD_FAILED } from '../page/statusOf';
import { StateLoad, StatusView } from '../page/StatusView';
import { Empty } from './Empty';
import { LoadMoreView } from './LoadMoreView';
import { RefreshControl } from './RefreshControl';

/** How many screens of rows a list keeps rendered: the visible one and three on either side. */
const SCREENS_DRAWN = 7;

/** How many screens before its end a list loads the next page. Before its first scroll it only fills the screen. */
const LOOK_AHEAD = { unmoved: 0.2, moved: 2 };

/** Distance from the end, in points, at which a list counts as scrolled to its end. */
const END_ZONE = 60;

/** Loading state of a list; `listProps` of `useInfinityList` provides all of it. */
export interface ListStateProps {
  /** Whether the last page is loaded; true by default. */
  isEnd?: boolean;
  /** Whether the first page is still loading. */
  isLoading?: boolean;
  refreshing?: boolean;
  hasFailed?: boolean;
  onRefresh?: () => void;
  onRetry?: () => void;
  /** Shows the end text below an empty list, too. */
  endsWhenEmpty?: boolean;
}

type OwnSettings = 'ListEmptyComponent' | 'onEndReached' | 'onScroll';

interface ListSettings extends ListStateProps, Pick<VirtualizedListWithoutRenderItemProps<unknown>, OwnSettings> {}

/** Adds the kit's loading, empty, error and end views to the props of a screen's list, which take precedence. */
export function useListSettings<Props extends ListSettings>(isEmpty: boolean, props: Props) {
  const {
    isEnd = true,
    isLoading,
    refreshing = false,
    hasFailed,
    onRefresh,
    onRetry,
    endsWhenEmpty,
    ListEmptyComponent,
    onEndReached,
    onScroll,
    ...rest
  } = props;
  const [hasMoved, setMoved] = useState(false);
  // True at first, since a list that fits the screen never reports a scroll.
  const showsEnd = useRef(true);
  const retry = hasFailed && !isEmpty ? onRetry : undefined;
  // In a complete list only a refresh can have failed: a touch does not repeat it, as that could replace the row under
  // the finger.
  const retryAtEnd = retry && !isEnd ? () => showsEnd.current && retry() : undefined;
  const isComplete = isEnd && !isLoading && !refreshing && !hasFailed;
  const hasFooter = !isEmpty || (endsWhenEmpty && isComplete);
  const noteScroll: typeof onScroll = (event) => {
    const { contentOffset, contentSize, layoutMeasurement } = event.nativeEvent;
    // In browsers, inverted lists report negative offsets.
    showsEnd.current = Math.abs(contentOffset.y) + layoutMeasurement.height > contentSize.height - END_ZONE;
    setMoved(true);
    onScroll?.(event);
  };
  return {
    ListEmptyComponent: emptyView({ isLoading, refreshing, hasFailed, onRetry, ListEmptyComponent }),
    ListFooterComponent: hasFooter ? <LoadMoreView isNotMore={isEnd} onRetry={retry} style={styles.footer} /> : null,
    contentContainerStyle: isEmpty && styles.empty,
    refreshControl: onRefresh && <RefreshControl refreshing={refreshing} onRefresh={onRefresh} />,
    showsVerticalScrollIndicator: false,
    showsHorizontalScrollIndicator: false,
    // The error footer changes the list's length, which would trigger this again and again. A touch retries instead.
    onEndReached: hasFailed ? undefined : onEndReached,
    onTouchEnd: retryAtEnd,
    onScrollEndDrag: retryAtEnd,
    windowSize: SCREENS_DRAWN,
    onEndReachedThreshold: hasMoved ? LOOK_AHEAD.moved : LOOK_AHEAD.unmoved,
    // A screen with an `onScroll` of its own gets every scroll event.
    ...(onScroll && { scrollEventThrottle: 1 }),
    onScroll: noteScroll,
    ...rest,
  };
}

function emptyView({ isLoading, refreshing, hasFailed, onRetry, ListEmptyComponent = <Empty /> }: ListSettings) {
  if (refreshing) return null;
  if (hasFailed) return <StatusView {...LOAD_FAILED} onPress={onRetry} style={styles.failed} />;
  return isLoading ? <StatusView status={StateLoad} style={styles.loading} /> : ListEmptyComponent;
}

const styles = StyleSheet.create({
  /** Lets a list's empty view fill the list. */
  empty: { flexGrow: 1 },
  footer: { paddingTop: moderateScale(10) },
  failed: { minHeight: 260 },
  loading: { minHeight: 80 },
});
