import * as Notifications from 'expo-notifications';
import { Platform } from 'react-native';
import { buildConfig } from '#/config/buildConfig';
import { storeOpening, takeStored } from '../lifecycle/restart';
import { reportError } from '../reportError';
import { jpush, type JPushMessage, jpushReceiver } from './jpush';

export interface PushNotification {
  notificationEventType: 'notificationArrived' | 'notificationOpened';
  messageID: string;
  title: string;
  content: string;
  extras: { Source?: string; SourceID?: string; CategoryID?: string };
}

type PushContent = Omit<PushNotification, 'notificationEventType'>;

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

const fromExpo = ({ request }: Notifications.Notification): PushContent => ({
  messageID: request.identifier,
  title: request.content.title ?? '',
  content: request.content.body ?? '',
  extras: extrasOf(request),
});

function readExtras(text: string | null): PushNotification['extras'] {
  try {
    return JSON.parse(text || '{}') ?? {};
  } catch (error) {
    reportError(error);
    return {};
  }
}

const fromJPush = ({ id, title, content, extras }: JPushMessage): PushContent => ({
  // The id by which Expo can remove a notification that another SDK has shown.
  messageID: `expo-notifications://foreign_notifications?id=${id}`,
  title: title ?? '',
  content: content ?? '',
  extras: readExtras(extras),
});

export const push = {
  /** The id to which the company's service sends push notifications for this phone: JPush's, or else the phone's token. */
  async getRegistrationID() {
    // Android's token comes from Google, which phones of mainland China lack.
    const token: string = jpushReceiver ? '' : (await Notifications.getDevicePushTokenAsync()).data;
    return { registerID: jpush ? await jpush.register(buildConfig.JPUSH_APP_KEY, token) : token };
  },
  /** Sets the number on the app's icon. On Android, 0 would also delete all notifications. */
  async setBadge(count: number) {
    if (count || Platform.OS === 'ios') await Notifications.setBadgeCountAsync(count);
  },
  remove: (messageID: string) => Notifications.dismissNotificationAsync(messageID),
  removeAll: () => Notifications.dismissAllNotificationsAsync(),
};

/** A storage key, which stays the same: an update may restart the app before the notification has been opened. */
const OPENING_PUSH = 'leftPush';

type Listener = (content: PushContent) => void;

/** Reports the notifications that Expo knows of. `wasTapped` tells whether the user had already tapped one. */
function hearExpo(arrive: Listener, open: Listener) {
  function openTapped({ notification }: Notifications.NotificationResponse) {
    // Otherwise the next `onPush` would report it again.
    Notifications.clearLastNotificationResponse();
    open(fromExpo(notification));
  }
  const subscriptions = [
    Notifications.addNotificationReceivedListener((notification) => arrive(fromExpo(notification))),
    Notifications.addNotificationResponseReceivedListener(openTapped),
  ];
  const first = Notifications.getLastNotificationResponse();
  if (first) openTapped(first);
  return { subscriptions, wasTapped: !!first };
}

/** The same for the notifications that JPush's SDK shows. */
function hearJPush(receiver: NonNullable<typeof jpushReceiver>, arrive: Listener, open: Listener) {
  function openTapped() {
    const tapped = receiver.takeTapped();
    if (tapped) open(fromJPush(tapped));
    return !!tapped;
  }
  const subscriptions = [
    receiver.addListener('onArrived', (message) => arrive(fromJPush(message))),
    receiver.addListener('onTapped', openTapped),
  ];
  return { subscriptions, wasTapped: openTapped() };
}

/**
 * Reports received and tapped notifications, including the one that started the app. Returns the function that
 * unsubscribes.
 */
export function onPush(listener: (notification: PushNotification) => void) {
  const arrive: Listener = (content) => listener({ notificationEventType: 'notificationArrived', ...content });
  function open(content: PushContent) {
    const opened = { notificationEventType: 'notificationOpened', ...content } as const;
    storeOpening(OPENING_PUSH, JSON.stringify(opened));
    listener(opened);
  }
  const { subscriptions, wasTapped } = jpushReceiver ? hearJPush(jpushReceiver, arrive, open) : hearExpo(arrive, open);
  // A tapped notification has already replaced the stored one.
  if (!wasTapped) takeStored(OPENING_PUSH).then((stored) => stored && listener(JSON.parse(stored)), reportError);
  return () => subscriptions.forEach((subscription) => subscription.remove());
}
