import { buildConfig } from '#/config/buildConfig';
import { checkPermission } from '#/platform/device/permissions';
import { onPush, push, type PushNotification } from '#/platform/connections/push';

type Listener = (notification: PushNotification) => void;

/** The function that unsubscribes each listener. */
const endings = new Map<Listener, () => void>();

export const onJPushInit = ({ channel = 'dev' } = {}) =>
  push.init({ appKey: buildConfig.PUSH_APP_KEY, channel, production: 1 });

export const getJPushRegistrationID = push.getRegistrationID;

export function onRemoteNotification(listener: Listener) {
  endings.get(listener)?.();
  endings.set(listener, onPush(listener));
}

interface Removal {
  /** 1 removes the listener; any other value removes the notification. */
  type?: number;
  callback?: Listener;
  messageID?: string;
}

export function onRemoveNotificationListener({ type = 1, callback = () => {}, messageID = '' }: Removal) {
  if (type !== 1) return void push.remove(messageID);
  endings.get(callback)?.();
  endings.delete(callback);
}

/** `type` 1 clears all notifications, any other value only the local ones. */
export const onClearAllNotifications = ({ type = 1 } = {}) => (type === 1 ? push.removeAll() : push.removeLocal());

/** Resolves with the next local notification. */
export const onLocalNotification = () =>
  new Promise<PushNotification>((resolve) => {
    const end = onPush((notification) => {
      if (!notification.isLocal) return;
      end();
      resolve(notification);
    });
  });

export const onCheckNotificationEnabled = async () =>
  ['granted', 'unavailable'].includes(await checkPermission('notifications'));

/** Whether the device is registered with the push service. */
export const onCheckConnectStatus = () =>
  push.getRegistrationID().then(
    ({ registerID }) => ({ connectEnable: !!registerID }),
    () => ({ connectEnable: false }),
  );
