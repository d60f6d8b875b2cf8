import { canOpenAddress, openAddress } from '#/platform/connections/links';
import { device } from '#/platform/device/device';
import { checkUpdate, openNewRelease } from './appStore';

jest.mock('#/platform/device/device', () => ({ device: { os: 'ios', appId: 'com.kestrovia.kestro' } }));
jest.mock('#/platform/connections/links', () => ({ canOpenAddress: jest.fn(), openAddress: jest.fn() }));
jest.mock('#/store/store', () => ({}));

test.each([
  ['1.9.3', { code: 1, msg: '更快', version: '1.10.0' }],
  ['1.10.0', { code: 0, msg: '沒有新版' }],
])('with %s installed the App Store tells %j', async (installed, expected) => {
  const results = [{ version: '1.10.0', releaseNotes: '更快' }];
  jest.spyOn(globalThis, 'fetch').mockResolvedValue({ json: async () => ({ results }) } as Response);
  expect(await checkUpdate('1600000000', installed)).toEqual(expected);
});

test.each([
  ['ios', true, 'https://apps.apple.com/app/id1600000000'],
  ['android', true, 'market://details?id=com.kestrovia.kestro'],
  ['android', false, 'https://kestro.example/download'],
] as const)('on %s (with a store: %s) a new release is at %s', async (os, hasStore, address) => {
  device.os = os;
  jest.mocked(canOpenAddress).mockResolvedValue(hasStore);
  await openNewRelease('https://kestro.example/download');
  expect(openAddress).toHaveBeenLastCalledWith(address);
});
