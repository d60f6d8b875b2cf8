import { Text, View } from 'react-native';
import { Avatar, LinearGradient, PressView } from '#/components';
import { useUserInfo } from '#/store/selectors';
import { toNavigate } from '#/navigation';
import { scalePx, scaleStyle } from '#/theme';

interface UserRowProps {
  isVip: boolean;
  vipQuota: string;
}

export function UserRow({ isVip, vipQuota }: UserRowProps) {
  const { Portrait, NickName } = useUserInfo();
  return (
    <View style={styles.row}>
      <Avatar src={Portrait} size={scalePx(92)} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          {NickName}
        </Text>
        <Text
          style={styles.tip}
        >{`${isVip ? '您已经是超级会员，尊享' : '空间不够？会员可享'}${vipQuota}超大空间`}</Text>
      </View>
      <PressView onPress={() => toNavigate('vip')}>
        <LinearGradient colors={['#F9E3B4', '#E7BE76']} style={styles.button}>
          <Text style={styles.buttonText}>{isVip ? '續費會員' : '開通會員'}</Text>
        </LinearGradient>
      </PressView>
    </View>
  );
}

const styles = scaleStyle({
  row: { flexDirection: 'row', alignItems: 'center', gap: 20 },
  texts: { flex: 1, gap: 8 },
  name: { fontSize: 32, fontWeight: '600', color: '#333' },
  tip: { fontSize: 22, color: '#999' },
  button: { height: 56, justifyContent: 'center', paddingHorizontal: 24, borderRadius: 28 },
  buttonText: { fontSize: 24, fontWeight: '500', color: '#6B4A14' },
});
