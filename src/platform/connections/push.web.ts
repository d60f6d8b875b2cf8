import { getUniqueId } from '../device/device';
import type { PushNotification } from './push';
import { sandboxAddress } from './sandboxAddress';

const listeners = new Set<(notification: PushNotification) => void>();
let isListening = false;

const FIRST_PAUSE = 500;
const LONGEST_PAUSE = 30_000;

/** Milliseconds until the next attempt to connect; doubled by each failed one. */
let pause = FIRST_PAUSE;

/** Opens a WebSocket that reconnects after it has closed. */
function connect(address: string) {
  const socket = new WebSocket(address);
  socket.onopen = () => void (pause = FIRST_PAUSE);
  socket.onmessage = ({ data }) => listeners.forEach((listener) => listener(JSON.parse(data)));
  socket.onclose = () => {
    setTimeout(connect, pause, address);
    pause = Math.min(2 * pause, LONGEST_PAUSE);
  };
}

async function listen() {
  isListening = true;
  const { registerID } = await push.getRegistrationID();
  connect(`${sandboxAddress.replace(/^http/, 'ws')}/push?id=${registerID}`);
}

export const push = {
  getRegistrationID: async () => ({ registerID: await getUniqueId() }),
  setBadge: async (count: number) => {
    await (count ? navigator.setAppBadge?.(count) : navigator.clearAppBadge?.());
  },
  remove: async (_messageID: string) => {},
  removeAll: async () => {},
};

export function onPush(listener: (notification: PushNotification) => void) {
  listeners.add(listener);
  if (!isListening) listen();
  return () => void listeners.delete(listener);
}
