import { Text } from 'react-native';
import { BannerCard, calcPollen, ProfitLabel } from '#/features/products';
import type { Sitem } from '#/net/contract/mall';
import { parseObj } from '#/utils/text/json';
import { calcPrice } from '#/utils/figures/money';
import { toPush } from '#/navigation';
import { scaleStyle } from '#/theme';

const RIVALS = { tb: '淘寶價', jd: '京東價' };

const rivalPrices = (extraPrice: string | undefined) =>
  Object.entries(RIVALS)
    .flatMap(([shop, label]) => {
      const cents = Number(parseObj(extraPrice, shop));
      return cents ? `${label}\u00a0HK$${calcPrice(cents)}` : [];
    })
    .join('\u00a0'.repeat(4));

/** `userId` is the anchor who earns the commission. */
export function AnchorShopProductCard({ item, userId }: { item: Sitem; userId: number | undefined }) {
  const elsewhere = rivalPrices(item.extraPrice);
  const openDetail = () =>
    toPush('productDetailSelf', {
      itemId: String(item.id),
      gatherId: String(item.GatherSitem?.gatherId ?? ''),
      anchorId: String(userId ?? ''),
    });
  return (
    <BannerCard
      item={item}
      label="立即購買"
      currency={'HK$\u00a0'}
      dropsZeros
      rewards={<ProfitLabel type="pollen" value={calcPollen(item.award)} />}
      onPress={openDetail}
    >
      {!!elsewhere && <Text style={styles.elsewhere}>{elsewhere}</Text>}
    </BannerCard>
  );
}

const styles = scaleStyle({ elsewhere: { fontSize: 22, color: '$BlackL' } });
