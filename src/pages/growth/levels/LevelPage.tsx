import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Button } from '#/components';
import type { BeeLevel } from '#/net/contract/tasks';
import { scaleStyle } from '#/theme';
import { handleMoneyConversion } from '#/utils/figures/money';
import { levelName } from './levelName';

/** The partner level that comes with ten years of the app's paid membership. */
const MEMBERSHIP_LEVEL = 5;

const benefitsOf = (level: number, entry: BeeLevel) => [
  `管理獎 ${entry.AdminReward ?? ''}`,
  `享受代數 ${entry.EnjoymentLevel ?? 0}代`,
  `算力兌換積分的比例 ${entry.HashRateRatio ?? 0}%`,
  `積分兌換金幣手續費 ${entry.IntegralExchangeRatio ?? 0}%`,
  `運營分紅 ${entry.NodeReward ?? 0}%`,
  `點對點預估收益 ${entry.P2PEstimatedIncome ?? 0}`,
  ...(level === MEMBERSHIP_LEVEL ? ['送10年Kestro超級會員'] : []),
];

interface LevelPageProps {
  level: number;
  entry: BeeLevel;
  userLevel: number;
  onUpgrade: () => void;
}

export function LevelPage({ level, entry, userLevel, onUpgrade }: LevelPageProps) {
  const { UpgradeFee = 0, UpgradeCondition = 0 } = entry;
  const isAhead = level > userLevel;
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <View style={styles.header}>
        <View style={styles.texts}>
          <Text accessibilityRole="header" style={styles.name}>
            {levelName(level)}
          </Text>
          <Text style={styles.fee}>升級需要{handleMoneyConversion({ value: UpgradeFee })}金幣</Text>
          {UpgradeCondition > 0 && (
            <Text style={styles.condition}>累計收益達到HK${handleMoneyConversion({ value: UpgradeCondition })}</Text>
          )}
        </View>
        <Button
          noEarlyPress
          title={isAhead ? '立即升級' : '無需升級'}
          style={[styles.button, !isAhead && styles.reached]}
          textStyle={styles.buttonText}
          onPress={onUpgrade}
        />
      </View>
      <Text accessibilityRole="header" style={styles.title}>
        收益
      </Text>
      {benefitsOf(level, entry).map((benefit) => (
        <View key={benefit} style={styles.benefit}>
          <View style={styles.dot} />
          <Text style={styles.text}>{benefit}</Text>
        </View>
      ))}
    </ScrollView>
  );
}

const styles = scaleStyle({
  page: { flex: 1, backgroundColor: '$White' },
  content: { padding: 32, paddingBottom: 60 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 24,
    paddingBottom: 32,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '$Divider',
  },
  texts: { flex: 1, gap: 10 },
  name: { fontSize: 36, fontWeight: 'bold', color: '$BlackS' },
  fee: { fontSize: 28, color: '$BlackM' },
  condition: { fontSize: 26, color: '$Primary' },
  button: { height: 72, borderRadius: 36 },
  reached: { backgroundColor: '#CCCCCC' },
  buttonText: { fontSize: 28 },
  title: { marginTop: 32, marginBottom: 12, fontSize: 32, fontWeight: 'bold', color: '$BlackS' },
  benefit: { flexDirection: 'row', alignItems: 'center', gap: 18, paddingVertical: 14 },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: '$Primary' },
  text: { flex: 1, fontSize: 28, lineHeight: 40, color: '$BlackM' },
});
