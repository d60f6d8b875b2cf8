import { ScrollView, Text, View } from 'react-native';
import { Icon, PageView } from '#/components';
import { CloudHeader } from '../components/CloudHeader';
import { CloudProgressBar } from '../components/CloudProgressBar';
import { Motto } from '../components/Motto';
import { useStorage } from '../components/useStorage';
import { scalePx, scaleStyle } from '#/theme';
import { pageIcons } from '../icons';
import { EntryCards } from './EntryCards';
import { UserRow } from './UserRow';

/** The first tab: used storage and links to the user's files. */
export default function CloudIndexScreen() {
  const storage = useStorage();
  return (
    <PageView headerHide>
      <CloudHeader title="Kestro雲盤" />
      <ScrollView contentContainerStyle={styles.content}>
        <UserRow isVip={storage.isVip} vipQuota={storage.vipQuota} />
        <View style={styles.storage}>
          <Icon name={pageIcons.drive} size={scalePx(64)} color="#2695ff" />
          <View style={styles.amount}>
            <Text style={styles.usage}>{storage.usage}</Text>
            <CloudProgressBar percent={storage.percent} />
          </View>
        </View>
        <EntryCards remaining={storage.remaining} />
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
});
