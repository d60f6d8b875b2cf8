import { useState } from 'react';
import { ScrollView, Text } from 'react-native';
import { LOAD_FAILED } from '#/components';
import { useWatchLiveTask } from '#/features/liveRoom';
import { decipherAddress } from '#/features/player';
import { RoomPage } from '#/features/roomChat';
import * as older from '#/net/endpoints/older/live';
import { expectSuccessOrWarn } from '#/net/returnCodes';
import { i18n } from '#/utils/i18n';
import { useParams } from '#/navigation';
import { useRequest } from '#/loading';
import { scaleStyle } from '#/theme';
import { AnchorRow } from './components/AnchorRow';
import { ShareButton } from './components/ShareButton';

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

const styles = scaleStyle({ info: { padding: 30, fontSize: 28, lineHeight: 44, color: '$BlackS' } });
