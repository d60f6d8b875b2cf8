import { useIsFocused } from '@react-navigation/native';
import { getLivePlayer } from '#/net/endpoints/live';
import { useNetworkType } from '#/platform/connections/network';
import { useUpdateEffect } from '#/utils/hooks/hooks';
import { useStackNavigation } from '#/navigation';
import { newsTabFlags } from '#/utils/app/newsTabFlags';
import { useRequest } from '#/loading';
import { LiveCard } from './LiveCard';
import { Shelf } from './Shelf';

function raiseMoreLive() {
  newsTabFlags.VendoraMoreLive = true;
}

/** Recommended lives, reloaded on every focus because lives start and end all the time. */
export function BlockLive() {
  const navigation = useStackNavigation();
  const isFocused = useIsFocused();
  const lives = useRequest(() => getLivePlayer({ query: { pageSize: 6, pageNo: 1, focus: 1 } }), {
    enabled: isFocused,
  });
  useUpdateEffect(() => {
    if (isFocused) lives.reload();
  }, [useNetworkType()]);

  function gotoLiveTab() {
    raiseMoreLive();
    navigation.navigate('home', { screen: 'HomeNews' });
  }

  const rooms = lives.value?.data ?? [];
  if (!rooms.length) return null;
  return (
    <Shelf title="推薦視頻直播" more="更多直播" onMore={gotoLiveTab}>
      {rooms.map((room) => (
        <LiveCard key={room.id} room={room} />
      ))}
    </Shelf>
  );
}
