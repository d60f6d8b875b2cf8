import { requireNativeModule } from 'expo';
import * as Notifications from 'expo-notifications';
import { Platform } from 'react-native';
import { ignoreError } from '../ignoreError';

export interface PushNotification {
  notificationEventType: 'notificationArrived' | 'notificationOpened';
  messageID: string;
  title: string;
  content: string;
  extras: { Source?: string; SourceID?: string; CategoryID?: string };
  /** It comes from the app itself. */
  isLocal?: boolean;
}

export interface PushSettings {
  appKey: string;
  channel: string;
  production: 0 | 1;
}

type Listener = (notification: PushNotification) => void;

Notifications.setNotificationHandler({
  handleNotification: async () => ({
    shouldShowBanner: true,
    shouldShowList: true,
    shouldPlaySound: true,
    shouldSetBadge: false,
  }),
});

/** Named in app.json as the one for notifications that the system shows itself. */
const CHANNEL = 'notices';

if (Platform.OS === 'android') {
  const { HIGH } = Notifications.AndroidImportance;
  Notifications.setNotificationChannelAsync(CHANNEL, { name: '通知', importance: HIGH }).catch(ignoreError);
}

/** The plain fields of a remote notification come with its trigger: as `payload` on iOS, as `remoteMessage` on Android. */
function extrasOf({ trigger, content }: Notifications.NotificationRequest) {
  const remote = trigger && 'type' in trigger && trigger.type === 'push' ? trigger : undefined;
  return { ...remote?.payload, ...remote?.remoteMessage?.data, ...content.data };
}

let tokenRequest: Promise<string> | undefined;

/** The library's own function caches a failed request forever, so the native module is called directly. */
function getToken() {
  tokenRequest ??= requireNativeModule<{ getDevicePushTokenAsync(): Promise<string> }>('ExpoPushTokenManager')
    .getDevicePushTokenAsync()
    .finally(() => (tokenRequest = undefined));
  return tokenRequest;
}

const toPush = (
  { request }: Notifications.Notification,
  notificationEventType: PushNotification['notificationEventType'],
): PushNotification => ({
  notificationEventType,
  messageID: request.identifier,
  title: request.content.title ?? '',
  content: request.content.body ?? '',
  extras: extrasOf(request),
  isLocal: !(request.trigger && 'type' in request.trigger && request.trigger.type === 'push'),
});

export const push = {
  /** The phone's own push service needs no setup; a vendor's SDK would be configured here. */
  init: async (_settings: PushSettings) => {},
  /** The id under which the company's service reaches this phone. */
  getRegistrationID: async () => ({ registerID: await getToken() }),
  /** The number on the app's icon. Android takes 0 for an order to delete all notifications. */
  async setBadge(count: number) {
    if (count || Platform.OS === 'ios') await Notifications.setBadgeCountAsync(count);
  },
  remove: (messageID: string) => Notifications.dismissNotificationAsync(messageID),
  removeAll: () => Notifications.dismissAllNotificationsAsync(),
  removeLocal: () => Notifications.cancelAllScheduledNotificationsAsync(),
};

/** Hears arriving and opened notifications, also the one that started the app. */
export function onPush(listener: Listener) {
  function open({ notification }: Notifications.NotificationResponse) {
    Notifications.clearLastNotificationResponse();
    listener(toPush(notification, 'notificationOpened'));
  }
  const arrivals = Notifications.addNotificationReceivedListener((event) =>
    listener(toPush(event, 'notificationArrived')),
  );
  const openings = Notifications.addNotificationResponseReceivedListener(open);
  const first = Notifications.getLastNotificationResponse();
  if (first) open(first);
  return () => {
    arrivals.remove();
    openings.remove();
  };
}
