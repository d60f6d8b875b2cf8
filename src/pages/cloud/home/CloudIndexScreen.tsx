import { ScrollView, Text, View } from 'react-native';
import { Avatar, Icon, LinearGradient, PageView, PressView } from '#/components';
import { toNavigate } from '#/navigation';
import { useUserInfo } from '#/store/selectors';
import { scalePx, scaleStyle } from '#/theme';
import { CloudHeader } from '../components/CloudHeader';
import { CloudProgressBar } from '../components/CloudProgressBar';
import { Motto } from '../components/Motto';
import { useStorage } from '../components/useStorage';
import { pageIcons } from '../icons';
import { EntryCards } from './EntryCards';

function UserRow() {
  const { Portrait, NickName } = useUserInfo();
  const { isVip, vipQuota } = useStorage();
  const offer = isVip ? '您已经是超级会员，尊享' : '空间不够？会员可享';
  return (
    <View style={styles.row}>
      <Avatar src={Portrait} size={scalePx(92)} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          {NickName}
        </Text>
        <Text style={styles.tip}>{`${offer}${vipQuota}超大空间`}</Text>
      </View>
      <PressView onPress={() => toNavigate('vip')}>
        <LinearGradient colors={['#F9E3B4', '#E7BE76']} style={styles.button}>
          <Text style={styles.buttonText}>{isVip ? '續費會員' : '開通會員'}</Text>
        </LinearGradient>
      </PressView>
    </View>
  );
}

/** The first tab: used storage and links to the user's files. */
export default function CloudIndexScreen() {
  const { usage, percent } = useStorage();
  return (
    <PageView headerHide>
      <CloudHeader title="Kestro雲盤" />
      <ScrollView contentContainerStyle={styles.content}>
        <UserRow />
        <View style={styles.storage}>
          <Icon name={pageIcons.drive} size={scalePx(64)} color="#2695ff" />
          <View style={styles.amount}>
            <Text style={styles.usage}>{usage}</Text>
            <CloudProgressBar percent={percent} />
          </View>
        </View>
        <EntryCards />
      </ScrollView>
      <Motto />
    </PageView>
  );
}

const styles = scaleStyle({
  content: { padding: 30, gap: 30 },
  storage: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 24,
    padding: 30,
    borderRadius: 20,
    backgroundColor: '$White',
  },
  amount: { flex: 1, gap: 16 },
  usage: { fontSize: 26, color: '#666' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 20 },
  texts: { flex: 1, gap: 8 },
  name: { fontSize: 32, fontWeight: '600', color: '#333' },
  tip: { fontSize: 22, color: '#999' },
  button: { height: 56, justifyContent: 'center', paddingHorizontal: 24, borderRadius: 28 },
  buttonText: { fontSize: 24, fontWeight: '500', color: '#6B4A14' },
});
