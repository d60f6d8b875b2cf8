import { type CoinOrder, coinsFor, EMPTY_ORDER, toPurchase, withAmount, withTier } from './coinOrder';

const tier = { ID: 3, Amount: 6800, HoneyAmount: 68000 };
const type =
  (...texts: string[]) =>
  (order: CoinOrder) =>
    texts.reduce(withAmount, order);
const choose = () => withTier(tier);

test.each<[string, ((order: CoinOrder) => CoinOrder)[], ReturnType<typeof toPurchase>]>([
  ['nothing', [], undefined],
  ['a tier', [choose], { HoneyRechargeConfigID: 3 }],
  ['a tier, then 5', [choose, type('5')], { HoneyPrice: 500 }],
  ['5, then a tier', [type('5'), choose], { HoneyRechargeConfigID: 3 }],
  ['a tier, then 0', [choose, type('0', '0.', '0.0')], { HoneyRechargeConfigID: 3 }],
  ['a tier, then 5 and its deletion', [choose, type('5', '')], undefined],
  ['an amount of zero', [type('0.00')], undefined],
  ['an amount with cents', [type('19.99')], { HoneyPrice: 1999 }],
  ['half a cent', [type('0.005')], { HoneyPrice: 0.5 }],
  ['no number', [type('12,5')], undefined],
])('the purchase after choosing %s', (_, steps, purchase) => {
  expect(toPurchase(steps.reduce((order, step) => step(order), EMPTY_ORDER))).toEqual(purchase);
});

test.each([
  ['', 0],
  ['5', 50],
  ['8.2', 82],
  ['0.29', 2.9],
  ['?', 0],
])('"%s" buys %d coins', (amount, coins) => expect(coinsFor(amount)).toBe(coins));
