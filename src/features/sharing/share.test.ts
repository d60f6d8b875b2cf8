import { buildConfig } from '#/config/buildConfig';
import { WXLogin } from '#/features/wechat';
import { shareToApp } from '#/platform/vendors/appShare';
import { wechat } from '#/platform/vendors/wechat';
import { notices } from '#/utils/notices';
import { handleShare, onWeChatShareImage, shareMiniProgram, WXShare } from './share';
import * as paths from './sharePaths';

jest.mock('#/store/store', () => ({
  store: { getState: () => ({ userReducer: { userData: { inviteCode: 'A&1' } } }) },
}));
jest.mock('#/platform/device/device', () => ({ getUniqueId: async () => 'phone' }));
jest.mock('#/platform/vendors/appShare', () => ({ shareToApp: jest.fn() }));
jest.mock('#/platform/vendors/wechat', () => ({
  wechat: {
    registerApp: jest.fn(),
    isInstalled: jest.fn(),
    signIn: jest.fn(async () => ({ errCode: 0, code: 'C' })),
    share: jest.fn(async () => ({ errCode: 0 })),
    shareImage: jest.fn(async () => ({ errCode: 0 })),
  },
}));

jest.useFakeTimers();

/** Milliseconds between registering WeChat's SDK and the first request to it. */
const REGISTRATION_TIME = 100;
const page = { title: 'T', description: 'D', webpageUrl: 'https://a.b/c', thumbImageUrl: 'P' };

async function share(request: Partial<Parameters<typeof handleShare>[0]>) {
  handleShare({ select: 'session', ...page, ...request });
  await jest.advanceTimersByTimeAsync(REGISTRATION_TIME);
}

beforeEach(() => {
  jest.clearAllMocks();
  jest.mocked(wechat.isInstalled).mockResolvedValue(true);
});

test('a shared address ends with the ID of the device, even after a fragment', async () => {
  await share({});
  await share({ select: 'timeline', webpageUrl: 'https://a.b/?x=1' });
  await share({ select: 'whatsapp', webpageUrl: 'https://a.b/#end' });
  await share({ select: 'copylink' });
  expect(jest.mocked(wechat.share).mock.calls.map(([card]) => [card.webpageUrl, card.scene])).toEqual([
    ['https://a.b/c?dv=phone', 0],
    ['https://a.b/?x=1&dv=phone', 1],
  ]);
  expect(jest.mocked(shareToApp).mock.calls).toEqual([
    [{ app: 'whatsapp', title: 'T', message: 'D', url: 'https://a.b/#end?dv=phone' }],
  ]);
});

test('a page is shared only after the SDK of WeChat has had time to register', async () => {
  handleShare({ select: 'session', ...page });
  await jest.advanceTimersByTimeAsync(REGISTRATION_TIME - 1);
  expect(wechat.registerApp).toHaveBeenCalledWith(buildConfig.WX_APPID, buildConfig.WX_UNIVERSAL_LINK);
  expect(wechat.share).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  expect(wechat.share).toHaveBeenCalledTimes(1);
});

test('the user is told of a failed share', async () => {
  const fail = jest.spyOn(notices, 'showError');
  jest.mocked(shareToApp).mockRejectedValueOnce(new Error('no app'));
  await share({ select: 'whatsapp' });
  expect(fail).toHaveBeenCalledWith('分享失敗，請稍後再試');
});

test('the user is told to install WeChat if it is missing', async () => {
  const warn = jest.spyOn(notices, 'showWarn');
  jest.mocked(wechat.isInstalled).mockResolvedValue(false);
  await share({});
  await shareMiniProgram(page);
  await WXShare(page);
  await WXLogin(jest.fn(), undefined, notices.showWarn);
  expect(warn.mock.calls.flat()).toEqual([
    '請先安裝微信客戶端',
    '請先安裝微信客戶端',
    '請先安裝微信客戶端再進行分享',
    '請先安裝微信客戶端再進行登錄',
  ]);
  expect(wechat.share).not.toHaveBeenCalled();
  expect(wechat.signIn).not.toHaveBeenCalled();
});

test.each<[string, (tell: (outcome: unknown) => void) => void, unknown]>([
  ['a sign-in', (tell) => WXLogin(tell, undefined, tell), { errCode: 0, code: 'C' }],
  ['a link', (tell) => WXShare(page, 'timeline', () => tell('sent')), 'sent'],
  ['a picture', (tell) => onWeChatShareImage({ imageUrl: 'P' }).then(tell), { errCode: 0 }],
])('%s that has succeeded is reported to its caller', async (_, send, expected) => {
  const tell = jest.fn();
  send(tell);
  await jest.advanceTimersByTimeAsync(REGISTRATION_TIME);
  expect(tell.mock.calls).toEqual([[expected]]);
});

test('a refusal by WeChat is not reported as a success', async () => {
  const refusal = { errCode: -2 };
  jest.mocked(wechat.signIn).mockResolvedValueOnce(refusal);
  jest.mocked(wechat.share).mockResolvedValueOnce(refusal);
  jest.mocked(wechat.shareImage).mockResolvedValueOnce(refusal);
  const done = jest.fn();
  const fail = jest.fn();
  void WXLogin(done, undefined, done);
  void WXShare(page, 'timeline', done);
  onWeChatShareImage({ imageUrl: 'P' }).then(done, fail);
  await jest.advanceTimersByTimeAsync(REGISTRATION_TIME);
  expect(wechat.share).toHaveBeenCalledWith({ ...page, scene: 1 });
  expect(fail.mock.calls).toEqual([[{ error: refusal, message: '分享失敗' }]]);
  expect(done).not.toHaveBeenCalled();
});

test.each([
  [paths.getCommonSharePath(), '_i=A%261'],
  [paths.getItemSharePath(12), 'pg=pds&id=12&_i=A%261'],
  [paths.getItemSharePath(12, 3), 'pg=pds&id=12&_i=A%261&gatherId=3'],
  [paths.getItemSharePathJD(12), 'pg=productDetailJd&itemId=12&_i=A%261'],
  [paths.getItemSharePathBijia(12), 'pg=productDetailBijia&itemId=12&_i=A%261'],
  [paths.getWebviewSharePath('https://a.b/?c=1&d'), 'pg=webview&_i=A%261&src=https://a.b/?c=1&d'],
  [paths.getLiveNoticeInfoSharePath(7), 'pg=liveN&_i=A%261&id=7'],
  [paths.getLivePlayerSharePath(7), 'pg=liveP&_i=A%261&id=7'],
  [paths.getLiveRecordSharePath(7), 'pg=liveR&_i=A%261&id=7'],
  [paths.getLiveAnchorInfoSharePath(7), 'pg=liveAnchorInfo&_i=A%261&uid=7'],
])('the mini program starts with %s', (path, query) => expect(path).toBe(`/pages/launch/index?${query}`));

test('a shared product tells its price, if it has one', () => {
  expect(paths.getProductShareSelf({ id: 1, name: '茶', price: 1250 })).toEqual({
    userName: buildConfig.WX_NAMEID,
    webpageUrl: paths.getDLUrl(),
    title: '仅需12.5元，即可购买茶',
    path: paths.getItemSharePath(1),
    thumbImageUrl: '',
  });
  expect(paths.getProductShareJd({ itemId: 'x', itemTitle: '茶', itemPrice: '0' })).toMatchObject({
    title: '茶',
    path: paths.getItemSharePathJD('x'),
    description: '',
  });
});
