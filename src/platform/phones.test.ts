import { Linking, Platform } from 'react-native';
import { getStartLink, onLink, openAddress } from './connections/links';
import { onPush, push } from './connections/push';
import { killApp } from './lifecycle/killApp';
import { check, getRunning } from './lifecycle/updatePackages';
import { shareToApp } from './vendors/appShare';
import { captureView } from './views/capture';
import { pressFeedback } from './views/pressFeedback';

const mockAskForToken = jest.fn();
const mockLastResponse = jest.fn();
const mockSetBadge = jest.fn();

jest.mock('expo', () => ({
  reloadAppAsync: async () => {},
  isRunningInExpoGo: () => false,
  requireOptionalNativeModule: () => null,
}));
jest.mock('expo-notifications/build/PushTokenManager', () => ({
  getDevicePushTokenAsync: () => mockAskForToken(),
}));
// The path in the format of iPhones; Android adds "file://".
jest.mock('react-native-view-shot', () => ({ captureRef: async () => '/private/tmp/poster.jpg' }));
jest.mock('expo-updates', () => ({ __esModule: true, isEnabled: false, isEmbeddedLaunch: false }));
jest.mock('expo-notifications', () => ({
  ...jest.requireActual('expo-notifications/build/getDevicePushTokenAsync'),
  setNotificationHandler() {},
  addNotificationReceivedListener() {},
  addNotificationResponseReceivedListener() {},
  clearLastNotificationResponse() {},
  getLastNotificationResponse: () => mockLastResponse(),
  setBadgeCountAsync: async (count: number) => mockSetBadge(count),
}));

const fields = { Source: 'item', SourceID: '7' };

test.each([
  ['iOS', { trigger: { type: 'push', payload: fields }, content: { data: null } }],
  ['Android', { trigger: { type: 'push', remoteMessage: { data: fields } }, content: {} }],
  ['the app itself', { trigger: null, content: { data: fields } }],
])('a tapped notification from %s tells what it is about', async (_, request) => {
  mockLastResponse.mockReturnValue({ notification: { request } });
  const opened = await new Promise(onPush);
  expect(opened).toMatchObject({ notificationEventType: 'notificationOpened', extras: fields });
});

test('the empty badge of a start does not delete the notifications of an Android phone', async () => {
  const system = jest.replaceProperty(Platform, 'OS', 'android');
  await push.setBadge(0);
  await push.setBadge(2);
  system.restore();
  await push.setBadge(0);
  expect(mockSetBadge.mock.calls).toEqual([[2], [0]]);
});

test('a failed request for the push token is made again; two at once are one', async () => {
  mockAskForToken.mockRejectedValueOnce(new Error('offline')).mockResolvedValue('t');
  await expect(push.getRegistrationID()).rejects.toThrow('offline');
  const answers = await Promise.all([push.getRegistrationID(), push.getRegistrationID()]);
  expect(answers).toEqual([{ registerID: 't' }, { registerID: 't' }]);
  expect(mockAskForToken).toHaveBeenCalledTimes(2);
});

test('the start link is not opened again after a restart, but after the next start', async () => {
  jest.spyOn(Linking, 'getInitialURL').mockResolvedValue('vazirod://a');
  await killApp.restart();
  expect([await getStartLink(), await getStartLink()]).toEqual([null, 'vazirod://a']);
});

test('a link or notification that ends a long absence is opened after the restart', async () => {
  mockLastResponse.mockReturnValueOnce({ notification: { request: { content: { data: fields } } } });
  const tapped = await new Promise(onPush);
  const hearLinks = jest.spyOn(Linking, 'addEventListener');
  onLink(() => {});
  hearLinks.mock.lastCall![1]({ url: 'vazirod://b' });
  await killApp.restart();
  expect(await getStartLink()).toBe('vazirod://b');
  mockLastResponse.mockReturnValue(null);
  expect(await new Promise(onPush)).toEqual(tapped);
});

test('the picture of a view has an address, by which it can be saved and shared', async () => {
  expect(await captureView({ current: null })).toBe('file:///private/tmp/poster.jpg');
});

test('spaces and plus signs of a message reach the other app, blanks around an address do not', async () => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  await shareToApp({ app: 'whatsapp', title: '', message: '1 + 1', url: 'https://a' });
  expect(open).toHaveBeenCalledWith('whatsapp://send?phone=&text=1%20%2B%201%20https%3A%2F%2Fa');
  await openAddress(' https://a');
  expect(open).toHaveBeenLastCalledWith('https://a');
});

test('a build without updates runs no hot update', async () => {
  expect(await getRunning()).toBeUndefined();
});

test('a press keeps the transform and the opacity of the caller', () => {
  const style = [{ opacity: 0.6 }, { transform: [{ rotate: '90deg' }] }];
  const range = (...values: number[]) => values;
  expect(pressFeedback('dim', style, range)).toEqual({ opacity: [0.6, 0.3] });
  expect(pressFeedback('bounce', style, range)).toEqual({ transform: [{ rotate: '90deg' }, { scale: [1, 0.96] }] });
});

test.each([true, false])(
  'a faulty update that is taken back is left (installed code runs: %s)',
  async (isEmbeddedLaunch) => {
    const checkForUpdateAsync = async () => ({ isAvailable: false, isRollBackToEmbedded: true });
    Object.assign(jest.requireMock('expo-updates'), { isEnabled: true, isEmbeddedLaunch, checkForUpdateAsync });
    expect(await check()).toEqual({ update: !isEmbeddedLaunch });
  },
);
