import { ScrollView, Text, View } from 'react-native';
import { PageView } from '#/components';
import { CloudHeader } from '../components/CloudHeader';
import { CloudProgressBar } from '../components/CloudProgressBar';
import { Motto } from '../components/Motto';
import { useStorage } from '../components/useStorage';
import { scaleStyle } from '#/theme';
import { MembershipCard } from './MembershipCard';

export default function CloudMyScreen() {
  const { isVip, vipQuota, usage, percent } = useStorage();
  return (
    <PageView headerHide>
      <CloudHeader />
      <ScrollView contentContainerStyle={styles.content}>
        <MembershipCard isVip={isVip} vipQuota={vipQuota} />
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
});
