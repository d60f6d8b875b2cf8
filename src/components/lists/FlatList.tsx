import { List, type ListProps } from '#/platform/list/List';
import { type ListStateProps, listStates } from './listStates';
import { ListRow } from './ListRow';
import { RefreshControl } from './RefreshControl';
import { useScrollSettings } from './useScrollSettings';

export type { ListHandle } from '#/platform/list/List';

export interface FlatListProps<Item> extends Partial<ListProps<Item>>, ListStateProps {
  /** For a header with content of its own: the list is not built anew when its first rows come. */
  keepsPlace?: boolean;
}

export function FlatList<Item>({ keepsPlace, ...props }: FlatListProps<Item>) {
  // Back to the top whenever the first rows come or the last ones go.
  return (
    <ListWithStates
      key={keepsPlace || props.data?.length ? 'SUPER_FlatList_DATA' : 'SUPER_FlatList_EMPTY'}
      {...props}
    />
  );
}

function ListWithStates<Item>({
  data = [],
  isEnd,
  isLoading,
  refreshing = false,
  hasFailed,
  onRefresh,
  onRetry,
  onEndReached,
  ListEmptyComponent,
  renderItem,
  keyExtractor = keyByPosition,
  onScroll,
  ...rest
}: FlatListProps<Item>) {
  const isEmpty = data.length === 0;
  const [scrollSettings, isAtEnd] = useScrollSettings(onScroll);
  const states = { isEnd, isLoading, refreshing, hasFailed, onRetry, onEndReached, ListEmptyComponent };
  return (
    <List
      data={data}
      renderItem={({ item, index }) =>
        renderItem ? (
          <ListRow item={item} index={index} section={undefined} renderItem={renderItem} extraData={rest.extraData} />
        ) : null
      }
      keyExtractor={keyExtractor}
      {...listStates(isEmpty, states, isAtEnd)}
      refreshControl={<RefreshControl refreshing={refreshing} onRefresh={onRefresh} />}
      showsVerticalScrollIndicator={false}
      showsHorizontalScrollIndicator={false}
      {...scrollSettings}
      {...rest}
    />
  );
}

const keyByPosition = (_: unknown, position: number) => position.toString(30);
