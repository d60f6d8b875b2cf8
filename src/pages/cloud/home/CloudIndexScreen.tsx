import { ScrollView, Text, View } from 'react-native';
import { PageView } from '#/components';
import { CloudHeader } from '../components/CloudHeader';
import { CloudProgressBar } from '../components/CloudProgressBar';
import { Motto } from '../components/Motto';
import { useStorage } from '../components/useStorage';
import { scaleStyle } from '#/utils/theme';
import { EntryCards } from './EntryCards';
import { UserRow } from './UserRow';

/** The drive's first tab: what there is room for, and the ways to the user's files. */
export default function CloudIndexScreen() {
  const storage = useStorage();
  return (
    <PageView headerHide>
      <CloudHeader title="Kestro雲盤" />
      <ScrollView contentContainerStyle={styles.content}>
        <UserRow isVip={storage.isVip} vipQuota={storage.vipQuota} />
        <View style={styles.storage}>
          <Text style={styles.usage}>{storage.usage}</Text>
          <CloudProgressBar percent={storage.percent} />
        </View>
        <EntryCards remaining={storage.remaining} />
      </ScrollView>
      <Motto />
    </PageView>
  );
}

const styles = scaleStyle({
  content: { padding: 30, gap: 30 },
  storage: { gap: 16, padding: 30, borderRadius: 20, backgroundColor: '$White' },
  usage: { fontSize: 26, color: '#666' },
});
