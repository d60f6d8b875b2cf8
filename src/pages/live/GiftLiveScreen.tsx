import { FlatListPro, PageView } from '#/components';
import { GiftLiveCard, goToLiveRoom, LIVE_KIND } from '#/features/liveRoom';
import { getLivePlayer } from '#/net/endpoints/live';
import type { PageRequest } from '#/loading';

const fetchRooms = async ({ query }: PageRequest) =>
  (await getLivePlayer({ query: { ...query, focus: 1, kind: LIVE_KIND.entertainment } })).data;

export default function GiftLiveScreen() {
  return (
    <PageView>
      <FlatListPro
        fetchRequest={fetchRooms}
        keyOf={(room) => room.id}
        numColumns={2}
        renderItem={({ item }) => <GiftLiveCard item={item} goToLiveDetail={goToLiveRoom} />}
      />
    </PageView>
  );
}
