import { buildConfig } from '#/config/buildConfig';
import { shareToApp } from '#/platform/vendors/appShare';
import { wechat } from '#/platform/vendors/wechat';
import { notices } from '#/utils/notices';
import { handleShare, shareMiniProgram } from './share';
import { getDLUrl, getItemSharePath, getProductShareSelf } from './sharePaths';

jest.mock('#/store/store', () => ({
  store: { getState: () => ({ userReducer: { userData: { inviteCode: 'A&1' } } }) },
}));
jest.mock('#/platform/device/device', () => ({ getUniqueId: async () => 'phone' }));
jest.mock('#/platform/vendors/appShare', () => ({ shareToApp: jest.fn() }));
jest.mock('#/platform/vendors/wechat', () => ({
  wechat: {
    registerApp: jest.fn(),
    isInstalled: jest.fn(),
    share: jest.fn(async () => ({ errCode: 0 })),
  },
}));

const page = { title: 'T', description: 'D', webpageUrl: 'https://a.b/c', thumbImageUrl: 'P' };

async function share(request: Partial<Parameters<typeof handleShare>[0]>) {
  handleShare({ select: 'session', ...page, ...request });
  await jest.advanceTimersByTimeAsync(100);
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.clearAllMocks();
});

test('a shared address ends with the mark of the device', async () => {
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

test('WeChat hears of a share only after its SDK has registered', async () => {
  handleShare({ select: 'session', ...page });
  await jest.advanceTimersByTimeAsync(99);
  expect(wechat.registerApp).toHaveBeenCalledWith(buildConfig.WX_APPID, buildConfig.WX_UNIVERSAL_LINK);
  expect(wechat.share).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  expect(wechat.share).toHaveBeenCalledTimes(1);
});

test('a mini program needs WeChat', async () => {
  const warn = jest.spyOn(notices, 'showWarn');
  jest.mocked(wechat.isInstalled).mockResolvedValue(false);
  await shareMiniProgram(page);
  expect(warn).toHaveBeenCalledWith('請先安裝微信客戶端');
  expect(wechat.share).not.toHaveBeenCalled();
});

test('launch paths carry the invite code, products their price', () => {
  expect(getItemSharePath(12)).toBe('/pages/launch/index?pg=pds&id=12&_i=A%261');
  expect(getItemSharePath(12, 3)).toBe('/pages/launch/index?pg=pds&id=12&_i=A%261&gatherId=3');

  expect(getProductShareSelf({ id: 1, name: '茶', price: 1250 })).toEqual({
    userName: buildConfig.WX_NAMEID,
    webpageUrl: getDLUrl(),
    title: '仅需12.5元，即可购买茶',
    path: getItemSharePath(1),
    thumbImageUrl: '',
  });
});
