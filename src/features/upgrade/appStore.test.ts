import { openAddress } from '#/platform/connections/links';
import { device } from '#/platform/device/device';
import { openNewRelease } from './appStore';

jest.mock('#/platform/device/device', () => ({ device: { os: 'ios', appId: 'com.kestrovia.kestro' } }));
jest.mock('#/platform/connections/links', () => ({ openAddress: jest.fn() }));

test.each([
  ['ios', 'https://kestro.example/download', 'https://apps.apple.com/app/id1600000000'],
  ['android', 'https://kestro.example/download', 'https://kestro.example/download'],
  ['android', '', 'market://details?id=com.kestrovia.kestro'],
] as const)('on %s with the download page "%s" a new release is at %s', async (os, downloadPage, address) => {
  device.os = os;
  await openNewRelease(downloadPage);
  expect(openAddress).toHaveBeenLastCalledWith(address);
});
