import { coinsFor, EMPTY_ORDER, toPurchase, withAmount, withTier } from './coinOrder';

const tier = { ID: 3, Amount: 6800, HoneyAmount: 68000 };

/** Each step selects a tier or types an amount. */
test.each<[string, (typeof tier | string)[], ReturnType<typeof toPurchase>]>([
  ['nothing', [], undefined],
  ['a tier', [tier], { HoneyRechargeConfigID: 3 }],
  ['a tier, then 5', [tier, '5'], { HoneyPrice: 500 }],
  ['5, then a tier', ['5', tier], { HoneyRechargeConfigID: 3 }],
  ['a tier, then 0', [tier, '0', '0.', '0.0'], { HoneyRechargeConfigID: 3 }],
  ['a tier, then 5 and its deletion', [tier, '5', ''], undefined],
  ['an amount of zero', ['0.00'], undefined],
  ['an amount with cents', ['19.99'], { HoneyPrice: 1999 }],
  ['an amount with half a cent, which is not rounded', ['0.005'], { HoneyPrice: 0.5 }],
  ['no number', ['12,5'], undefined],
])('the purchase after choosing %s', (_, steps, purchase) => {
  let order = EMPTY_ORDER;
  for (const step of steps) order = typeof step === 'string' ? withAmount(order, step) : withTier(step);
  expect(toPurchase(order)).toEqual(purchase);
});

test.each([
  ['', 0],
  ['5', 50],
  ['8.2', 82],
  ['0.29', 2.9],
  ['?', 0],
])('"%s" buys %d coins', (amount, coins) => expect(coinsFor(amount)).toBe(coins));
