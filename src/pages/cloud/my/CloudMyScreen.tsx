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

const GOLD = '#F3D9A4';

/** The benefits of VIPs in the cloud drive, with a button to join or renew. */
function MembershipCard() {
  const { Portrait, NickName } = useUserInfo();
  const { isVip, vipQuota } = useStorage();
  const benefits = [
    { label: `${vipQuota}容量`, icon: pageIcons.drive, textInIcon: vipQuota },
    { label: '超速下載', icon: pageIcons.speed },
    { label: '高速播放', icon: pageIcons.play },
    { label: '發文件上傳', icon: pageIcons.sendFile },
    { label: '更多特權', icon: 'more' as const },
  ];
  return (
    <LinearGradient colors={['#3A3A4C', '#23232F']} end={{ x: 1, y: 1 }} style={styles.card}>
      <View style={styles.user}>
        <Avatar src={Portrait} size={scalePx(96)} />
        <View style={styles.texts}>
          <Text numberOfLines={1} style={styles.name}>
            {NickName || '未設置昵稱'}
          </Text>
          <Text style={styles.status}>{isVip ? '您已經是超級會員' : '您還不是會員'}</Text>
          <Text style={styles.status}>{isVip ? '您可以可享受以下特權' : '開通會員可享受以下特權'}</Text>
        </View>
        <PressView onPress={() => toNavigate('vip')}>
          <LinearGradient colors={[GOLD, '#DDB26B']} style={styles.button}>
            <Text style={styles.buttonText}>{isVip ? '續費會員' : '開通會員'}</Text>
          </LinearGradient>
        </PressView>
      </View>
      <View style={styles.benefits}>
        {benefits.map(({ label, icon, textInIcon }) => (
          <View key={label} style={styles.benefit}>
            <View style={styles.circle}>
              <Icon name={icon} size={scalePx(textInIcon ? 68 : 44)} color={GOLD} />
              {textInIcon && <Text style={styles.textInIcon}>{textInIcon}</Text>}
            </View>
            <Text style={styles.label}>{label}</Text>
          </View>
        ))}
      </View>
    </LinearGradient>
  );
}

export default function CloudMyScreen() {
  const { usage, percent } = useStorage();
  return (
    <PageView headerHide>
      <CloudHeader />
      <ScrollView contentContainerStyle={styles.content}>
        <MembershipCard />
        <View style={styles.storage}>
          <Text style={styles.title}>已使用/總共</Text>
          <CloudProgressBar percent={percent} />
          <Text style={styles.usage}>{usage}</Text>
        </View>
      </ScrollView>
      <Motto />
    </PageView>
  );
}

const styles = scaleStyle({
  content: { padding: 30, gap: 30 },
  storage: { gap: 20, padding: 30, borderRadius: 20, backgroundColor: '$White' },
  title: { fontSize: 28, fontWeight: '500', color: '#333' },
  usage: { fontSize: 24, color: '#999' },
  card: { gap: 40, padding: 32, borderRadius: 24 },
  user: { flexDirection: 'row', alignItems: 'center', gap: 20 },
  texts: { flex: 1, gap: 6 },
  name: { fontSize: 32, fontWeight: '600', color: GOLD },
  status: { fontSize: 22, color: '#ffffff99' },
  button: { height: 56, justifyContent: 'center', paddingHorizontal: 24, borderRadius: 28 },
  buttonText: { fontSize: 24, fontWeight: '500', color: '#5B3F12' },
  benefits: { flexDirection: 'row' },
  benefit: { flex: 1, alignItems: 'center', gap: 12 },
  circle: {
    width: 80,
    height: 80,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 40,
    backgroundColor: '#ffffff14',
  },
  textInIcon: { position: 'absolute', top: 32, fontSize: 16, fontWeight: '700', color: GOLD },
  label: { fontSize: 20, textAlign: 'center', color: '#ffffffcc' },
});
