import { getUniqueId } from '../device/device';
import type { PushNotification } from './push';
import { sandboxAddress } from './sandboxAddress';
import { keepSocket } from './socket';

const listeners = new Set<(notification: PushNotification) => void>();
let isListening = false;

async function listen() {
  isListening = true;
  const { registerID } = await push.getRegistrationID();
  keepSocket(`${sandboxAddress}/push?id=${registerID}`, {
    onMessage: (text) => listeners.forEach((listener) => listener(JSON.parse(text))),
  });
}

export const push = {
  getRegistrationID: async () => ({ registerID: await getUniqueId() }),
  setBadge: async (count: number) => {
    await (count ? navigator.setAppBadge?.(count) : navigator.clearAppBadge?.());
  },
  remove: async (_messageID: string) => {},
};

export function onPush(listener: (notification: PushNotification) => void) {
  listeners.add(listener);
  if (!isListening) listen();
  return () => void listeners.delete(listener);
}
