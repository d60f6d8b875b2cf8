import { Text, View } from 'react-native';
import { Button, type ButtonProps, CardLink, CardWords, Icon, Image, PressCard, TextLabel } from '#/components';
import { labelZmb, ProfitLabel } from '#/features/products';
import { useStackNavigation } from '#/navigation';
import type { SelfOrder } from '#/net/contract/orders';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { calcPrice } from '#/utils/figures/money';
import { useClockText } from '#/utils/hooks/useClockText';
import { formatDate } from '#/utils/time/dates';
import { askToChange, payOrder } from '../order/actions';
import { timeToPayText } from '../order/deadlines';
import { orderIcons } from '../order/icons';
import { extraOf, linesOf, pictureOf } from '../order/record';
import { CARD_LABELS, descTextPloy, stateOf } from '../order/states';
import { outsideShops } from './outsideShops';

/** The bottom row of an order's card: the time left to pay, a button, or why the order was closed. */
function OrderControls({ order }: { order: SelfOrder }) {
  const { id, type, status } = order;
  const closedReason = descTextPloy(status);
  if (outsideShops[type]) return null;
  switch (stateOf(status)) {
    case 'unpaid':
      return (
        <View style={styles.row}>
          <Icon name={orderIcons.clock} size={scalePx(28)} color={themeMap.$BlackL} />
          <CardWords style={styles.wide}>
            <Text style={styles.text}>
              支付剩余
              <TimeToPay order={order} />
            </Text>
          </CardWords>
          <ControlButton title="去支付" onPress={() => payOrder(id)} />
        </View>
      );
    case 'shipped':
      return (
        <View style={styles.row}>
          <ControlButton title="確認收貨" onPress={() => askToChange('confirm', id, { progress: '正在簽收訂單' })} />
        </View>
      );
    case 'closed':
      return closedReason ? (
        <CardWords style={styles.reason}>
          <Text style={styles.text}>{closedReason}</Text>
        </CardWords>
      ) : null;
    default:
      return null;
  }
}

const TimeToPay = ({ order }: { order: SelfOrder }) => (
  <Text style={styles.time}>{useClockText(timeToPayText, order)}</Text>
);

const ControlButton = (props: Pick<ButtonProps, 'title' | 'onPress'>) => (
  <Button isGradient {...props} style={styles.button} textStyle={styles.label} />
);

export function OrderCard({ item, onRefresh }: { item: SelfOrder; onRefresh: () => void }) {
  const state = stateOf(item.status);
  const label = state && CARD_LABELS[state];
  const navigation = useStackNavigation();
  const open = () => navigation.push('selfProductOrderDetail', { id: item.id, refreshCallback: onRefresh });
  return (
    <PressCard bounce={false} style={styles.card} onPress={outsideShops[item.type]?.openShop ?? open}>
      <View style={styles.head}>
        <CardLink style={styles.wide}>
          <Text numberOfLines={1} style={styles.number}>
            訂單號:{extraOf(item).orderId || item.id}
          </Text>
        </CardLink>
        {label && (
          <CardWords>
            <Text style={[styles.state, { color: label.color }]}>{label.text}</Text>
          </CardWords>
        )}
      </View>
      <View style={styles.product}>
        <Image src={pictureOf(item)} keepsBackground style={styles.picture} />
        <OrderWords order={item} />
      </View>
      {state !== 'unpaid' && state !== 'closed' && <Rewards order={item} />}
      <OrderControls order={item} />
    </PressCard>
  );
}

function OrderWords({ order }: { order: SelfOrder }) {
  const [line] = linesOf(order);
  const deduction = Number(extraOf(order).totalDeduction) || 0;
  return (
    <CardWords style={styles.words}>
      <TextLabel
        label={outsideShops[order.type]?.label ?? labelZmb}
        content={line?.name}
        numberOfLines={2}
        style={styles.name}
      />
      <View style={styles.amounts}>
        <Text style={styles.amount}>
          訂單金額：HK$<Text style={styles.figure}>{calcPrice(order.moneyTotal)}</Text>
        </Text>
        <Text style={styles.note}>數量：{line?.num}</Text>
      </View>
      <Text style={styles.note}>下單時間：{formatDate(order.createdAt, 'YYYY.MM.DD HH:mm:ss')}</Text>
      {deduction !== 0 && <Text style={styles.note}>已使用現金紅包：HK${calcPrice(deduction)}</Text>}
    </CardWords>
  );
}

/** The red packets and reward coins that the buyer receives for the order. */
function Rewards({ order }: { order: SelfOrder }) {
  const { returnTotalDeduction, returnMyPollen } = extraOf(order);
  return (
    <View style={styles.rewards}>
      <ProfitLabel type="deduction" value={calcPrice(returnTotalDeduction)} style={styles.reward} />
      <ProfitLabel type="pollen" value={returnMyPollen} style={styles.reward} />
    </View>
  );
}

const styles = scaleStyle({
  card: { marginTop: 20, marginHorizontal: 20, padding: 24, borderRadius: 16, backgroundColor: '$White' },
  head: { flexDirection: 'row', alignItems: 'center', gap: 20, marginBottom: 20 },
  wide: { flex: 1 },
  number: { fontSize: 24, color: '$BlackL' },
  state: { fontSize: 26, fontWeight: '$Medium' },
  product: { flexDirection: 'row', gap: 20 },
  picture: { width: 180, height: 180, borderRadius: 12 },
  words: { flex: 1, gap: 8 },
  name: { lineHeight: 38, color: '$BlackS' },
  amounts: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 20 },
  amount: { flexGrow: 1, fontSize: 24, color: '$BlackS' },
  figure: { fontSize: 30, fontWeight: '$Medium' },
  note: { fontSize: 24, lineHeight: 32, color: '$BlackL' },
  rewards: { flexDirection: 'row', gap: 10 },
  reward: { marginTop: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, justifyContent: 'flex-end', marginTop: 20 },
  text: { fontSize: 24, color: '$BlackL' },
  reason: { marginTop: 20 },
  time: { color: '$Primary' },
  button: { minWidth: 160, height: 60, borderRadius: 30, paddingHorizontal: 20 },
  label: { fontSize: 26 },
});
