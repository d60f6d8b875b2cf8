import { Text, View } from 'react-native';
import { PressView } from '#/components';
import type { HoneyRechargeConfig } from '#/net/contract/wallet';
import { cellWidth, scaleStyle } from '#/theme';
import { handleMoneyConversion } from '#/utils/figures/money';

interface CoinTiersProps {
  tiers: readonly HoneyRechargeConfig[];
  chosen: HoneyRechargeConfig | undefined;
  onChoose: (tier: HoneyRechargeConfig) => void;
}

export const COIN_COLOR = '#E65833';

export const CoinTiers = ({ tiers, chosen, onChoose }: CoinTiersProps) => (
  <View role="radiogroup" aria-label="充值金額" style={styles.grid}>
    {tiers.map((tier) => {
      const isChosen = tier.ID === chosen?.ID;
      return (
        <PressView
          key={tier.ID}
          accessibilityRole="radio"
          aria-checked={isChosen}
          style={[styles.tier, isChosen && styles.chosen]}
          onPress={() => onChoose(tier)}
        >
          <Text style={[styles.price, isChosen && styles.chosenText]}>
            {handleMoneyConversion({ value: tier.Amount })}元
          </Text>
          <Text style={[styles.coins, isChosen && styles.chosenText]}>
            {handleMoneyConversion({ value: tier.HoneyAmount })}金幣
          </Text>
        </PressView>
      );
    })}
  </View>
);

const styles = scaleStyle({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 20 },
  tier: {
    width: cellWidth(2, 646, 20),
    height: 136,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderRadius: 16,
    borderWidth: 2,
    borderColor: '$Divider',
    backgroundColor: '$White',
  },
  chosen: { borderColor: COIN_COLOR, backgroundColor: '#FCECE7' },
  price: { fontSize: 36, fontWeight: 'bold', color: '$BlackS' },
  coins: { fontSize: 26, color: '$BlackL' },
  chosenText: { color: COIN_COLOR },
});
