import { Text, View } from 'react-native';
import type { SelfOrderSku } from '#/net/contract/orders';
import { useStackNavigation } from '#/navigation';
import { scaleStyle } from '#/theme';
import { formatAttrText } from '#/utils/text/validators';
import { LineSum, OrderLine } from './OrderLine';
import { OrderSectionCard } from './OrderSectionCard';

/** A product in an order; pressing it opens the product's page. */
export function OrderProductCard({ line, note }: { line: SelfOrderSku; note: string | undefined }) {
  const navigation = useStackNavigation();
  const { itemId, image, name, attrText = '', price, num } = line;
  return (
    <OrderSectionCard onPress={() => navigation.push('productDetailSelf', { itemId: String(itemId) })}>
      <OrderLine picture={image} name={name} facts={[formatAttrText(attrText)]} price={price} num={num} />
      <View style={styles.note}>
        <Text style={styles.noteLabel}>訂單備註</Text>
        <Text style={styles.noteText}>{note || '無'}</Text>
      </View>
      <LineSum num={num} amount={price * num} />
    </OrderSectionCard>
  );
}

const styles = scaleStyle({
  note: { flexDirection: 'row', gap: 40, marginTop: 24 },
  noteLabel: { fontSize: 26, lineHeight: 36, color: '$BlackS' },
  noteText: { flex: 1, fontSize: 26, lineHeight: 36, textAlign: 'right', color: '$BlackL' },
});
