import { Text, View } from 'react-native';
import { PressView } from '#/components';
import type { HoneyRechargeConfig } from '#/net/contract/wallet';
import { handleMoneyConversion } from '#/utils/figures/money';
import { cellStyles } from './cellStyles';

interface TiersProps {
  tiers: readonly HoneyRechargeConfig[];
  chosen: HoneyRechargeConfig | undefined;
  onChoose: (tier: HoneyRechargeConfig) => void;
}

export const Tiers = ({ tiers, chosen, onChoose }: TiersProps) => (
  <View role="radiogroup" aria-label="充值金額" style={cellStyles.grid}>
    {tiers.map((tier) => {
      const isChosen = tier.ID === chosen?.ID;
      return (
        <PressView
          key={tier.ID}
          accessibilityRole="radio"
          aria-checked={isChosen}
          style={[cellStyles.cell, cellStyles.tier, isChosen && cellStyles.chosen]}
          onPress={() => onChoose(tier)}
        >
          <Text style={[cellStyles.price, isChosen && cellStyles.chosenText]}>
            {handleMoneyConversion({ value: tier.Amount })}元
          </Text>
          <Text style={[cellStyles.coins, isChosen && cellStyles.chosenText]}>
            {handleMoneyConversion({ value: tier.HoneyAmount })}金幣
          </Text>
        </PressView>
      );
    })}
  </View>
);
