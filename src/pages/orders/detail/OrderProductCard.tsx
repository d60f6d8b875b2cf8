import { Text, View } from 'react-native';
import { Image } from '#/components';
import type { SelfOrderSku } from '#/net/contract/orders';
import { calcPrice } from '#/utils/figures/money';
import { useStackNavigation } from '#/utils/navigation';
import { scaleStyle } from '#/utils/theme';
import { formatAttrText } from '#/utils/text/validators';
import { LineSum } from './LineSum';
import { OrderSectionCard } from './OrderSectionCard';

/** One line of an order, which leads to its product. */
export function OrderProductCard({ line, note }: { line: SelfOrderSku; note: string | undefined }) {
  const navigation = useStackNavigation();
  const { itemId, image, name, attrText = '', price, num } = line;
  return (
    <OrderSectionCard onPress={() => navigation.push('productDetailSelf', { itemId: String(itemId) })}>
      <View style={styles.row}>
        <Image src={image || undefined} style={styles.picture} />
        <View style={styles.words}>
          <Text numberOfLines={2} style={styles.name}>
            {name}
          </Text>
          <Text style={styles.attributes}>{formatAttrText(attrText)}</Text>
        </View>
        <View style={styles.figures}>
          <Text style={styles.price}>HK${calcPrice(price)}</Text>
          <Text style={styles.count}>x{num}</Text>
        </View>
      </View>
      <View style={styles.note}>
        <Text style={styles.noteLabel}>訂單備註</Text>
        <Text style={styles.noteText}>{note || '無'}</Text>
      </View>
      <LineSum num={num} amount={price * num} />
    </OrderSectionCard>
  );
}

const styles = scaleStyle({
  row: { flexDirection: 'row', gap: 20 },
  picture: { width: 160, height: 160, borderRadius: 12 },
  words: { flex: 1, gap: 10 },
  name: { fontSize: 28, lineHeight: 38, color: '$BlackS' },
  attributes: { fontSize: 24, lineHeight: 32, color: '$BlackL' },
  figures: { alignItems: 'flex-end', gap: 10 },
  price: { fontSize: 28, lineHeight: 38, color: '$BlackS' },
  count: { fontSize: 24, lineHeight: 32, color: '$BlackL' },
  note: { flexDirection: 'row', gap: 40, marginTop: 24 },
  noteLabel: { fontSize: 26, lineHeight: 36, color: '$BlackS' },
  noteText: { flex: 1, fontSize: 26, lineHeight: 36, textAlign: 'right', color: '$BlackL' },
});
