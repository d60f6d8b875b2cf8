import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Image, PressView } from '#/components';
import { buildConfig } from '#/config/buildConfig';
import { isShopUserPending } from '#/features/account';
import { navigateByUrl, useStackNavigation } from '#/navigation';
import type { LivePlayerRoom } from '#/net/contract/liveRooms';
import type { Activity, HomeActivities, Sitem } from '#/net/contract/mall';
import { FittingText } from '#/platform/views/FittingText';
import { useShopUser } from '#/store/selectors';
import { useAppSelector } from '#/store/store';
import { cellWidth, scaleStyle } from '#/theme';
import { newsTabFlags } from '#/utils/app/newsTabFlags';
import { usePictureRatio } from '#/utils/hooks/usePictureRatio';
import { GoodProductSelection } from './blocks/GoodProductSelection';
import { LiveCard } from './blocks/LiveCard';
import { Shelf } from './blocks/Shelf';
import { ListSectionGroupBuy } from './sales/ListSectionGroupBuy';
import { ListSectionSeckill } from './sales/ListSectionSeckill';

/** A banner's ratio until its picture has loaded. */
const PLACEHOLDER_RATIO = 750 / 190;

interface ActivityPictureProps {
  activity: Activity | undefined;
  name: string;
  style: StyleProp<ViewStyle>;
}

function ActivityPicture({ activity, name, style }: ActivityPictureProps) {
  if (!activity?.image) return null;
  const { id, href, image } = activity;
  return (
    <PressView
      accessibilityRole="link"
      accessibilityLabel={name}
      bounce={false}
      onPress={() => navigateByUrl(href || `${buildConfig.H5_PREFIX}/activity/${id}`)}
    >
      <Image src={image} style={style} />
    </PressView>
  );
}

/** A banner as wide as the screen; its height follows from the picture's ratio. */
function Banner({ activity, name }: { activity: Activity; name: string }) {
  const aspectRatio = usePictureRatio(activity.image) ?? PLACEHOLDER_RATIO;
  return <ActivityPicture activity={activity} name={name} style={{ aspectRatio }} />;
}

// The picture is in the banners' keys, so that a press never opens another activity that has just moved here.
const BlockNewPeople = ({ source }: { source: Activity }) => (
  <Banner key={source.image} activity={source} name="新人活動" />
);

const BlockCapsule = ({ source }: { source: Activity[] }) =>
  source.map((activity, index) => <Banner key={`${index} ${activity.image}`} activity={activity} name="推廣活動" />);

const BlockTile = ({ source: [tall, upper, lower] }: { source: Activity[] }) => (
  <View style={styles.tiles}>
    <ActivityPicture activity={tall} name="專題活動" style={styles.tall} />
    <View>
      <ActivityPicture activity={upper} name="專題活動" style={styles.small} />
      <ActivityPicture activity={lower} name="專題活動" style={styles.small} />
    </View>
  </View>
);

function BlockLive({ source }: { source: readonly LivePlayerRoom[] }) {
  const navigation = useStackNavigation();

  function gotoLiveTab() {
    newsTabFlags.VendoraMoreLive = true;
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
    {source.map(({ name, image, href }, index) => (
      <PressView key={index} style={styles.entry} onPress={() => navigateByUrl(href)}>
        <Image src={image} backgroundColor="transparent" style={styles.picture} />
        <FittingText style={styles.name}>{name}</FittingText>
      </PressView>
    ))}
  </View>
);

interface HomeBlocksProps {
  activities: HomeActivities;
  rooms: readonly LivePlayerRoom[];
  picks: Sitem[];
  /** Called when the user presses a product that is shown as sold out or as not on sale yet. */
  onRefused: () => void;
}

/** Everything above the list of best sellers. Empty blocks are not shown. */
export function HomeBlocks({ activities, rooms, picks, onRefused }: HomeBlocksProps) {
  const isProfilePending = useAppSelector(isShopUserPending);
  const isOldUser = useShopUser()?.isOldUser;
  const { homeIcon, activityNewPeople, activityCapsule, activityTile, activitySeckill, activityGroupBuy } = activities;
  return (
    <>
      <View style={styles.top}>
        {!!homeIcon?.length && <HomeIconMenu source={homeIcon} />}
        {rooms.length > 0 && <BlockLive source={rooms} />}
        {!!activityNewPeople && !isProfilePending && !isOldUser && <BlockNewPeople source={activityNewPeople} />}
        {!!activityCapsule?.length && <BlockCapsule source={activityCapsule} />}
        {!!activityTile?.length && <BlockTile source={activityTile} />}
      </View>
      {picks.length > 0 && <GoodProductSelection source={picks} />}
      {!!activitySeckill?.length && <ListSectionSeckill data={activitySeckill} onRefused={onRefused} />}
      {!!activityGroupBuy?.length && <ListSectionGroupBuy data={activityGroupBuy} onRefused={onRefused} />}
    </>
  );
}

const styles = scaleStyle({
  top: { backgroundColor: '$White' },
  menu: { flexDirection: 'row', flexWrap: 'wrap', paddingBottom: 20 },
  entry: { width: `${cellWidth(5, 100)}%`, alignItems: 'center', marginTop: 20 },
  picture: { width: 96, height: 96 },
  name: { maxWidth: 140, marginTop: 15, fontSize: '$FontSizeS', color: '#878D99' },
  tiles: { flexDirection: 'row' },
  tall: { width: 375, height: 466 },
  small: { width: 375, height: 233 },
});
