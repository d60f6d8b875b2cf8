import type { LivePlayerRoom } from '#/net/contract/liveRooms';
import { useStackNavigation } from '#/navigation';
import { newsTabFlags } from '#/utils/app/newsTabFlags';
import { LiveCard } from './LiveCard';
import { Shelf } from './Shelf';

function raiseMoreLive() {
  newsTabFlags.VendoraMoreLive = true;
}

/** Recommended lives. */
export function BlockLive({ source }: { source: readonly LivePlayerRoom[] }) {
  const navigation = useStackNavigation();

  function gotoLiveTab() {
    raiseMoreLive();
    navigation.navigate('home', { screen: 'HomeNews' });
  }

  return (
    <Shelf title="推薦視頻直播" more="更多直播" onMore={gotoLiveTab}>
      {source.map((room) => (
        <LiveCard key={room.id} room={room} />
      ))}
    </Shelf>
  );
}
