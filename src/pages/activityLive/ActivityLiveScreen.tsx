import { FlatList, PageView } from '#/components';
import { ActivityLiveListCard, useActivityRooms } from '#/features/activityLive';

export default function ActivityLiveScreen() {
  const rooms = useActivityRooms();
  return (
    <PageView isWhite>
      <FlatList
        {...rooms.listProps}
        endsWhenEmpty
        numColumns={2}
        renderItem={({ item }) => <ActivityLiveListCard item={item} />}
      />
    </PageView>
  );
}
