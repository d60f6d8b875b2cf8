import { Text, View } from 'react-native';
import { Image, PressView } from '#/components';
import type { LivePlayerRoom } from '#/net/contract/liveRooms';
import type { HomeActivities, Sitem } from '#/net/contract/mall';
import { useShopUser } from '#/store/selectors';
import { navigateByUrl, useStackNavigation } from '#/navigation';
import { newsTabFlags } from '#/utils/app/newsTabFlags';
import { cellWidth, scaleStyle } from '#/theme';
import { BlockCapsule, BlockNewPeople, BlockTile } from './blocks/activities';
import { GoodProductSelection } from './blocks/GoodProductSelection';
import { LiveCard } from './blocks/LiveCard';
import { Shelf } from './blocks/Shelf';
import { ListSectionGroupBuy } from './sales/ListSectionGroupBuy';
import { ListSectionSeckill } from './sales/ListSectionSeckill';

function raiseMoreLive() {
  newsTabFlags.VendoraMoreLive = true;
}

/** Recommended lives. */
function BlockLive({ source }: { source: readonly LivePlayerRoom[] }) {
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

const HomeIconMenu = ({ source }: { source: NonNullable<HomeActivities['homeIcon']> }) => (
  <View style={styles.menu}>
    {source.map(({ name, image, href }, at) => (
      <PressView key={at} style={styles.entry} onPress={() => navigateByUrl(href)}>
        <Image src={image} backgroundColor="transparent" style={styles.picture} />
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
      </PressView>
    ))}
  </View>
);

interface HomeBlocksProps {
  activities: HomeActivities;
  rooms: readonly LivePlayerRoom[];
  picks: Sitem[];
}

/** Everything above the list of best sellers. Empty blocks are not shown. */
export function HomeBlocks({ activities, rooms, picks }: HomeBlocksProps) {
  const isOldUser = useShopUser()?.isOldUser;
  const { homeIcon, activityNewPeople, activityCapsule, activityTile, activitySeckill, activityGroupBuy } = activities;
  return (
    <>
      <View style={styles.top}>
        {!!homeIcon?.length && <HomeIconMenu source={homeIcon} />}
        {rooms.length > 0 && <BlockLive source={rooms} />}
        {!!activityNewPeople?.image && !isOldUser && <BlockNewPeople source={activityNewPeople} />}
        {!!activityCapsule?.length && <BlockCapsule source={activityCapsule} />}
        {!!activityTile?.length && <BlockTile source={activityTile} />}
      </View>
      {picks.length > 0 && <GoodProductSelection source={picks} />}
      {!!activitySeckill?.length && <ListSectionSeckill data={activitySeckill} />}
      {!!activityGroupBuy?.length && <ListSectionGroupBuy data={activityGroupBuy} />}
    </>
  );
}

const styles = scaleStyle({
  top: { backgroundColor: '$White' },
  menu: { flexDirection: 'row', flexWrap: 'wrap', paddingBottom: 20 },
  entry: { width: `${cellWidth(5, 100)}%`, alignItems: 'center', marginTop: 20 },
  picture: { width: 96, height: 96 },
  name: { maxWidth: 140, marginTop: 15, fontSize: '$FontSizeS', color: '#878D99' },
});
