import { FlatList, PageView } from '#/components';
import { ActivityLiveCard, useActivityRooms } from '#/features/activityLive';

export default function ActivityLiveScreen() {
  const rooms = useActivityRooms();
  return (
    <PageView isWhite>
      <FlatList
        {...rooms.listProps}
        numColumns={2}
        renderItem={({ item }) => <ActivityLiveCard item={item} isFramed />}
      />
    </PageView>
  );
}
