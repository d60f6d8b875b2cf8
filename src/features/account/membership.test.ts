import { isShopOwner } from '#/utils/figures/shopLevel';
import { isValidVip } from './membership';

const mockState = {
  omuReducer: { userInfo: {} },
};
jest.mock('#/store/store', () => ({ store: { getState: () => mockState } }));

test('a membership ends with its date, a level counts from its step', () => {
  const isVip = (Level: number | string, end?: number) => {
    mockState.omuReducer.userInfo = { Level, VipExpire: end && new Date(Date.now() + end).toISOString() };
    return isValidVip();
  };
  expect([isVip(2, 9000), isVip('2'), isVip(2, -1000), isVip(1, 9000)]).toEqual([true, true, false, false]);

  expect([11, 20, 21, 32].map(isShopOwner)).toEqual([false, false, true, true]);
});
