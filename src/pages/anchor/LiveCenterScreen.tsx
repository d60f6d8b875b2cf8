import { ScrollView } from 'react-native';
import { RControl } from '#/components';
import { useFreshAccount } from '#/features/account';
import { scaleStyle } from '#/theme';
import { Entries } from './center/Entries';
import { LiveCenterHeader } from './center/LiveCenterHeader';

export default function LiveCenterScreen() {
  const refreshAccount = useFreshAccount();
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      refreshControl={<RControl refreshing={false} onRefresh={refreshAccount} />}
      style={styles.page}
    >
      <LiveCenterHeader />
      <Entries />
    </ScrollView>
  );
}

const styles = scaleStyle({ page: { flex: 1, backgroundColor: '$White' } });
