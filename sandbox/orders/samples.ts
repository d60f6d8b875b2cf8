import type { Receiver } from '#/net/contract/orders';
import { DAY, HOUR, MINUTE } from '../durations';
import { awardOf, FREE_FREIGHT_FROM, FREIGHT } from '../mall/products';
import type { User, World } from '../world';
import { toLine } from './lines';
import { JOURNEY_LENGTH } from './parcels';
import { KINDS, type Line, SHOPS, type StoredOrder } from './records';
import { STATUS } from './status';

interface Sample extends Partial<Pick<StoredOrder, 'type' | 'kind' | 'receiverId' | 'deduction' | 'payKind' | 'note'>> {
  status: number;
  /** The order's age in ms. */
  age: number;
  lines: Line[];
  /** The number of completed tracking steps. */
  steps?: number;
}

const outsideLine = (url: string, thing: string, name: string, price: number): Line => ({
  itemId: 0,
  name,
  attrText: '',
  num: 1,
  price,
  image: `${url}/pictures/product/${thing}.webp`,
});

const topUp = (dollars: number, phone: string): Line => ({
  itemId: 0,
  name: `話費充值 ${dollars} 元`,
  attrText: '',
  image: '',
  num: 1,
  price: dollars * 100,
  extra: JSON.stringify({ phone }),
});

const RECEIVERS: Receiver[] = [
  {
    id: 1,
    name: '林曉彤',
    phonenum: '61234567',
    address: '銅鑼灣道 88 號 12 樓 B 室',
    regionId: 810102,
    isDefault: 1,
  },
  { id: 2, name: '林先生', phonenum: '67654321', address: '沙田正街 3 號', regionId: 810307, isDefault: 0 },
  {
    id: 3,
    name: '林曉彤',
    phonenum: '13812345678',
    address: '科苑南路 2666 號 18 樓前台',
    regionId: 440203,
    isDefault: 0,
  },
];

/** Sample orders in every status. */
function samplesOf({ products, url }: World): Sample[] {
  const line = (product: number, sku = 0, num = 1) => toLine(products[product]!.Skus[sku]!, num);
  const { unpaid, paid, shipped, done, cancelled, declined, timedOut } = STATUS;
  return [
    { status: unpaid, age: 2 * MINUTE, lines: [line(2, 1)], deduction: 3000 },
    { status: unpaid, age: 4 * MINUTE, lines: [line(12, 0, 2)], receiverId: 0 },
    { status: paid, age: 5 * HOUR, lines: [line(9, 1), line(18, 0, 2)], note: '送禮用，請幫忙包裝，謝謝！' },
    { status: shipped, age: 2 * DAY, lines: [line(1)], steps: 5, payKind: 4 },
    { status: shipped, age: 9 * HOUR, lines: [line(19, 0, 3)], steps: 0 },
    {
      status: shipped,
      age: 3 * DAY,
      lines: [outsideLine(url, 'umbrella-7021', '自動摺疊晴雨傘 三人加大款', 5900)],
      type: SHOPS.taobao,
    },
    { status: done, age: 6 * DAY, lines: [line(4, 1)], steps: JOURNEY_LENGTH },
    { status: done, age: 8 * DAY, lines: [topUp(100, '61234567')], kind: KINDS.topUp },
    { status: cancelled, age: 11 * DAY, lines: [line(20)] },
    {
      status: done,
      age: 15 * DAY,
      lines: [outsideLine(url, 'keyboard-7022', '87 鍵有線機械鍵盤 遊戲辦公兩用', 29900)],
      type: SHOPS.jd,
    },
    { status: timedOut, age: 19 * DAY, lines: [line(31)] },
    { status: done, age: 26 * DAY, lines: [line(24), line(38), line(43)], steps: JOURNEY_LENGTH, payKind: 21 },
    { status: declined, age: 40 * DAY, lines: [line(37)] },
  ];
}

const FIRST_ID = 880100;

// The times from the order to the shipment, from there to the first tracking step, and between two steps.
const TIME_TO_SEND = 6 * HOUR;
const TIME_TO_COLLECT = 2 * HOUR;
const STEP_TIME = 9 * HOUR;

/** Fills a user's addresses, cart and orders. */
export function fillOrders(world: World, user: User) {
  const now = world.now();
  const timeText = (time: number) => new Date(time).toISOString();
  user.receivers = structuredClone(RECEIVERS);
  const [receiver] = user.receivers;
  const skuOf = (product: number) => world.products[product]!.Skus[0]!.id;
  user.cart = { [skuOf(0)]: 1, [skuOf(4)]: 2, [skuOf(12)]: 1 };

  user.orders = samplesOf(world).map((sample, index): StoredOrder => {
    const { status, age, lines, steps, deduction = 0, payKind = 1, note = '' } = sample;
    const { type = SHOPS.own, kind = KINDS.goods, receiverId = receiver?.id } = sample;
    const id = FIRST_ID - index;
    const placed = now - age;
    const isOwnGoods = type === SHOPS.own && kind === KINDS.goods;
    const isPaid = status >= STATUS.paid && status <= STATUS.done;
    const moneyItems = lines.reduce((sum, { price, num }) => sum + price * num, 0);
    const moneyDelivery = isOwnGoods && moneyItems < FREE_FREIGHT_FROM ? FREIGHT : 0;

    const deliveryAt = placed + TIME_TO_SEND;
    if (steps !== undefined)
      user.parcels[id] = Array.from({ length: steps }, (_, step) => deliveryAt + TIME_TO_COLLECT + step * STEP_TIME);
    return {
      id,
      type,
      kind,
      status,
      receiverId,
      Receiver: receiverId ? receiver : undefined,
      Skus: lines,
      note,
      createdAt: timeText(placed),
      ...(isPaid && { payAt: timeText(placed + MINUTE), payKind }),
      ...(steps !== undefined && { deliveryId: id, deliveryAt: timeText(deliveryAt) }),
      moneyItems,
      moneyDelivery,
      deduction,
      moneyTotal: moneyItems + moneyDelivery - deduction,
      extra: JSON.stringify({
        totalDeduction: deduction,
        returnTotalDeduction: isOwnGoods ? awardOf(moneyItems)[0]?.returnDeduction : 0,
        ...(type !== SHOPS.own && { orderId: `${type}0${placed}` }),
      }),
    };
  });
}
