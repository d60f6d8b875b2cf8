import { FlatList } from '#/components';
import { ActivityLiveCard, useActivityRooms } from '#/features/activityLive';
import type { ChannelPageProps } from '../channels/channel';
import { useListPage } from '../channels/useListPage';

/** The channel page with live broadcasts of events. */
export default function ActivityLive({ ref }: Pick<ChannelPageProps, 'ref'>) {
  const rooms = useActivityRooms({ Aes: 1 });
  const page = useListPage(ref, rooms.refresh);
  return (
    <FlatList
      {...rooms.listProps}
      {...page}
      // Hides the end text; `undefined` would hide the loading indicator, too.
      {...(rooms.isEnd && { ListFooterComponent: null })}
      numColumns={2}
      renderItem={({ item }) => <ActivityLiveCard item={item} />}
    />
  );
}
