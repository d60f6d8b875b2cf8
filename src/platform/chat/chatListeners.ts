import type { ChatEvents, ChatListener } from './chatProtocol';

/** `loginListener` receives events of the login; the other listeners receive all events. */
let loginListener: ChatListener = {};
const listeners = new Set<ChatListener>();

export function listenToLogin(listener: ChatListener) {
  loginListener = listener;
}

export const addListener = (listener: ChatListener) => void listeners.add(listener);
export const removeListener = (listener: ChatListener) => void listeners.delete(listener);

export function emit<Name extends keyof ChatEvents>(event: Name, ...args: Parameters<ChatEvents[Name]>) {
  [loginListener, ...listeners].forEach((listener) =>
    (listener[event] as ((...values: typeof args) => void) | undefined)?.(...args),
  );
}
