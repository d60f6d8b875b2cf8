// A release without the keys of WeChat and of broadcasting offers nothing that needs them.
import { closeScreens, comeToRest, endApp, labels, openScreen, press, startApp, texts } from './app';

jest.setTimeout(600_000);
jest.mock('#/platform/vendors/configured', () => ({ configured: {} }));

const OFFERS = /微信|朋友圈|(開始|繼續|創建)直播/;
// With the keys, each of these screens has such an offer.
const PAYMENTS = ['selfProductOrder', 'selfProductOrderCart', 'selfRecharge', 'purchaseHoney', 'vip'];
const BROADCASTS = ['liveCenter', 'liveRecordList', 'giftLive', 'liveNoticeInfoMe'];

beforeAll(startApp);
afterEach(closeScreens);
afterAll(endApp);

const offers = () => [...texts(), ...labels()].filter((text) => OFFERS.test(text));

test.each([...PAYMENTS, ...BROADCASTS])('%s', async (name) => {
  await openScreen(name);
  expect(offers()).toEqual([]);
});

test.each([
  ['userOrder', '去支付', '支付寶'],
  ['selfProductOrderDetail', '付款', '支付寶'],
  ['livePlayer', '分享', 'whatsapp'],
  ['VideoDetail', '分享', 'whatsapp'],
])('the sheet that %s opens with "%s"', async (name, button, otherOffer) => {
  await openScreen(name);
  press(button);
  while (!texts().includes(otherOffer)) await comeToRest();
  expect(offers()).toEqual([]);
});
