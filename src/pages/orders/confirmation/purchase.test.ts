import type { Receiver } from '#/net/contract/orders';
import { amountsOf, canDeliver, giftOf } from './purchase';

const purchase = {
  sku: { price: 2500, freight: 500, freightType: 2 },
  quantity: 2,
  balance: 30000,
  deductionScale: 0.2,
  gather: { id: 1, deductionDivisor: 1 },
  isDeducting: false,
};

test.each([
  ['freight for each piece', {}, [5000, 1000, 1000, 29000, 6000]],
  ['less the red packet', { isDeducting: true }, [5000, 1000, 1000, 29000, 5000]],
  ['a balance below the limit', { balance: 600, isDeducting: true }, [5000, 1000, 600, 0, 5400]],
  ['no balance', { balance: 0 }, [5000, 1000, 0, 0, 6000]],
  [
    'a freight for the order',
    { quantity: 3, sku: { price: 1999, freight: 1000, freightType: 1 } },
    [5997, 1000, 1199.4, 28800.6, 6997],
  ],
  [
    'figures that come as texts',
    { quantity: 1, balance: '30000', sku: { price: '2500', freight: '1000', freightType: '1' } } as object,
    [2500, 1000, 500, 29500, 3500],
  ],
  ['fractions of a cent', { quantity: 3, sku: { price: 1999 }, isDeducting: true }, [5997, 0, 1199.4, 28800.6, 4797.6]],
  [
    'a share for which binary fractions fail',
    { quantity: 1, sku: { price: 70 }, deductionScale: 0.7 },
    [70, 0, 49, 29951, 70],
  ],
  ['a gather that doubles the limit', { gather: { id: 1, deductionDivisor: 2 } }, [5000, 1000, 2000, 28000, 6000]],
  [
    'a limit above the price',
    { gather: { id: 1, deductionDivisor: 8 }, isDeducting: true },
    [5000, 1000, 5000, 25000, 1000],
  ],
  ['a gather without a factor', { gather: { id: 1 } }, [5000, 1000, 0, 30000, 6000]],
  ['no configuration', { deductionScale: undefined }, [5000, 1000, 0, 30000, 6000]],
  ['no gather', { gather: undefined }, [5000, 1000, 0, 30000, 6000]],
])('what an order costs: %s', (_, changes, [goods, delivery, deductible, balanceLeft, total]) => {
  const deduction = 'isDeducting' in changes ? deductible : 0;
  const expected = { goods, delivery, deductible, balanceLeft, deduction, total };
  expect(amountsOf({ ...purchase, ...changes })).toEqual(expected);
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
  ['44, 81', 810102, false],
  ['', 810102, false],
  [undefined, 810102, false],
  ['81', undefined, false],
])('a product sent to "%s" can go to region %s: %s', (receiptRegion, regionId, expected) => {
  expect(canDeliver(receiptRegion, regionId ? ({ regionId } as Receiver) : undefined)).toBe(expected);
});
