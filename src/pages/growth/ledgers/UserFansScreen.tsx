import { Text, View } from 'react-native';
import type { IconDrawing } from '#/assets/drawing';
import { Avatar, BillPanel, Icon, ListAccountDetail, RedPage, statusOf } from '#/components';
import { useRequest } from '#/loading';
import type { FanRecord } from '#/net/contract/shop';
import { getUserHomeFans } from '#/net/endpoints/shop';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { Balance } from './Balance';
import { ledgerStyles } from './look';

interface ListFansItemProps {
  title: string;
  /** The number of friends whom the fan has invited. */
  time: number | undefined;
  avatar: string;
  new: boolean;
}

const ListFansItem = ({ title, time = 0, avatar, new: isNew }: ListFansItemProps) => (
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

const rise: IconDrawing = { line: 'M12 20V4.5M5.5 11 12 4.5l6.5 6.5' };

/** The list of fans, which the service returns without paging. */
const ComReport = ({ data }: { data: readonly FanRecord[] }) => (
  <BillPanel>
    <ListAccountDetail
      data={data}
      ListHeaderComponent={
        <Text accessibilityRole="header" style={ledgerStyles.title}>
          我的粉絲
        </Text>
      }
      ListFooterComponent={null}
      renderItem={({ item }) => (
        <ListFansItem title={item.name} time={item.numInvited} avatar={item.avatarUrl} new={!!item.new} />
      )}
    />
  </BillPanel>
);

/** The user's fans in the mall. */
export default function UserFansScreen() {
  const fans = useRequest(() => getUserHomeFans());
  const { direct = 0, newFans = 0, list = [] } = fans.value ?? {};
  return (
    <RedPage statusObj={statusOf(fans)}>
      <Balance label="全部粉絲" value={direct} />
      <View style={styles.today}>
        <Text style={styles.text}>今日新增粉絲 </Text>
        <Icon name={rise} size={scalePx(26)} color={themeMap.$White} />
        <Text style={styles.text}> {newFans}</Text>
      </View>
      <ComReport data={list} />
    </RedPage>
  );
}

const styles = scaleStyle({
  today: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 48, paddingBottom: 8 },
  text: { fontSize: 26, color: '$White' },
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
