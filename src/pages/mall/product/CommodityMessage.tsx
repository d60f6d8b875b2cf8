import { Text, View } from 'react-native';
import { Divider, Image } from '#/components';
import { calcDeduction, calcPollen, marketPriceOf, ProfitLabel } from '#/features/products';
import type { SelfProduct } from '#/net/contract/mall';
import { scaleStyle, themeMap } from '#/theme';
import { calcHoneyData, calcPrice } from '#/utils/figures/money';
import reason from './reason.svg';

const NARROW_SPACE = '\u2005';
/** The deduction in dollars below which none of the rewards are shown. */
const MIN_DEDUCTION = 0.1;

export function CommodityMessage({ product }: { product: SelfProduct }) {
  const { price, name, award, rewardGold, describe, sendAddress } = product;
  const marketPrice = marketPriceOf(product);
  const deduction = calcDeduction(award);
  return (
    <View style={styles.block}>
      <Divider height={35} />
      <Text style={styles.price}>
        HK$<Text style={styles.amount}>{calcPrice(price)}</Text>
        {marketPrice > 0 && (
          <>
            {NARROW_SPACE}
            <Text style={styles.market}>HK${calcPrice(marketPrice)}</Text>
          </>
        )}
      </Text>
      {deduction >= MIN_DEDUCTION && (
        <View style={styles.rewards}>
          <ProfitLabel type="rewardGold" value={calcHoneyData(rewardGold)} />
          <ProfitLabel type="deduction" value={deduction} />
          <ProfitLabel type="pollen" value={calcPollen(award)} />
        </View>
      )}
      <Divider height={38} />
      <Text numberOfLines={2} style={styles.name}>
        {name}
      </Text>
      {!!describe && (
        <View style={styles.describe}>
          <Image src={reason} style={styles.reason} />
          <Text style={styles.describeText}>{describe}</Text>
        </View>
      )}
      {!!sendAddress && (
        <>
          <Divider height={20} />
          <Divider color={themeMap.$Divider} />
          <Text style={styles.origin}>發貨地 {sendAddress}</Text>
        </>
      )}
      <Divider height={23} />
    </View>
  );
}

/** The texts end left of the floating cart button, which would cover them on short phones. */
const TEXT_END = 124;

const styles = scaleStyle({
  block: { paddingHorizontal: 25, backgroundColor: '$White' },
  price: { fontSize: 40, fontWeight: '$Medium', color: '#FF2C2C' },
  amount: { fontSize: 44 },
  market: { fontSize: 24, fontWeight: 'normal', textDecorationLine: 'line-through', color: '$BlackL' },
  rewards: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 21 },
  name: { paddingRight: TEXT_END, fontSize: 28, lineHeight: 39.2, fontWeight: '$Medium', color: '#1A1920' },
  describe: { minHeight: 106, marginTop: 19 },
  describeText: { paddingRight: TEXT_END, fontSize: 24, lineHeight: 40, color: '#6A6A6A' },
  reason: { position: 'absolute', top: 0, right: 0, width: 84, height: 84, pointerEvents: 'none' },
  origin: { paddingVertical: 20, fontSize: 24, color: '#6A6A6A' },
});
