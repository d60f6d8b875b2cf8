import { Text, View } from 'react-native';
import { Image, PressView } from '#/components';
import { isSoldOut, offerOf, tellSoldOut } from '#/features/products';
import type { ListedProduct } from '#/net/contract/mall';
import { scaleStyle } from '#/theme';
import { calcPrice } from '#/utils/figures/money';

interface RoomProductItemProps {
  item: ListedProduct;
  /** Whether the anchor is presenting the product now. */
  select: boolean;
  buttonText: string;
  isButtonFaded?: boolean;
  handleAdd: (productId: number) => void;
}

export function RoomProductItem({ item, select, buttonText, isButtonFaded, handleAdd }: RoomProductItemProps) {
  const { id, title, picture, price } = offerOf(item);
  const isGone = isSoldOut(item);
  return (
    <PressView bounce={false} style={styles.card} onPress={() => (isGone ? tellSoldOut() : handleAdd(id))}>
      <View style={styles.frame}>
        <Image src={picture} resizeMode="stretch" style={styles.picture} />
        {select && <Text style={styles.presented}>講解中</Text>}
      </View>
      <View style={styles.words}>
        <Text numberOfLines={2} style={[styles.title, isGone && styles.gone]}>
          {title}
        </Text>
        <View style={styles.foot}>
          {isGone ? (
            <Text style={[styles.title, styles.gone]}>商品已失效</Text>
          ) : (
            <Text style={styles.price}>HK${calcPrice(price)}</Text>
          )}
          <Text style={[styles.button, (isGone || isButtonFaded) && styles.faded]}>{buttonText}</Text>
        </View>
      </View>
    </PressView>
  );
}

const styles = scaleStyle({
  card: { flexDirection: 'row', gap: 20, padding: 20, borderBottomWidth: 1, borderBottomColor: '$Divider' },
  frame: { overflow: 'hidden', borderRadius: 6 },
  picture: { width: 200, height: 200 },
  presented: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    textAlign: 'center',
    fontSize: 22,
    lineHeight: 36,
    color: '$White',
    backgroundColor: 'rgba(0, 0, 0, 0.3)',
  },
  words: { flex: 1, justifyContent: 'space-between' },
  title: { fontSize: 28, lineHeight: 36, color: '$BlackS' },
  gone: { color: '$BlackL' },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  price: { fontSize: 36, color: '$Primary' },
  button: {
    paddingHorizontal: 24,
    overflow: 'hidden',
    borderRadius: 24,
    fontSize: 24,
    lineHeight: 48,
    color: '$White',
    backgroundColor: '$Primary',
  },
  faded: { opacity: 0.4 },
});
