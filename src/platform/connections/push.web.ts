import { getUniqueId } from '../device/device';
import type { PushNotification } from './push';
import { sandboxAddress } from './sandboxAddress';

const listeners = new Set<(notification: PushNotification) => void>();
let isListening = false;

const FIRST_PAUSE = 500;
const LONGEST_PAUSE = 30_000;

/** Opens a WebSocket that reconnects after `pause` ms; the pauses grow with each failure. */
function connect(address: string, pause: number) {
  const socket = new WebSocket(address);
  socket.onopen = () => void (pause = FIRST_PAUSE);
  socket.onmessage = ({ data }) => listeners.forEach((listener) => listener(JSON.parse(data)));
  socket.onclose = () => setTimeout(connect, pause, address, Math.min(2 * pause, LONGEST_PAUSE));
}

async function listen() {
  isListening = true;
  const { registerID } = await push.getRegistrationID();
  connect(`${sandboxAddress.replace(/^http/, 'ws')}/push?id=${registerID}`, FIRST_PAUSE);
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
