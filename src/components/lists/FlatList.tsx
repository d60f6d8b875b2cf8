import { type ReactElement, useState } from 'react';
import { Animated, Platform } from 'react-native';
import { List, type ListProps } from '#/platform/list/List';
import { type ListStateProps, listStates } from './listStates';
import { listStyles } from './listStyles';
import { ListRow } from './ListRow';
import { RefreshControl } from './RefreshControl';
import { StickyParts } from './StickyParts';
import { useScrollSettings } from './useScrollSettings';

export type { ListHandle } from '#/platform/list/List';

export interface FlatListProps<Item> extends Partial<ListProps<Item>>, ListStateProps {
  /** Positions of the header's children that stay at the top; the header has to be a fragment then. */
  stickyHeaderIndicesPro?: readonly number[];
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
  ListHeaderComponent: header,
  stickyHeaderIndicesPro: sticky = [],
  ...rest
}: FlatListProps<Item>) {
  const [scrollY] = useState(() => new Animated.Value(0));
  const isEmpty = data.length === 0;
  const scrollSettings = useScrollSettings(onScroll);
  const trackScroll = Animated.event([{ nativeEvent: { contentOffset: { y: scrollY } } }], {
    useNativeDriver: Platform.OS !== 'web',
    listener: scrollSettings.onScroll,
  });
  return (
    <List
      data={data}
      renderItem={({ item, index }) =>
        renderItem ? (
          <ListRow item={item} index={index} section={undefined} renderItem={renderItem} extraData={rest.extraData} />
        ) : null
      }
      keyExtractor={keyExtractor}
      ListHeaderComponent={
        sticky.length > 0 && header ? (
          <StickyParts header={elementOf(header)} sticky={sticky} scrollY={scrollY} />
        ) : (
          header
        )
      }
      ListHeaderComponentStyle={sticky.length > 0 && listStyles.aboveRows}
      {...listStates(isEmpty, { isEnd, isLoading, refreshing, hasFailed, onRetry, onEndReached, ListEmptyComponent })}
      refreshControl={<RefreshControl refreshing={refreshing} onRefresh={onRefresh} />}
      showsVerticalScrollIndicator={false}
      showsHorizontalScrollIndicator={false}
      {...scrollSettings}
      {...(sticky.length > 0 && { onScroll: trackScroll })}
      {...rest}
    />
  );
}

const keyByPosition = (_: unknown, position: number) => position.toString(30);

const elementOf = (header: NonNullable<ListProps<unknown>['ListHeaderComponent']>) =>
  (typeof header === 'function' ? (header as () => ReactElement)() : header) as ReactElement;
