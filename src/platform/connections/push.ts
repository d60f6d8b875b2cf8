import * as Notifications from 'expo-notifications';
import { Platform } from 'react-native';
import { leaveOpening, takeLeft } from '../lifecycle/restart';
import { reportError } from '../reportError';

export interface PushNotification {
  notificationEventType: 'notificationArrived' | 'notificationOpened';
  messageID: string;
  title: string;
  content: string;
  extras: { Source?: string; SourceID?: string; CategoryID?: string };
}

Notifications.setNotificationHandler({
  handleNotification: async () => ({
    shouldShowBanner: true,
    shouldShowList: true,
    shouldPlaySound: true,
    shouldSetBadge: false,
  }),
});

/**
 * The library's own notification channel on Android, which it would name "Miscellaneous". app.json sets the same one for
 * notifications that the system shows.
 */
const CHANNEL = 'expo_notifications_fallback_notification_channel';

if (Platform.OS === 'android') {
  const { HIGH } = Notifications.AndroidImportance;
  Notifications.setNotificationChannelAsync(CHANNEL, { name: '通知', importance: HIGH }).catch(reportError);
}

/** The data of a remote notification is in its trigger: `payload` on iOS, `remoteMessage` on Android. */
function extrasOf({ trigger, content }: Notifications.NotificationRequest) {
  const remote = trigger && 'type' in trigger && trigger.type === 'push' ? trigger : undefined;
  return { ...remote?.payload, ...remote?.remoteMessage?.data, ...content.data };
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
});

export const push = {
  /** The token to which the company's service sends push notifications for this phone. */
  async getRegistrationID() {
    const registerID: string = (await Notifications.getDevicePushTokenAsync()).data;
    return { registerID };
  },
  /** Sets the number on the app's icon. On Android, 0 would also delete all notifications. */
  async setBadge(count: number) {
    if (count || Platform.OS === 'ios') await Notifications.setBadgeCountAsync(count);
  },
  remove: (messageID: string) => Notifications.dismissNotificationAsync(messageID),
  removeAll: () => Notifications.dismissAllNotificationsAsync(),
};

const LEFT_PUSH = 'leftPush';

/**
 * Reports received and tapped notifications, including the one that started the app. Returns the function that
 * unsubscribes.
 */
export function onPush(listener: (notification: PushNotification) => void) {
  function open({ notification }: Notifications.NotificationResponse) {
    Notifications.clearLastNotificationResponse();
    const opened = toPush(notification, 'notificationOpened');
    leaveOpening(LEFT_PUSH, JSON.stringify(opened));
    listener(opened);
  }
  const arrivals = Notifications.addNotificationReceivedListener((event) =>
    listener(toPush(event, 'notificationArrived')),
  );
  const openings = Notifications.addNotificationResponseReceivedListener(open);
  const first = Notifications.getLastNotificationResponse();
  if (first) open(first);
  else takeLeft(LEFT_PUSH).then((left) => left && listener(JSON.parse(left)), reportError);
  return () => {
    arrivals.remove();
    openings.remove();
  };
}
