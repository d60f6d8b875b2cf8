import { calACon } from './giftPrice';

const mockState = {
  userReducer: { sysconfigs: '' as string | object },
};
jest.mock('#/store/store', () => ({ store: { getState: () => mockState } }));

test('a gift counts by the share of the shop configuration', () => {
  expect(calACon(500)).toBe(500);
  mockState.userReducer.sysconfigs = {};
  expect(calACon(500)).toBe(500);
  mockState.userReducer.sysconfigs = { liveGift: { aCon: 30 } };
  expect([calACon(500), calACon(0)]).toEqual([150, 0]);
});
