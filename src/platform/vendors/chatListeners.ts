import type { ChatEvents, ChatListener } from './chatProtocol';

/** The first hears of the login, the others of all subjects. */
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
