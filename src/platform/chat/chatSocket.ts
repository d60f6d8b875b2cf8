import { sandboxAddress } from '../connections/sandboxAddress';
import { type ChatEvents, type ChatKit, type ChatResult, CONNECTION_LOST } from './chatProtocol';

/** Calls that are answered by the service instead of the device. */
export type ServiceCalls = Omit<ChatKit, 'logout' | 'addListener' | 'downloadMessage'>;

/**
 * Protocol of the WebSocket "/chat", in JSON. The app sends { id, call, args }, and the service answers { id, code,
 * desc?, data? }. Events from the service are { event, args }.
 */
export type ChatRequest = {
  [Name in keyof ServiceCalls]: { id: number; call: Name; args: Parameters<ServiceCalls[Name]> };
}[keyof ServiceCalls];

export interface ChatAnswer extends ChatResult {
  id: number;
  /** Makes the call reject with this text, for tests of an SDK that throws. */
  exception?: string;
}

export type ChatEvent = {
  [Name in keyof ChatEvents]: { event: Name; args: Parameters<ChatEvents[Name]> };
}[keyof ChatEvents];

/** Milliseconds without an answer after which the connection counts as broken. */
const LONGEST_WAIT = 15_000;

/** Opens a connection to the chat service. `onLost` is called when it ends without `close`. */
export function openLine(onEvent: (event: ChatEvent) => void, onLost: () => void) {
  const socket = new WebSocket(`${sandboxAddress.replace(/^http/, 'ws')}/chat`);
  const waiting = new Map<number, (result: Omit<ChatAnswer, 'id'>) => void>();
  /** Calls from before the connection was open. */
  const unsent: string[] = [];
  let lastID = 0;
  let isOver = false;

  function close() {
    isOver = true;
    socket.close();
    waiting.forEach((settle) => settle(CONNECTION_LOST));
  }

  function lose() {
    if (isOver) return;
    close();
    onLost();
  }

  function call<Name extends keyof ServiceCalls>(name: Name, ...args: Parameters<ServiceCalls[Name]>) {
    const answer = new Promise<ChatResult>((resolve, reject) => {
      if (isOver) return resolve(CONNECTION_LOST);
      const id = ++lastID;
      const timer = setTimeout(lose, LONGEST_WAIT);
      waiting.set(id, ({ exception, ...result }) => {
        clearTimeout(timer);
        waiting.delete(id);
        if (exception) reject(new Error(exception));
        else resolve(result);
      });
      const text = JSON.stringify({ id, call: name, args });
      if (socket.readyState === WebSocket.CONNECTING) unsent.push(text);
      else socket.send(text);
    });
    return answer as ReturnType<ServiceCalls[Name]>;
  }

  socket.onopen = () => unsent.forEach((text) => socket.send(text));
  socket.onclose = lose;
  socket.onmessage = ({ data }) => {
    if (isOver) return;
    const message: ChatAnswer | ChatEvent = JSON.parse(String(data));
    if ('event' in message) onEvent(message);
    else waiting.get(message.id)?.(message);
  };
  return { call, close };
}
