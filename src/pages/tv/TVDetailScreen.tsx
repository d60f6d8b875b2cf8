import { useEffect, useState } from 'react';
import { PixelRatio, Text, View } from 'react-native';
import { LOAD_FAILED, PressView } from '#/components';
import { isForVip, useIsVip } from '#/features/account';
import { decipherAddress } from '#/features/player';
import { type PlayerNotice, RoomPage } from '#/features/roomChat';
import { requestTvChannels } from '#/features/tv';
import { useRequest } from '#/loading';
import { useParams, useStackNavigation } from '#/navigation';
import type { TvChannel } from '#/net/contract/live';
import * as older from '#/net/endpoints/older/live';
import { expectSuccess } from '#/net/returnCodes';
import { reportError } from '#/platform/reportError';
import { scalePx, scaleStyle } from '#/theme';
import { onEvent } from '#/utils/appEvents';
import { i18n } from '#/utils/i18n';
import { MarkedList } from './components/MarkedList';
import { Playbill } from './components/Playbill';
import { usePlaybill } from './usePlaybill';

const ROW_HEIGHT = 104 * Math.max(1, PixelRatio.getFontScale());

interface ChannelColumnProps {
  channelList: TvChannel[];
  chosen: TvChannel;
  onChoose: (channel: TvChannel) => void;
}

const ChannelColumn = ({ channelList, chosen, onChoose }: ChannelColumnProps) => (
  <View style={styles.column}>
    <MarkedList
      role="tablist"
      accessibilityLabel="頻道"
      data={channelList}
      rowHeight={scalePx(ROW_HEIGHT)}
      marked={channelList.indexOf(chosen)}
      viewPosition={0.5}
      renderItem={({ item }) => (
        <PressView
          bounce={false}
          accessibilityRole="tab"
          aria-selected={item === chosen}
          style={[styles.row, item === chosen && styles.chosen]}
          onPress={() => onChoose(item)}
        >
          {item === chosen && <View style={styles.bar} />}
          <Text numberOfLines={2} style={styles.title}>
            {item.Title}
          </Text>
          {isForVip(item) && <Text style={styles.vip}>VIP</Text>}
        </PressView>
      )}
    />
  </View>
);

const getTVChannelList = async () => expectSuccess(await requestTvChannels({ pageNo: 1, pageSize: 1000 })).TVList;

function useChannels() {
  const { tvInfo, index = 0 } = useParams('TVDetail') ?? {};
  const [chosenID, choose] = useState<number>();
  const { value: channelList = [], isLoading, hasFailed, reason, reload } = useRequest(getTVChannelList);
  // Reloads the channels after a login, because the service returns different addresses for each user.
  useEffect(() => onEvent('updateTVList', reload), [reload]);
  const channel = channelList.find(({ ID }) => ID === (chosenID ?? tvInfo?.ID)) ?? channelList[index] ?? channelList[0];

  // Locked channels have no address. Members load them again, as a membership may be booked after the user's return.
  const mayBeUnlocked = !!useIsVip() && !!channel && !channel.SourceURL;
  useEffect(() => {
    if (mayBeUnlocked) reload();
  }, [mayBeUnlocked, reload]);

  return { channelList, channel, choose, isLoading, hasFailed, reason, reload };
}

export default function TVDetailScreen() {
  const navigation = useStackNavigation();
  const { channelList, channel, choose, isLoading, hasFailed, reason, reload } = useChannels();
  const playbill = usePlaybill(channel?.ID);
  const [chatRound, setChatRound] = useState(0);
  const isVip = useIsVip();

  const source = decipherAddress(channel?.SourceURL);

  function whyNoPicture(): PlayerNotice | undefined {
    if (source) return undefined;
    // The reason is shown here, since a toast could cover the success message of a membership's payment.
    if (hasFailed) return { ...LOAD_FAILED, tips: reason || LOAD_FAILED.tips, onPress: reload };
    if (channel && isForVip(channel) && !isVip)
      return { button: '付費會員專享', onPress: () => navigation.navigate('vip', { callback: reload }) };
    if (isLoading) return undefined;
    return { ...LOAD_FAILED, tips: channel ? '暫無播放資源' : LOAD_FAILED.tips, onPress: reload };
  }
  const notice = whyNoPicture();

  function selectChannel({ ID }: TvChannel) {
    if (ID !== channel?.ID) return choose(ID);
    // A press on the selected channel reloads its playbill and chat.
    playbill.reload();
    setChatRound(chatRound + 1);
  }

  function requestTVStat() {
    if (channel) older.TVStat({ kind: 1, ID: channel.ID }).catch(reportError);
  }

  return (
    <RoomPage
      player={{
        source,
        notice,
        isLoading: isLoading && !notice,
        onPlayStart: requestTVStat,
      }}
      chat={channel && { topic: `tv_${channel.ID}`, round: chatRound, invitation: i18n('iWantToSay') }}
      secondTab="playbill"
    >
      {channel && (
        <View style={styles.columns}>
          <ChannelColumn channelList={channelList} chosen={channel} onChoose={selectChannel} />
          <Playbill {...playbill} />
        </View>
      )}
    </RoomPage>
  );
}

const styles = scaleStyle({
  columns: { flex: 1, flexDirection: 'row' },
  column: { width: 230, backgroundColor: '$PageBg' },
  row: { height: ROW_HEIGHT, justifyContent: 'center', paddingHorizontal: 16 },
  chosen: { backgroundColor: '$White' },
  bar: { position: 'absolute', left: 0, top: 0, bottom: 0, width: 6, backgroundColor: '$Primary' },
  title: { fontSize: 26, textAlign: 'center', color: '$BlackS' },
  vip: {
    position: 'absolute',
    top: 0,
    right: 0,
    paddingHorizontal: 8,
    overflow: 'hidden',
    borderBottomLeftRadius: 8,
    fontSize: 18,
    lineHeight: 28,
    color: '#A64F15',
    backgroundColor: '#F4D298',
  },
});
