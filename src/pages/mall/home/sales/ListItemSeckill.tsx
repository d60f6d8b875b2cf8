import { Text, View } from 'react-native';
import { calcDeduction, offerOf, PriceAndBuy, ProductCard, ProfitLabel, SaleProgress } from '#/features/products';
import type { ListedProduct } from '#/net/contract/mall';
import { scaleStyle } from '#/theme';
import { type SeckillStatus, startTime } from './slots';
import { useSale } from './useSale';

const WORDING = { open: '立即搶', upcoming: '即將開搶' };
const ORANGE = '#ff860d';

interface ListItemSeckillProps {
  item: ListedProduct;
  startAt: string;
  status: SeckillStatus | undefined;
}

export function ListItemSeckill({ item, startAt, status }: ListItemSeckillProps) {
  const isUpcoming = status === 'upcoming';
  const { title, picture, price, award } = offerOf(item);
  const { limit, isGone, rate, percent, button, press } = useSale(item, isUpcoming, WORDING);
  return (
    <ProductCard title={title} picture={picture} onPress={press}>
      {isUpcoming ? (
        <View style={styles.row}>
          <Text style={styles.coming}>限量{limit}件</Text>
          <View style={styles.divider} />
          <Text style={styles.coming}>{startTime(startAt)}开抢</Text>
        </View>
      ) : (
        <View style={styles.row}>
          <SaleProgress width={200} height={28} rate={rate} content={`已售${percent}%`} />
          <Text style={styles.limit}>{isGone ? `${limit}件已抢完` : `限量${limit}件`}</Text>
        </View>
      )}
      <PriceAndBuy price={price} size={44} {...button}>
        <ProfitLabel type="deduction" value={calcDeduction(award)} />
      </PriceAndBuy>
    </ProductCard>
  );
}

const styles = scaleStyle({
  row: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  limit: { fontSize: 22, color: '$BlackL' },
  coming: { fontSize: 24, color: ORANGE },
  divider: { width: 1, height: 20, backgroundColor: ORANGE },
});
