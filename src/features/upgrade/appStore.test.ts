import { openAddress } from '#/platform/connections/links';
import { device } from '#/platform/device/device';
import { checkUpdate, openNewRelease } from './appStore';

jest.mock('#/platform/device/device', () => ({ device: { os: 'ios', appId: 'com.kestrovia.kestro' } }));
jest.mock('#/platform/connections/links', () => ({ openAddress: jest.fn() }));
jest.mock('#/store/store', () => ({}));

test.each([
  ['1.9.3', [{ version: '1.10.0', releaseNotes: '更快' }], { code: 1, msg: '更快', version: '1.10.0' }],
  ['1.10.0', [{ version: '1.10.0', releaseNotes: '更快' }], { code: 0, msg: '沒有新版' }],
  ['1.9.3', [], { code: -1, msg: '此APPID為未上架的APP或者查詢不到' }],
  ['1.9.3', undefined, { code: -1, msg: '妳可能沒有連接網絡哦' }],
])('with %s installed and %j in the App Store the outcome is %j', async (installed, results, expected) => {
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(Response.json({ results }));
  expect(await checkUpdate('1600000000', installed)).toEqual(expected);
});

test.each([
  ['ios', 'https://kestro.example/download', 'https://apps.apple.com/app/id1600000000'],
  ['android', 'https://kestro.example/download', 'https://kestro.example/download'],
  ['android', '', 'market://details?id=com.kestrovia.kestro'],
] as const)('on %s with the download page "%s" a new release is at %s', async (os, downloadPage, address) => {
  device.os = os;
  await openNewRelease(downloadPage);
  expect(openAddress).toHaveBeenLastCalledWith(address);
});
