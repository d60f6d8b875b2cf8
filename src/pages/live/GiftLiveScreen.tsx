import { FlatListPro, PageView } from '#/components';
import { GiftLiveCard, goToLiveRoom, LIVE_KIND } from '#/features/liveRoom';
import type { PageRequest } from '#/loading';
import { getLivePlayer } from '#/net/endpoints/live';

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
