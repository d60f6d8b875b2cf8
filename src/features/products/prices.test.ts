import type { ListedProduct, ProductAward } from '#/net/contract/mall';
import { offerOf } from './offer';
import { calcDeduction, calcMoney, calcPollen, earningsText } from './rewards';
import { followersText, salesOf } from './sales';

const TABLE = {
  11: { returnMoney: 100, returnPollen: 8 },
  22: { returnMoney: 2299.9, returnPollen: 22.9 },
  31: { returnMoney: 3100 },
  32: { returnMoney: 3200 },
};
const allRewards = (value: number) => ({ returnDeduction: value, returnPollen: value, returnMoney: value });

test.each<[string, ProductAward | undefined, number | undefined, [deduction: number, pollen: string, money: string]]>([
  ['whole cents', [allRewards(1999), TABLE], undefined, [19.99, '1999', '19.99']],
  ['parts of a cent are dropped', [allRewards(1995.9), TABLE], undefined, [19.95, '1995', '19.95']],
  ['where floating point would lose a cent', [allRewards(29), TABLE], undefined, [0.29, '29', '0.29']],
  ['below zero it still rounds down', [allRewards(-0.5), TABLE], undefined, [-0.01, '-1', '-0.01']],
  ['no award', undefined, undefined, [0, '0', '0.00']],
  ['an empty award', [], 22, [0, '0', '0.00']],
  ['no level table', [allRewards(350), {}], undefined, [3.5, '0', '0.00']],
  ['no base value, whatever the level gives', [{}, TABLE], 22, [0, '0', '0.00']],
  ['a base value that is no number', [allRewards('many' as never), TABLE], 22, [0, '0', '0.00']],
  ['a base value of zero, but not for the level', [allRewards(0), TABLE], 11, [0, '8', '1.00']],
  ['level 21 reads row 22', [allRewards(5), TABLE], 21, [0.05, '22', '22.99']],
  ['a level without a row', [allRewards(5), TABLE], 23, [0.05, '0', '0.00']],
  ['a row without coins', [allRewards(5), TABLE], 31, [0.05, '0', '31.00']],
])('rewards: %s', (_, award, level, expected) => {
  expect([calcDeduction(award), calcPollen(award, level), calcMoney(award, level)]).toEqual(expected);
});

test.each([
  [11, undefined],
  [21, '店长推广预估可赚HK$22.99'],
  [23, undefined],
  [31, '金牌店长推广预估可赚HK$31.00'],
  [32, '合伙人推广预估可赚HK$32.00'],
])('the earnings of level %i', (level, text) => {
  expect(earningsText([allRewards(5), TABLE], level)).toBe(text);
});

test.each([
  ['more than half is sold', 30, 10, { limit: 40, rate: 0.75, percent: 75 }],
  ['up to one half, 50 points are added', 20, 80, { rate: 0.7, percent: 70 }],
  ['floating point would give 57.00000000000001', 7, 93, { percent: 57 }],
  ['66.66 % is rounded down', 6666, 3334, { percent: 66 }],
  ['99.96 % counts as all', 9996, 4, { percent: 100 }],
  ['all is sold', 40, 0, { limit: 40, percent: 100 }],
  ['nothing is sold', 0, 40, { rate: 0.5, percent: 50 }],
  ['no figures', undefined, undefined, { limit: 0, percent: 50 }],
])('sales: %s', (_, showNumSales, allStock, expected) => {
  expect(salesOf({ showNumSales, allStock })).toMatchObject(expected);
});

test.each<[string, object, [id: number, price: number, coupon: number, marketPrice: number]]>([
  ['a product of our own', { id: 1, price: 1990, extraPrice: '{"bazaar":2990}' }, [1, 1990, 0, 2990]],
  ['one without valid prices', { id: 1, extraPrice: 'none' }, [1, 0, 0, 0]],
  ["the outside shop's, with a coupon", { itemId: 7, itemPrice: 2500, couponMoney: 500 }, [7, 2000, 500, 0]],
  ["the outside shop's, whose `id` is 0", { id: 0, itemId: 7, itemPrice: 2500 }, [7, 2500, 0, 0]],
  ["the outside shop's, with a coupon but no price", { itemId: 7, couponMoney: 500 }, [7, 0, 500, 0]],
])('the offer of %s', (_, product, expected) => {
  const { id, price, coupon, marketPrice } = offerOf(product as ListedProduct);
  expect([id, price, coupon, marketPrice]).toEqual(expected);
});

test('followers are counted in ten thousands from a thousand on', () => {
  expect([999, 1000, 11500, 12345].map(followersText)).toEqual(['999', '0.1萬', '1.2萬', '1.2萬']);
});
