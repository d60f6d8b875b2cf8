import { frontRoute } from '#/navigation';
import { getADInfo } from '#/net/endpoints/system';
import { getAppState } from '#/platform/lifecycle/appState';
import { getImageSize } from '#/utils/files/getImageSize';
import { dueLaunchAdvert } from './launchAdvert';

jest.mock('#/net/endpoints/system', () => ({ getADInfo: jest.fn() }));
jest.mock('#/platform/lifecycle/appState', () => ({ getAppState: jest.fn(() => 'active') }));
jest.mock('#/store/appStorage', () => ({ appStorage: { getItem: async () => new Date().toISOString() } }));
jest.mock('#/utils/files/getImageSize', () => ({ getImageSize: jest.fn() }));
jest.mock('#/navigation', () => ({ frontRoute: jest.fn() }));

const advert = { ID: 100, Image: 'https://cdn.test/a.webp', Goto: '', Duration: 5, LaunchInterval: 30 };

test('within the interval only a replacement is shown, and none once the user has left or pays', async () => {
  jest.mocked(getADInfo).mockResolvedValue({ Code: 1000, Data: [advert] });
  expect(await dueLaunchAdvert()).toBeUndefined();
  expect(await dueLaunchAdvert({ isReplace: true })).toBe(advert);
  jest.mocked(getAppState).mockReturnValueOnce('background');
  expect(await dueLaunchAdvert({ isReplace: true })).toBeUndefined();
  // The payment opens while the picture loads.
  jest.mocked(getImageSize).mockImplementationOnce(async (path) => {
    jest.mocked(frontRoute).mockReturnValue({ name: 'vip' } as ReturnType<typeof frontRoute>);
    return { w: 1, h: 1, path };
  });
  expect(await dueLaunchAdvert({ isReplace: true })).toBeUndefined();
  // Now that the payment is open, no advert is even requested.
  jest.mocked(getADInfo).mockClear();
  expect(await dueLaunchAdvert({ isReplace: true })).toBeUndefined();
  expect(getADInfo).not.toHaveBeenCalled();
});
