import { Text, View } from 'react-native';
import { Image, TextLabel } from '#/components';
import { labelZmb, replaceSpace } from '#/features/products';
import { scaleStyle } from '#/theme';

interface OrderProductRowProps {
  image: string | undefined;
  productName: string | undefined;
  /** The price in dollars. */
  price: string;
  num: number;
  attrText: string | undefined;
}

export const OrderProductRow = ({ image, productName, price, num, attrText }: OrderProductRowProps) => (
  <View style={styles.row}>
    <Image src={image || undefined} resizeMode="contain" style={styles.picture} />
    <View style={styles.words}>
      <TextLabel label={labelZmb} numberOfLines={2} content={productName} style={styles.name} />
      {!!attrText && <Text style={styles.attributes}>{attrText.split(',').map(replaceSpace).join('，')}</Text>}
      <View style={styles.foot}>
        <Text style={styles.price}>HK${price}</Text>
        <Text style={styles.count}>x{num}</Text>
      </View>
    </View>
  </View>
);

const styles = scaleStyle({
  row: { flexDirection: 'row', gap: 20, paddingVertical: 16 },
  picture: { width: 160, height: 160, borderWidth: 1, borderColor: '$Divider', borderRadius: 12 },
  words: { flex: 1, gap: 8 },
  name: { lineHeight: 38 },
  attributes: { fontSize: 24, lineHeight: 32, color: '$BlackL' },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginTop: 'auto' },
  price: { fontSize: 30, fontWeight: '$Medium', color: '$BlackS' },
  count: { fontSize: 26, color: '$BlackL' },
});
