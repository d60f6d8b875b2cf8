import { isValidVip } from './membership';

const mockState = { omuReducer: { userInfo: {} } };
jest.mock('#/store/store', () => ({ store: { getState: () => mockState } }));

const timeIn = (milliseconds: number) => new Date(Date.now() + milliseconds).toISOString();

test.each([
  ['a member until the date', { Level: 2, VipExpire: timeIn(60_000) }, true],
  ['a member without a date', { Level: '2' }, true],
  ['a former member', { Level: 2, VipExpire: timeIn(-1000) }, false],
  ['an ordinary user', { Level: 1, VipExpire: timeIn(60_000) }, false],
])('whether %s is a VIP', (_, userInfo, isVip) => {
  mockState.omuReducer.userInfo = userInfo;
  expect(isValidVip()).toBe(isVip);
});
