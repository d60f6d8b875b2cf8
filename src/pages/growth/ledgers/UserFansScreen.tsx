import { Text, View } from 'react-native';
import { Icon, RedPage, statusOf } from '#/components';
import { getUserHomeFans } from '#/net/endpoints/shop';
import { useRequest } from '#/loading';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { Balance } from './Balance';
import { ComReport } from './ComReport';
import { rise } from './icons';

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
});
