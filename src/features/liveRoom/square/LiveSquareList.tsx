import { type ReactElement, type Ref, useImperativeHandle, useRef } from 'react';
import type { ScrollViewProps } from 'react-native';
import { FlatList, type ListHandle } from '#/components';
import { useShopUserId } from '#/features/account';
import type { LivePlayerRoom } from '#/net/contract/liveRooms';
import { getLivePlayer, getLivePlayerFollowLive } from '#/net/endpoints/live';
import { useInfinityList } from '#/loading';
import { LiveRoomCard } from '../cards/LiveRoomCard';
import { filterOf, type SquareTab } from './squareQuery';

export interface LiveSquareListHandle {
  /** Reloads the first page and scrolls to the top. */
  handleRefresh(): void;
}

export type ScrollListeners = Pick<ScrollViewProps, 'onScroll' | 'onScrollBeginDrag'>;

interface LiveSquareListProps extends ScrollListeners {
  type: SquareTab;
  categoryId: number | undefined;
  header: ReactElement;
  ref?: Ref<LiveSquareListHandle>;
}

const renderRoom = ({ item }: { item: LivePlayerRoom }) => <LiveRoomCard item={item} />;

export function LiveSquareList({ type, categoryId, header, ref, ...listeners }: LiveSquareListProps) {
  const viewerId = useShopUserId();
  const filter = filterOf(type, categoryId);
  const rooms = useInfinityList(
    async ({ query }) =>
      (await (filter ? getLivePlayer({ query: { ...query, ...filter } }) : getLivePlayerFollowLive({ query }))).data,
    { key: filter ?? { viewerId }, keyOf: (room) => room.id },
  );
  const list = useRef<ListHandle>(null);

  useImperativeHandle(ref, () => ({
    handleRefresh() {
      void rooms.refresh();
      list.current?.scrollToOffset({ offset: 0, animated: false });
    },
  }));

  return (
    <FlatList
      ref={list}
      {...rooms.listProps}
      {...listeners}
      numColumns={2}
      ListHeaderComponent={header}
      renderItem={renderRoom}
    />
  );
}
