import type { ShopConfig } from '#/net/contract/shop';
import { calACon } from './giftPrice';

const mockState = { userReducer: { sysconfigs: '' as ShopConfig | '' } };
jest.mock('#/store/store', () => ({ store: { getState: () => mockState } }));

test.each([
  ['', 500],
  [{}, 500],
  [{ liveGift: { aCon: 30 } }, 150],
])('with the settings %j a gift for 500 counts as %i', (sysconfigs, expected) => {
  mockState.userReducer.sysconfigs = sysconfigs as ShopConfig | '';
  expect(calACon(500)).toBe(expected);
});

test('a missing price stays missing', () => expect(calACon(undefined)).toBeUndefined());
