import { useEffect } from 'react';
import { StyleSheet, Text } from 'react-native';
import { FlatList, Image, PressView } from '#/components';
import { checkMayWatch, isForVip } from '#/features/account';
import { requestTvChannels } from '#/features/tv';
import { type PageRequest, useInfinityList } from '#/loading';
import { useStackNavigation } from '#/navigation';
import type { TvChannel } from '#/net/contract/live';
import { expectSuccess } from '#/net/returnCodes';
import { scaleStyle } from '#/theme';
import { onEvent } from '#/utils/appEvents';
import type { ChannelPageProps } from '../channels/channel';
import { useListPage } from '../channels/useListPage';

const getTVChannelList = async ({ query }: PageRequest) => expectSuccess(await requestTvChannels(query)).TVList;

/** The channel page with the TV stations. */
export default function EntertainmentLive({ ref }: Pick<ChannelPageProps, 'ref'>) {
  const navigation = useStackNavigation();
  const channels = useInfinityList(getTVChannelList, { keyOf: ({ ID }) => ID });
  const page = useListPage(ref, channels.refresh);
  useEffect(() => onEvent('updateTVList', page.onRefresh), [page.onRefresh]);

  async function goToTVDetail(tvInfo: TvChannel, index: number) {
    if (await checkMayWatch(tvInfo)) navigation.navigate('TVDetail', { tvInfo, index });
  }

  return (
    <FlatList
      {...channels.listProps}
      {...page}
      numColumns={2}
      // Hides the end text; `undefined` would hide the loading indicator, too.
      {...(channels.isEnd && { ListFooterComponent: null })}
      renderItem={({ item, index }) => (
        <PressView style={styles.card} onPress={() => goToTVDetail(item, index)}>
          <Image src={item.Image} resizeMode="stretch" style={styles.logo} />
          <Text numberOfLines={1} style={styles.title}>
            {item.Title}
          </Text>
          {isForVip(item) && <Text style={styles.vip}>VIP</Text>}
        </PressView>
      )}
    />
  );
}

const styles = scaleStyle({
  card: {
    width: 354,
    height: 199,
    alignItems: 'center',
    justifyContent: 'center',
    marginLeft: 14,
    marginTop: 14,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: '#ECECEC',
    borderRadius: 8,
  },
  logo: { width: 100, height: 100, borderRadius: 12 },
  title: { marginTop: 10, fontSize: 28, color: '$BlackM' },
  vip: {
    position: 'absolute',
    top: 10,
    right: 12,
    paddingHorizontal: 10,
    borderRadius: 4,
    overflow: 'hidden',
    fontSize: 22,
    lineHeight: 36,
    color: '#A64F15',
    backgroundColor: '#F4D298',
  },
});
