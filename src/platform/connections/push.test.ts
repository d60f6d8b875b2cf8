import { EventEmitter } from 'node:events';
import type { JPushMessage } from './jpush';

/** A phone with JPush's SDK, which forgets a tapped notification as soon as the app has taken it. */
const mockPhone = {
  events: new EventEmitter(),
  tapped: null as JPushMessage | null,
  tap(message: JPushMessage) {
    mockPhone.tapped = message;
    mockPhone.events.emit('onTapped');
  },
};

jest.mock('#/config/buildConfig', () => ({ buildConfig: { JPUSH_APP_KEY: 'key' } }));
jest.mock('../lifecycle/restart', () => ({ storeOpening() {}, takeStored: async () => undefined }));
jest.mock('expo', () => ({
  requireOptionalNativeModule: () => ({
    register: async (...values: string[]) => values.join(),
    addListener(event: string, listener: () => void) {
      mockPhone.events.on(event, listener);
      return { remove: () => mockPhone.events.off(event, listener) };
    },
    takeTapped() {
      const { tapped } = mockPhone;
      mockPhone.tapped = null;
      return tapped;
    },
  }),
}));
jest.mock('expo-notifications', () => ({
  AndroidImportance: {},
  setNotificationHandler() {},
  setNotificationChannelAsync: async () => null,
  async getDevicePushTokenAsync() {
    const { Platform } = await import('react-native');
    if (Platform.OS === 'android') throw new Error('no Google services');
    return { data: 'token' };
  },
}));

async function load(system: 'android' | 'ios') {
  mockPhone.events.removeAllListeners();
  jest.resetModules();
  const { Platform } = await import('react-native');
  Platform.OS = system;
  return import('./push');
}

test('JPush gets the token of an iPhone, and needs no Google on Android', async () => {
  expect(await (await load('ios')).push.getRegistrationID()).toEqual({ registerID: 'key,token' });
  expect(await (await load('android')).push.getRegistrationID()).toEqual({ registerID: 'key,' });
});

test.each(['', 'null', '{'])('a notification whose extras are "%s" is reported without any', async (extras) => {
  const { onPush } = await load('android');
  mockPhone.tapped = { id: 1, title: null, content: null, extras };
  expect(await new Promise((resolve) => onPush(resolve))).toHaveProperty('extras', {});
});

test('each notification of JPush is opened once, also the one that started the app', async () => {
  const { onPush } = await load('android');
  const message = (id: number) => ({ id, title: null, content: 'x', extras: `{"Source":"item","SourceID":"${id}"}` });
  const heard: string[] = [];
  const listen = () =>
    onPush(({ notificationEventType, extras }) => heard.push(`${notificationEventType} ${extras.SourceID}`));
  mockPhone.tap(message(1));
  const stopListening = listen();
  mockPhone.events.emit('onArrived', message(2));
  mockPhone.tap(message(3));
  stopListening();
  mockPhone.tap(message(4));
  expect(heard).toEqual(['notificationOpened 1', 'notificationArrived 2', 'notificationOpened 3']);
  listen();
  expect(heard.slice(3)).toEqual(['notificationOpened 4']);
});
