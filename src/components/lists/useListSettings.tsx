import { StyleSheet, type VirtualizedListWithoutRenderItemProps } from 'react-native';
import { LOAD_FAILED } from '../page/statusOf';
import { StateLoad, StatusView } from '../page/StatusView';
import { Empty } from './Empty';
import { listStyles } from './listStyles';
import { LoadMoreView } from './LoadMoreView';
import { RefreshControl } from './RefreshControl';
import { useScrollSettings } from './useScrollSettings';

/** Loading state of a list; `listProps` of `useInfinityList` provides all of it. */
export interface ListStateProps {
  /** Whether the last page is loaded. */
  isEnd?: boolean;
  /** Whether the first page is still loading. */
  isLoading?: boolean;
  refreshing?: boolean;
  hasFailed?: boolean;
  onRefresh?: () => void;
  onRetry?: () => void;
  /** An empty list tells its end, too. */
  endsWhenEmpty?: boolean;
}

type OwnSettings = 'ListEmptyComponent' | 'onEndReached' | 'onScroll';

interface ListSettings extends ListStateProps, Pick<VirtualizedListWithoutRenderItemProps<unknown>, OwnSettings> {}

/** Props for React Native's lists that add the kit's loading, empty, error and end views. */
export function useListSettings<Props extends ListSettings>(isEmpty: boolean, props: Props) {
  const {
    isEnd = true,
    isLoading,
    refreshing = false,
    hasFailed,
    onRefresh,
    onRetry,
    endsWhenEmpty,
    ...others
  } = props;
  const { ListEmptyComponent, onEndReached, onScroll, ...rest } = others;
  const [scrollSettings, isAtEnd] = useScrollSettings(onScroll);
  const retry = hasFailed && !isEnd && !isEmpty ? onRetry : undefined;
  const retryAtEnd = retry && (() => void (isAtEnd() && retry()));
  const hasFooter = !isEmpty || (endsWhenEmpty && isEnd && !isLoading && !refreshing && !hasFailed);
  return {
    ListEmptyComponent: withoutRows({ isLoading, refreshing, hasFailed, onRetry, ListEmptyComponent }),
    ListFooterComponent: hasFooter ? <LoadMoreView isNotMore={isEnd} onRetry={retry} style={listStyles.end} /> : null,
    contentContainerStyle: isEmpty && listStyles.empty,
    refreshControl: onRefresh && <RefreshControl refreshing={refreshing} onRefresh={onRefresh} />,
    showsVerticalScrollIndicator: false,
    showsHorizontalScrollIndicator: false,
    // The error footer changes the list's length, which would trigger `onEndReached` again and again. After a failure
    // only the user's next pull at the end retries.
    onEndReached: hasFailed ? undefined : onEndReached,
    onTouchEnd: retryAtEnd,
    onScrollEndDrag: retryAtEnd,
    ...scrollSettings,
    ...rest,
  };
}

function withoutRows({ isLoading, refreshing, hasFailed, onRetry, ListEmptyComponent = <Empty /> }: ListSettings) {
  if (refreshing) return null;
  if (hasFailed) return <StatusView {...LOAD_FAILED} onPress={onRetry} style={styles.failed} />;
  return isLoading ? <StatusView status={StateLoad} style={styles.loading} /> : ListEmptyComponent;
}

const styles = StyleSheet.create({
  failed: { minHeight: 260 },
  loading: { minHeight: 80 },
});
