import { View } from 'react-native';
import type { LivePlayerRoom } from '#/net/contract/liveRooms';
import type { HomeActivities, Sitem } from '#/net/contract/mall';
import { useShopUser } from '#/store/selectors';
import { scaleStyle } from '#/theme';
import { BlockCapsule, BlockNewPeople, BlockTile } from './blocks/activities';
import { BlockLive } from './blocks/BlockLive';
import { GoodProductSelection } from './blocks/GoodProductSelection';
import { HomeIconMenu } from './blocks/HomeIconMenu';
import { ListSectionGroupBuy } from './sales/ListSectionGroupBuy';
import { ListSectionSeckill } from './sales/ListSectionSeckill';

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

const styles = scaleStyle({ top: { backgroundColor: '$White' } });
