import { type ReactElement, type Ref, useState } from 'react';
import {
  Animated,
  type FlatList as PlatformFlatList,
  type FlatListProps as PlatformFlatListProps,
  Platform,
} from 'react-native';
import { windowHeight } from '#/utils/theme';
import { type ListStateProps, listStates } from './listStates';
import { listStyles } from './listStyles';
import { ListRow } from './ListRow';
import { RefreshControl } from './RefreshControl';
import { StickyParts } from './StickyParts';
import { useScrollSettings } from './useScrollSettings';

// The animated list's own type loses the type of its rows.
const AnimatedList = Animated.FlatList as unknown as typeof PlatformFlatList;

export interface FlatListProps<Item>
  extends Omit<PlatformFlatListProps<Item>, 'data' | 'refreshing' | 'onRefresh'>, ListStateProps {
  data?: readonly Item[];
  /** Positions of the header's children that stay at the top; the header has to be a fragment then. */
  stickyHeaderIndicesPro?: readonly number[];
  /** For a header with content of its own: the list is not built anew when its first rows come. */
  keepsPlace?: boolean;
  ref?: Ref<PlatformFlatList<Item>>;
}

export function FlatList<Item>({ keepsPlace, ...props }: FlatListProps<Item>) {
  const { data, isLoading, hasFailed, onEndReached, onScroll } = props;
  // The platform's list needs a moment to notice rows that come to it empty, and overlooks an end reached by then.
  const askForMore = () => {
    if (data?.length && !isLoading && !hasFailed) onEndReached?.({ distanceFromEnd: 0 });
  };
  const endWatch: Partial<FlatListProps<Item>> = {
    onContentSizeChange(_, height) {
      if (height <= windowHeight) askForMore();
    },
    onScroll(event) {
      const { contentOffset, layoutMeasurement, contentSize } = event.nativeEvent;
      if (contentOffset.y + layoutMeasurement.height >= contentSize.height - 1) askForMore();
      onScroll?.(event);
    },
  };
  // Back to the top whenever the first rows come or the last ones go.
  return (
    <List
      key={keepsPlace || data?.length ? 'SUPER_FlatList_DATA' : 'SUPER_FlatList_EMPTY'}
      {...props}
      {...(keepsPlace && endWatch)}
    />
  );
}

function List<Item>({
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
    <AnimatedList
      data={data}
      renderItem={
        renderItem &&
        ((row) => <ListRow {...row} section={undefined} renderItem={renderItem} extraData={rest.extraData} />)
      }
      keyExtractor={(_, position) => position.toString(30)}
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
      onScroll={trackScroll}
      {...rest}
    />
  );
}

const elementOf = (header: NonNullable<PlatformFlatListProps<unknown>['ListHeaderComponent']>) =>
  (typeof header === 'function' ? (header as () => ReactElement)() : header) as ReactElement;
