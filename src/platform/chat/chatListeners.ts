import type { ChatEvents, ChatListener } from './chatProtocol';

const listeners = new Set<ChatListener>();

export function addListener(listener: ChatListener) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export function emit<Name extends keyof ChatEvents>(event: Name, ...args: Parameters<ChatEvents[Name]>) {
  // A copy, so that a listener added meanwhile does not get this event.
  for (const listener of [...listeners]) {
    // TypeScript cannot tell that the method for `event` takes `args`.
    (listener[event] as ((...values: typeof args) => void) | undefined)?.(...args);
  }
}
