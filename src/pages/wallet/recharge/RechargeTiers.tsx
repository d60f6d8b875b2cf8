import { Text, View } from 'react-native';
import coin from '#/assets/pictures/coin.svg';
import { Icon, Image, PressView } from '#/components';
import type { RechargeConfig } from '#/net/contract/orders';
import { FittingText } from '#/platform/views/FittingText';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { calcPrice } from '#/utils/figures/money';

interface RechargeTiersProps {
  tiers: readonly RechargeConfig[];
  chosenId: number | undefined;
  onChoose: (id: number) => void;
}

export function RechargeTiers({ tiers, chosenId, onChoose }: RechargeTiersProps) {
  if (!tiers.length) return <Text style={styles.none}>暫不支持充值</Text>;
  return (
    <View role="radiogroup" aria-label="充值金額" style={styles.grid}>
      {tiers.map((tier) => (
        <RechargeConfigItem
          key={tier.id}
          tier={tier}
          isChosen={tier.id === chosenId}
          onPress={() => onChoose(tier.id)}
        />
      ))}
    </View>
  );
}

interface RechargeConfigItemProps {
  tier: RechargeConfig;
  isChosen: boolean;
  onPress: () => void;
}

const RechargeConfigItem = ({ tier: { name, price }, isChosen, onPress }: RechargeConfigItemProps) => (
  <PressView
    accessibilityRole="radio"
    aria-checked={isChosen}
    style={[styles.cell, isChosen && styles.chosen]}
    onPress={onPress}
  >
    <View style={styles.name}>
      <Image src={coin} style={styles.coin} />
      <FittingText style={[styles.nameText, isChosen && styles.chosenText]}>{name}</FittingText>
    </View>
    <FittingText style={[styles.price, isChosen && styles.chosenText]}>HK${calcPrice(price)}</FittingText>
    {isChosen && (
      <View style={styles.tick}>
        <Icon name="check" size={scalePx(24)} color={themeMap.$White} />
      </View>
    )}
  </PressView>
);

const styles = scaleStyle({
  none: { paddingVertical: 60, textAlign: 'center', fontSize: 28, color: '$BlackL' },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 18 },
  cell: {
    width: 203,
    height: 148,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    paddingHorizontal: 8,
    overflow: 'hidden',
    borderRadius: 16,
    borderWidth: 2,
    borderColor: '$Divider',
  },
  chosen: { borderColor: '$Primary', backgroundColor: '#FFF5F5' },
  chosenText: { color: '$Primary' },
  name: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 8 },
  coin: { width: 32, height: 32 },
  nameText: { flexShrink: 1, fontSize: 32, fontWeight: 'bold', color: '$BlackS' },
  price: { fontSize: 24, color: '$BlackL' },
  tick: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    width: 42,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopLeftRadius: 16,
    backgroundColor: '$Primary',
  },
});
