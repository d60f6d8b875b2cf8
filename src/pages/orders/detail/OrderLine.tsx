import { Text, View } from 'react-native';
import { Image, type ImageProps } from '#/components';
import { scaleStyle } from '#/theme';
import { calcPrice } from '#/utils/figures/money';

interface OrderLineProps {
  picture: ImageProps['src'];
  name: string | undefined;
  /** Lines of text below the product's name. */
  facts: string[];
  /** The price per piece, in cents. */
  price: number;
  num: number;
}

export const OrderLine = ({ picture, name, facts, price, num }: OrderLineProps) => (
  <View style={styles.row}>
    <Image src={picture || undefined} style={styles.picture} />
    <View style={styles.words}>
      <Text numberOfLines={2} style={styles.name}>
        {name}
      </Text>
      {facts.map((fact) => (
        <Text key={fact} style={styles.fact}>
          {fact}
        </Text>
      ))}
    </View>
    <View style={styles.figures}>
      <Text style={styles.name}>HK${calcPrice(price)}</Text>
      <Text style={styles.fact}>x{num}</Text>
    </View>
  </View>
);

const NO_BREAK_SPACE = '\u00a0';

interface LineSumProps {
  num: number;
  /** The subtotal in cents. */
  amount: number;
  /** Text between the count and the subtotal. */
  gap?: string;
}

export const LineSum = ({ num, amount, gap = NO_BREAK_SPACE }: LineSumProps) => (
  <Text style={styles.sum}>
    共{num}件{gap}小計：<Text style={styles.amount}>HK${calcPrice(amount)}</Text>
  </Text>
);

const styles = scaleStyle({
  row: { flexDirection: 'row', gap: 20 },
  picture: { width: 160, height: 160, borderRadius: 12 },
  words: { flex: 1, gap: 10 },
  name: { fontSize: 28, lineHeight: 38, color: '$BlackS' },
  fact: { fontSize: 24, lineHeight: 32, color: '$BlackL' },
  figures: { alignItems: 'flex-end', gap: 10 },
  sum: { marginTop: 20, textAlign: 'right', fontSize: 26, lineHeight: 36, color: '$BlackS' },
  amount: { fontSize: 30, fontWeight: '$Medium', color: '$Primary' },
});
