import { Text, View } from 'react-native';
import { Avatar } from '#/components';
import { scalePx, scaleStyle } from '#/theme';

interface ListFansItemProps {
  title: string;
  /** The number of friends whom the fan has invited. */
  time: number | undefined;
  avatar: string;
  new: boolean;
}

export const ListFansItem = ({ title, time = 0, avatar, new: isNew }: ListFansItemProps) => (
  <View style={styles.row}>
    <Avatar src={avatar} size={scalePx(80)} keepsBackground />
    <Text numberOfLines={1} style={styles.name}>
      {title}
    </Text>
    <Text style={styles.invited}>
      共邀請了<Text style={styles.count}>{time}</Text>個好友
    </Text>
    {isNew && <Text style={styles.badge}>新</Text>}
  </View>
);

const styles = scaleStyle({
  row: { flexDirection: 'row', alignItems: 'center', gap: 20, paddingHorizontal: 28, paddingVertical: 24 },
  name: { flex: 1, fontSize: 28, color: '$BlackS' },
  invited: { fontSize: 24, color: '$BlackL' },
  count: { color: '$BlackS' },
  badge: {
    position: 'absolute',
    left: 0,
    top: 0,
    paddingHorizontal: 10,
    paddingVertical: 2,
    borderBottomRightRadius: 14,
    fontSize: 20,
    color: '$White',
    backgroundColor: '$Red',
  },
});
