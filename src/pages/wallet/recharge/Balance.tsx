import { Text, View } from 'react-native';
import { ImageBackground, Icon } from '#/components';
import { FittingText } from '#/platform/views/FittingText';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { purse } from '../icons';
import { moneyText } from '../moneyText';
import { useAccountStats } from '../useAccountStats';
import background from './assets/balance.svg';

export function Balance() {
  const { money } = useAccountStats() ?? {};
  return (
    <ImageBackground src={background} style={styles.card}>
      <View style={styles.row}>
        <Icon name={purse} size={scalePx(36)} color={themeMap.$White} />
        <Text style={styles.label}>我的余額</Text>
      </View>
      <FittingText style={styles.amount}>{moneyText('HK$', money)}</FittingText>
    </ImageBackground>
  );
}

const styles = scaleStyle({
  card: { height: 220, justifyContent: 'center', gap: 16, paddingHorizontal: 36, borderRadius: 24 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  label: { fontSize: 28, color: '$White' },
  amount: { fontSize: 56, fontWeight: 'bold', color: '$White' },
});
