import { frontRoute } from '#/navigation';
import { getADInfo } from '#/net/endpoints/system';
import { dueLaunchAdvert } from './launchAdvert';

jest.mock('#/net/endpoints/system', () => ({ getADInfo: jest.fn() }));
jest.mock('#/platform/lifecycle/appState', () => ({ getAppState: () => 'active' }));
jest.mock('#/store/appStorage', () => ({ appStorage: { getItem: async () => new Date().toISOString() } }));
jest.mock('#/utils/files/getImageSize', () => ({ getImageSize: jest.fn() }));
jest.mock('#/navigation', () => ({ frontRoute: jest.fn() }));

const advert = { ID: 100, Image: 'https://cdn.test/a.webp', Goto: '', Duration: 5, LaunchInterval: 30 };

test('within the interval an advert comes only in place of the last one, and never above a payment', async () => {
  jest.mocked(getADInfo).mockResolvedValue({ Code: 1000, Data: [advert] });
  expect(await dueLaunchAdvert()).toBeUndefined();
  expect(await dueLaunchAdvert({ isReplace: true })).toBe(advert);
  jest.mocked(frontRoute).mockReturnValue({ name: 'vip' } as ReturnType<typeof frontRoute>);
  expect(await dueLaunchAdvert({ isReplace: true })).toBeUndefined();
});
