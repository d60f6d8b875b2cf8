import { isShopOwner } from '#/utils/figures/shopLevel';
import { isValidVip } from './membership';

const mockState = { omuReducer: { userInfo: {} } };
jest.mock('#/store/store', () => ({ store: { getState: () => mockState } }));

test('a VIP membership ends on its date, if it has one', () => {
  const isVip = (Level: number | string, timeLeft?: number) => {
    mockState.omuReducer.userInfo = { Level, VipExpire: timeLeft && new Date(Date.now() + timeLeft).toISOString() };
    return isValidVip();
  };
  expect([isVip(2, 9000), isVip('2'), isVip(2, -1000), isVip(1, 9000)]).toEqual([true, true, false, false]);
});

test('owners of a shop have at least level 21', () => {
  expect([11, 20, 21, 32].map(isShopOwner)).toEqual([false, false, true, true]);
});
