// A release without the keys of WeChat and of broadcasting offers nothing that needs them.
import { StackActions } from '@react-navigation/native';
import { navigationRef } from '#/navigation';
import { comeToRest, endApp, examples, labels, startApp, texts } from './app';

jest.setTimeout(600_000);
jest.mock('#/platform/vendors/configured', () => ({ configured: {} }));

const OFFERS = /微信|朋友圈|(開始|繼續|創建)直播/;
const SCREENS =
  `productDetailSelf productList bijiaSearchResult selfProductOrder selfProductOrderCart userOrder selfProductOrderDetail
  selfRecharge userAccount purchaseHoney vip liveGather liveMyShop liveAnchorUserinfo liveCenter liveRecordList giftLive livePlayer liveNoticeInfoMe
  HallDetailScreen VideoDetail`.split(/\s+/);

beforeAll(startApp);
afterEach(async () => {
  navigationRef.dispatch(StackActions.popToTop());
  await comeToRest();
});
afterAll(endApp);

const offers = () => [...texts(), ...labels()].filter((text) => OFFERS.test(text));

test('the tab of the mall', async () => {
  navigationRef.navigate('home', { screen: 'HomeShop' });
  await comeToRest();
  expect(offers()).toEqual([]);
});

test.each(SCREENS)('%s', async (name) => {
  navigationRef.dispatch(StackActions.push(name, examples[name]));
  await comeToRest();
  expect(navigationRef.getRootState()?.routes.at(-1)?.name).toBe(name);
  expect(offers()).toEqual([]);
});
