import { useState } from 'react';
import { ScrollView, Text } from 'react-native';
import { Icon, LOAD_FAILED, PressView } from '#/components';
import { shareLive, useWatchLiveTask } from '#/features/liveRoom';
import { decipherAddress } from '#/features/player';
import { RoomPage } from '#/features/roomChat';
import type { ActivityLiveRoom } from '#/net/contract/live';
import * as older from '#/net/endpoints/older/live';
import { expectSuccessOrWarn } from '#/net/returnCodes';
import { useRequest } from '#/loading';
import { useParams } from '#/navigation';
import { i18n } from '#/utils/i18n';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { AnchorRow } from './components/AnchorRow';

const ShareButton = ({ room }: { room: ActivityLiveRoom | undefined }) => (
  <PressView
    accessibilityLabel="分享"
    style={styles.round}
    onPress={() => room && shareLive(`/activeLive/${room.ID}`, room.Title, room.CoverURL)}
  >
    <Icon name="share" size={scalePx(40)} color={themeMap.$BlackM} />
  </PressView>
);

const getRoom = async (ID: number) => expectSuccessOrWarn(await older.getLiveByID({ ID, Aes: 1 })).LiveRoom;

export default function LiveDetailScreen() {
  const ID = parseInt(String(useParams('LiveDetail').ID), 10);
  const { value: room, isLoading, reload } = useRequest(() => getRoom(ID), { key: ID });
  const [hasStarted, setStarted] = useState(false);
  useWatchLiveTask(hasStarted);

  return (
    <RoomPage
      player={{
        source: decipherAddress(room?.SourceURL),
        notice: isLoading || room ? undefined : { ...LOAD_FAILED, onPress: reload },
        isLoading,
        onPlayStart: () => setStarted(true),
      }}
      heading={<AnchorRow room={room} />}
      chat={{ topic: `live_${ID}`, invitation: i18n('talkToAll'), button: <ShareButton room={room} /> }}
      secondTab="info"
    >
      <ScrollView>
        <Text style={styles.info}>{room?.Content || room?.Title}</Text>
      </ScrollView>
    </RoomPage>
  );
}

const styles = scaleStyle({
  info: { padding: 30, fontSize: 28, lineHeight: 44, color: '$BlackS' },
  round: {
    width: 76,
    height: 76,
    alignItems: 'center',
    justifyContent: 'center',
    marginLeft: 20,
    borderRadius: 38,
    backgroundColor: '$PageBg',
  },
});
