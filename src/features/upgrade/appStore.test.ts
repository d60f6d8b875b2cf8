import { canOpenAddress, openAddress } from '#/platform/connections/links';
import { device } from '#/platform/device/device';
import { openNewRelease } from './appStore';

jest.mock('#/platform/device/device', () => ({ device: { os: 'ios', appId: 'com.kestrovia.kestro' } }));
jest.mock('#/platform/connections/links', () => ({ canOpenAddress: jest.fn(), openAddress: jest.fn() }));
jest.mock('#/store/store', () => ({}));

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
