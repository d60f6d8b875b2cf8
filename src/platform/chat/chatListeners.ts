import type { ChatEvents, ChatListener } from './chatProtocol';

const listeners = new Set<ChatListener>();

export function addListener(listener: ChatListener) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export function emit<Name extends keyof ChatEvents>(event: Name, ...args: Parameters<ChatEvents[Name]>) {
  [...listeners].forEach((listener) => (listener[event] as ((...values: typeof args) => void) | undefined)?.(...args));
}
