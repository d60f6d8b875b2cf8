import { StyleSheet, View, type VirtualizedListWithoutRenderItemProps } from 'react-native';
import { LOAD_FAILED } from '../page/statusOf';
import { StatusView } from '../page/StatusView';
import { DotIndicator } from './DotIndicator';
import { Empty } from './Empty';
import { listStyles } from './listStyles';
import { LoadMoreView } from './LoadMoreView';
import { RefreshControl } from './RefreshControl';
import { useScrollSettings } from './useScrollSettings';

/** How the loading of a list stands; `listProps` of `useInfinityList` holds all of it. */
export interface ListStateProps {
  /** False while more rows can come. */
  isEnd?: boolean;
  /** Nobody knows yet whether there are any rows. */
  isLoading?: boolean;
  refreshing?: boolean;
  hasFailed?: boolean;
  onRefresh?: () => void;
  onRetry?: () => void;
}

type OwnSettings = 'ListEmptyComponent' | 'onEndReached' | 'onScroll';

interface ListSettings extends ListStateProps, Pick<VirtualizedListWithoutRenderItemProps<unknown>, OwnSettings> {}

/** A platform's list with the look of the kit, which shows that it is loading, empty, failed or at its end. */
export function useListSettings<Props extends ListSettings>(isEmpty: boolean, props: Props) {
  const { isEnd = true, isLoading, refreshing = false, hasFailed, onRefresh, onRetry, ...others } = props;
  const { ListEmptyComponent, onEndReached, onScroll, ...rest } = others;
  const [scrollSettings, isAtEnd] = useScrollSettings(onScroll);
  const retry = hasFailed && !isEnd && !isEmpty ? onRetry : undefined;
  const retryAtEnd = retry && (() => void (isAtEnd() && retry()));
  return {
    ListEmptyComponent: withoutRows({ isLoading, refreshing, hasFailed, onRetry, ListEmptyComponent }),
    ListFooterComponent: isEmpty ? null : <LoadMoreView isNotMore={isEnd} onRetry={retry} style={listStyles.end} />,
    contentContainerStyle: isEmpty && listStyles.empty,
    refreshControl: onRefresh && <RefreshControl refreshing={refreshing} onRefresh={onRefresh} />,
    showsVerticalScrollIndicator: false,
    showsHorizontalScrollIndicator: false,
    // The footer of a failure moves the end, which would ask again without pause: the user's next pull at the end does instead.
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
  if (!isLoading) return ListEmptyComponent;
  return (
    <View style={styles.loading}>
      <DotIndicator />
    </View>
  );
}

const styles = StyleSheet.create({
  failed: { minHeight: 260 },
  loading: { flexGrow: 1, minHeight: 80, alignItems: 'center', justifyContent: 'center' },
});
