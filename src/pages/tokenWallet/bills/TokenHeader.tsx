import { Text, View } from 'react-native';
import { Image } from '#/components';
import { useCoinTotals } from '#/store/selectors';
import { scaleStyle } from '#/theme';
import { getBalance, getTypeTokenIcon, type TokenName } from '../tokens';

export function TokenHeader({ type, name }: { type: number; name: TokenName }) {
  const balance = getBalance(useCoinTotals(), name);
  return (
    <View style={styles.header}>
      <View style={styles.token}>
        <Image src={getTypeTokenIcon(type)} style={styles.icon} />
        <Text style={styles.name}>{name}</Text>
      </View>
      <View style={styles.row}>
        <Text style={styles.label}>資產余額</Text>
        <Text style={styles.balance}>{balance === undefined ? '--' : balance || '0'}</Text>
      </View>
    </View>
  );
}

const styles = scaleStyle({
  header: { gap: 28, padding: 28, borderBottomWidth: 16, borderBottomColor: '$PageBg' },
  token: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  icon: { width: 64, height: 64 },
  name: { fontSize: 32, fontWeight: '600', color: '$BlackS' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 24 },
  label: { flexShrink: 0, fontSize: 28, color: '$BlackM' },
  balance: { flex: 1, fontSize: 44, fontWeight: '600', textAlign: 'right', color: '$BlackS' },
});
