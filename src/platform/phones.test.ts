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
}));
jest.mock('expo-notifications/build/PushTokenManager', () => ({
  getDevicePushTokenAsync: () => mockAskForToken(),
}));
// The path in the format of iPhones; Android adds "file://".
jest.mock('react-native-view-shot', () => ({ captureRef: async () => '/private/tmp/poster.jpg' }));
jest.mock('expo-updates', () => ({ __esModule: true }));
jest.mock('expo-notifications', () => ({
  // The package's own function, which lets simultaneous callers share a request.
  ...jest.requireActual('expo-notifications/build/getDevicePushTokenAsync'),
  setNotificationHandler() {},
  addNotificationReceivedListener() {},
  addNotificationResponseReceivedListener() {},
  clearLastNotificationResponse() {},
  getLastNotificationResponse: () => mockLastResponse(),
  setBadgeCountAsync: async (count: number) => mockSetBadge(count),
}));

const extras = { Source: 'item', SourceID: '7' };

test.each([
  ['iOS', { trigger: { type: 'push', payload: extras }, content: { data: null } }],
  ['Android', { trigger: { type: 'push', remoteMessage: { data: extras } }, content: {} }],
  ['the app itself', { trigger: null, content: { data: extras } }],
])('a tapped notification from %s tells what it is about', async (_, request) => {
  mockLastResponse.mockReturnValue({ notification: { request } });
  const opened = await new Promise((resolve) => onPush(resolve));
  expect(opened).toMatchObject({ notificationEventType: 'notificationOpened', extras });
});

test('removing the badge does not delete the notifications of an Android phone', async () => {
  const system = jest.replaceProperty(Platform, 'OS', 'android');
  await push.setBadge(0);
  await push.setBadge(2);
  system.replaceValue('ios');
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

test('a restart by the app itself does not open the start link again, the next start does', async () => {
  jest.spyOn(Linking, 'getInitialURL').mockResolvedValue('vazirod://a');
  await killApp.restart();
  // The second call stands for the next start: the first one has used up the mark of the restart.
  expect([await getStartLink(), await getStartLink()]).toEqual([null, 'vazirod://a']);
});

test('a link and a notification that were being opened when the app restarted are opened afterwards', async () => {
  mockLastResponse.mockReturnValueOnce({ notification: { request: { content: { data: extras } } } });
  const tapped = await new Promise((resolve) => onPush(resolve));
  const hearLinks = jest.spyOn(Linking, 'addEventListener');
  onLink(() => {});
  hearLinks.mock.lastCall![1]({ url: 'vazirod://b' });
  await killApp.restart();
  expect(await getStartLink()).toBe('vazirod://b');
  mockLastResponse.mockReturnValue(null);
  expect(await new Promise((resolve) => onPush(resolve))).toEqual(tapped);
});

test('the picture of a view gets a file address, by which it can be saved and shared', async () => {
  expect(await captureView({ current: null })).toBe('file:///private/tmp/poster.jpg');
});

test('spaces and plus signs of a shared message reach the other app', async () => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  await shareToApp({ app: 'whatsapp', title: '', message: '1 + 1', url: 'https://a' });
  expect(open).toHaveBeenCalledWith('whatsapp://send?phone=&text=1%20%2B%201%20https%3A%2F%2Fa');
});

test('an address is opened without the blanks around it', async () => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  await openAddress(' https://a');
  expect(open).toHaveBeenLastCalledWith('https://a');
});

test('a build without updates runs no hot update', async () => {
  Object.assign(jest.requireMock('expo-updates'), { isEnabled: false, isEmbeddedLaunch: false });
  expect(await getRunning()).toBeUndefined();
});

test('the effect of a press starts from the transform and the opacity of the caller', () => {
  const style = [{ opacity: 0.6 }, { transform: [{ rotate: '90deg' }] }];
  const between = (...values: number[]) => values;
  expect(pressFeedback('dim', style, between)).toEqual({ opacity: [0.6, 0.3] });
  expect(pressFeedback('bounce', style, between)).toEqual({ transform: [{ rotate: '90deg' }, { scale: [1, 0.96] }] });
});

test.each([true, false])(
  'an update that is taken back is replaced, unless the installed code runs already (isEmbeddedLaunch: %s)',
  async (isEmbeddedLaunch) => {
    const checkForUpdateAsync = async () => ({ isAvailable: false, isRollBackToEmbedded: true });
    Object.assign(jest.requireMock('expo-updates'), { isEnabled: true, isEmbeddedLaunch, checkForUpdateAsync });
    expect(await check()).toEqual({ update: !isEmbeddedLaunch });
  },
);
