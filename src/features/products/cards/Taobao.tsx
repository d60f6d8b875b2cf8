import { StyleSheet, Text } from 'react-native';
import { CardWords } from '#/components';
import type { TaobaoItem } from '#/net/contract/mall';
import { openAddress } from '#/platform/connections/links';
import { reportError } from '#/platform/reportError';
import { scaleStyle } from '#/theme';
import { ProductCard } from './ProductCard';

/** The outside shop sometimes sends other values instead of an empty list. */
const listOf = <Item,>(list: Item[] | undefined) => (Array.isArray(list) ? list : []);

/** A small card for a product of the outside shop, which opens there. */
export function Taobao({ item }: { item: TaobaoItem }) {
  const { item_basic_info: basics, publish_info: links, price_promotion_info: promotion } = item;
  const discounts = listOf(promotion?.final_promotion_path_list?.final_promotion_path_map_data);
  const tags = listOf(promotion?.promotion_tag_list?.promotion_tag_map_data);

  function open() {
    const address = links?.coupon_share_url || links?.click_url;
    if (address) openAddress(`https:${address}`).catch(reportError);
  }

  return (
    <ProductCard
      title={basics?.title ?? ''}
      titleColor="#333333"
      picture={basics?.pict_url}
      labels={
        <>
          <Labels texts={discounts.map((discount) => discount.promotion_title)} look="filled" />
          <Labels texts={tags.map((tag) => tag.tag_name)} look="hollow" />
        </>
      }
      onPress={open}
    >
      {!!promotion?.final_promotion_price && (
        <CardWords>
          <Text style={styles.price}>
            到手價￥<Text style={styles.amount}>{promotion.final_promotion_price}</Text>
          </Text>
        </CardWords>
      )}
    </ProductCard>
  );
}

function Labels({ texts, look }: { texts: string[]; look: 'filled' | 'hollow' }) {
  if (!texts.length) return null;
  return (
    <CardWords style={styles.labels}>
      {texts.map((text, index) => (
        <Text key={index} style={[styles.label, styles[look]]}>
          {text}
        </Text>
      ))}
    </CardWords>
  );
}

const styles = scaleStyle({
  labels: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  label: { overflow: 'hidden', paddingHorizontal: 8, borderRadius: 6, fontSize: 20, lineHeight: 30 },
  filled: { backgroundColor: '#ff032f', color: '$White' },
  hollow: { borderWidth: StyleSheet.hairlineWidth, borderColor: '#fd4a03', color: '#fd4a03' },
  price: { fontSize: 24, color: '#ff032f' },
  amount: { fontSize: 36, fontWeight: '$Medium' },
});
