import { Text, View } from 'react-native';
import { CardLink, CardWords, Image, PressCard } from '#/components';
import { Stepper } from '#/features/products';
import { scaleStyle } from '#/theme';
import { calcPrice } from '#/utils/figures/money';
import { TickBox } from '../components/TickBox';
import type { CartLine } from './cartLine';

interface CartItemProps {
  item: CartLine;
  onToggle: (id: number) => void;
  onStep: (line: Pick<CartLine, 'id' | 'number' | 'stock'>, step: 1 | -1) => void;
  goGoodsDetail: (sitemId: number) => void;
}

export function CartItem({ item, onToggle, onStep, goGoodsDetail }: CartItemProps) {
  // The parts below get only values: `item` is new after every change in the cart, and would render them all again.
  const { id, sitemId, stock, name, image, attrText, price, number, checked } = item;
  const [dollars, cents] = calcPrice(price, 2, true).split('.');
  return (
    <PressCard bounce={false} style={styles.card} onPress={() => goGoodsDetail(sitemId)}>
      <TickBox accessibilityLabel={`選擇 ${name}`} checked={checked} style={styles.tick} onPress={() => onToggle(id)} />
      <Image src={image || undefined} keepsBackground style={styles.picture} />
      <View style={styles.words}>
        <CardLink>
          <Text numberOfLines={2} style={styles.name}>
            {name}
          </Text>
        </CardLink>
        {!!attrText && (
          <CardWords style={styles.attributes}>
            <Text style={styles.choice}>{attrText}</Text>
          </CardWords>
        )}
        <View style={styles.foot}>
          <CardWords>
            <Text style={styles.price}>
              HK$<Text style={styles.dollars}>{dollars}</Text>.{cents}
            </Text>
          </CardWords>
          <Stepper quantity={number} onStep={(step) => onStep({ id, number, stock }, step)} />
        </View>
      </View>
    </PressCard>
  );
}

const styles = scaleStyle({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: 20,
    marginHorizontal: 20,
    paddingVertical: 24,
    paddingRight: 24,
    borderRadius: 16,
    backgroundColor: '$White',
  },
  tick: { alignSelf: 'stretch', paddingHorizontal: 20 },
  picture: { width: 176, height: 176, borderRadius: 12 },
  words: { flex: 1, alignSelf: 'stretch', marginLeft: 20 },
  name: { fontSize: 28, lineHeight: 38, color: '$BlackS' },
  attributes: {
    maxWidth: '100%',
    alignSelf: 'flex-start',
    marginTop: 10,
    paddingHorizontal: 12,
    borderRadius: 6,
    backgroundColor: '$PageBg',
  },
  choice: { fontSize: 22, lineHeight: 36, color: '$BlackM' },
  foot: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    rowGap: 10,
    marginTop: 'auto',
    paddingTop: 14,
  },
  price: { fontSize: 24, color: '$Red' },
  dollars: { fontSize: 34, fontWeight: '$Medium' },
});
