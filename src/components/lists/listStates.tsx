import { StyleSheet, View, type VirtualizedListWithoutRenderItemProps } from 'react-native';
import { LOAD_FAILED } from '../page/statusOf';
import { StatusView } from '../page/StatusView';
import { DotIndicator } from './DotIndicator';
import { Empty } from './Empty';
import { listStyles } from './listStyles';
import { LoadMoreView } from './LoadMoreView';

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

type Props = ListStateProps &
  Pick<VirtualizedListWithoutRenderItemProps<unknown>, 'ListEmptyComponent' | 'onEndReached'>;

/** The settings with which a platform's list shows that it is loading, empty, failed or at its end. */
export function listStates(isEmpty: boolean, props: Props, isAtEnd: () => boolean) {
  const { isEnd = true, hasFailed, onRetry, onEndReached } = props;
  const retry = hasFailed && !isEnd && !isEmpty ? onRetry : undefined;
  const pull = retry && (() => void (isAtEnd() && retry()));
  return {
    ListEmptyComponent: withoutRows(props),
    ListFooterComponent: isEmpty ? null : <LoadMoreView isNotMore={isEnd} onRetry={retry} style={listStyles.end} />,
    contentContainerStyle: isEmpty && listStyles.empty,
    // The footer of a failure moves the end, which would ask again without pause: the user's next pull at the end does instead.
    onEndReached: hasFailed ? undefined : onEndReached,
    onTouchEnd: pull,
    onScrollEndDrag: pull,
  };
}

function withoutRows({ isLoading, refreshing, hasFailed, onRetry, ListEmptyComponent = <Empty /> }: Props) {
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
