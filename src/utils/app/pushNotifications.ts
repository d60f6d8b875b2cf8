import { onPush, push, type PushNotification } from '#/platform/connections/push';

type Listener = (notification: PushNotification) => void;

/** The function that unsubscribes each listener. */
const endings = new Map<Listener, () => void>();

export const getJPushRegistrationID = push.getRegistrationID;

/** Removes the notifications; with another `type` than 1 only local ones, which this app never creates. */
export const onClearAllNotifications = async ({ type = 1 } = {}) => {
  if (type === 1) await push.removeAll();
};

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

export function onRemoveNotificationListener({ type = 1, callback, messageID = '' }: Removal) {
  if (type !== 1) return void push.remove(messageID);
  if (!callback) return;
  endings.get(callback)?.();
  endings.delete(callback);
}
