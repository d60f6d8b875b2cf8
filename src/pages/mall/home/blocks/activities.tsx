import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Image, PressView } from '#/components';
import { buildConfig } from '#/config/buildConfig';
import type { Activity } from '#/net/contract/mall';
import { navigateByUrl } from '#/navigation';
import { usePictureRatio } from '#/utils/hooks/usePictureRatio';
import { scaleStyle } from '#/theme';

/** The placeholder ratio of a banner until its picture has loaded. */
const USUAL_RATIO = 750 / 190;

function ActivityPicture({
  activity,
  name,
  style,
}: {
  activity: Activity | undefined;
  name: string;
  style: StyleProp<ViewStyle>;
}) {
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
const Strip = ({ activity, name }: { activity: Activity; name: string }) => (
  <ActivityPicture
    activity={activity}
    name={name}
    style={{ aspectRatio: usePictureRatio(activity.image) ?? USUAL_RATIO }}
  />
);

export const BlockNewPeople = ({ source }: { source: Activity }) => (
  <Strip key={source.image} activity={source} name="新人活動" />
);

export const BlockCapsule = ({ source }: { source: Activity[] }) =>
  source.map((activity, at) => <Strip key={`${at} ${activity.image}`} activity={activity} name="推廣活動" />);

export const BlockTile = ({ source: [tall, upper, lower] }: { source: Activity[] }) => (
  <View style={styles.tiles}>
    <ActivityPicture activity={tall} name="專題活動" style={styles.tall} />
    <View>
      <ActivityPicture activity={upper} name="專題活動" style={styles.small} />
      <ActivityPicture activity={lower} name="專題活動" style={styles.small} />
    </View>
  </View>
);

const styles = scaleStyle({
  tiles: { flexDirection: 'row' },
  tall: { width: 375, height: 466 },
  small: { width: 375, height: 233 },
});
