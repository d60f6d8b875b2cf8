import type { Receiver } from '#/net/contract/orders';
import { amountsOf, canDeliver, giftOf } from './purchase';

const PER_ORDER = 1;
const PER_PIECE = 2;

const purchase = {
  sku: { price: 2500, freight: 500, freightType: PER_PIECE },
  quantity: 2,
  balance: 30000,
  deductionScale: 0.2,
  gather: { id: 1, deductionDivisor: 1 },
  isDeducting: false,
};

/** What `purchase` costs. A fifth of the price of the goods can be paid with red packets. */
const amounts = { goods: 5000, delivery: 1000, deductible: 1000, balanceLeft: 29000, deduction: 0, total: 6000 };

test.each<[string, changes: object, differences: Partial<typeof amounts>]>([
  ['freight for each piece', {}, {}],
  ['less the red packet', { isDeducting: true }, { deduction: 1000, total: 5000 }],
  ['a balance below the limit', { balance: 600 }, { deductible: 600, balanceLeft: 0 }],
  ['no balance', { balance: 0 }, { deductible: 0, balanceLeft: 0 }],
  ['freight for the order', { sku: { ...purchase.sku, freightType: PER_ORDER } }, { delivery: 500, total: 5500 }],
  [
    'figures that come as texts',
    { balance: '30000', sku: { price: '2500', freight: '500', freightType: String(PER_ORDER) } },
    { delivery: 500, total: 5500 },
  ],
  [
    'fractions of a cent',
    { quantity: 3, sku: { price: 1999 }, isDeducting: true },
    { goods: 5997, delivery: 0, deductible: 1199.4, balanceLeft: 28800.6, deduction: 1199.4, total: 4797.6 },
  ],
  [
    'a share for which binary fractions fail',
    { quantity: 1, sku: { price: 70 }, deductionScale: 0.7 },
    { goods: 70, delivery: 0, deductible: 49, balanceLeft: 29951, total: 70 },
  ],
  ['a doubled limit', { gather: { id: 1, deductionDivisor: 2 } }, { deductible: 2000, balanceLeft: 28000 }],
  ['a limit above the price', { gather: { id: 1, deductionDivisor: 8 } }, { deductible: 5000, balanceLeft: 25000 }],
  ['a gather without a factor', { gather: { id: 1 } }, { deductible: 0, balanceLeft: 30000 }],
  ['no configuration', { deductionScale: undefined }, { deductible: 0, balanceLeft: 30000 }],
  ['no gather', { gather: undefined }, { deductible: 0, balanceLeft: 30000 }],
])('what an order costs: %s', (_, changes, differences) => {
  expect(amountsOf({ ...purchase, ...changes })).toEqual({ ...amounts, ...differences });
});

test.each([
  [undefined, 3, '0'],
  [[], 3, '0.00'],
  [[{ returnDeduction: 150 }], 3, '4.50'],
  [[{ returnDeduction: 199 }], 7, '13.93'],
] as const)('the gift of the award %j for %i pieces', (award, quantity, text) => {
  expect(giftOf({ award: award && [...award] }, quantity)).toBe(text);
});

test.each([
  ['81,82', 810102, true],
  ['81,82', 440203, false],
  // Entries are compared as they are written, blanks included.
  ['44, 81', 810102, false],
  ['', 810102, false],
  [undefined, 810102, false],
  ['81', undefined, false],
])('whether a product for the regions "%s" is delivered to region %s: %s', (receiptRegion, regionId, expected) => {
  expect(canDeliver(receiptRegion, regionId ? ({ regionId } as Receiver) : undefined)).toBe(expected);
});
