import type { ChatEvents, ChatKit, ChatResult, ChatTarget, ImMessage } from './chatProtocol';
import { keepSocket } from '../connections/socket';
import { sandboxAddress } from '../connections/sandboxAddress';

type OnDevice =
  | 'initSDK'
  | 'unInitSDK'
  | 'getLoginStatus'
  | `${'add' | 'remove'}Listener`
  | `create${'Text' | 'Image' | 'Video' | 'Sound' | 'Custom'}Message`
  | 'sendMessage'
  | 'downloadMessage';

/** Calls that are answered by the service instead of the device. */
export interface ServiceCalls extends Omit<ChatKit, OnDevice> {
  /** Sends a message. The service delivers a repeated one with the same `msgID` only once. */
  deliverMessage(message: ImMessage, target: Required<ChatTarget>): Promise<ChatResult<ImMessage>>;
}

/**
 * Protocol of the WebSocket "/chat", in JSON. The app sends { id, call, args }, and the service answers { id, code,
 * desc?, data? }. Events from the service are { event, args }.
 */
export type ChatRequest = {
  [Name in keyof ServiceCalls]: { id: number; call: Name; args: Parameters<ServiceCalls[Name]> };
}[keyof ServiceCalls];

export interface ChatAnswer extends ChatResult {
  id: number;
  /** Text of an exception that the call has to throw. */
  exception?: string;
}

export type ChatEvent = {
  [Name in keyof ChatEvents]: { event: Name; args: Parameters<ChatEvents[Name]> };
}[keyof ChatEvents];

export const CONNECTION_LOST = 9508;

/** Milliseconds without an answer after which the connection counts as broken. */
const LONGEST_WAIT = 15_000;

interface LineEvents {
  onEvent(event: ChatEvent): void;
  /** The service has accepted the login, for the first time or after a reconnection. */
  onUp(): void;
  onDown(): void;
  onRefused(result: ChatResult): void;
}

/** Opens a user's connection to the chat service. It reconnects until it is closed. */
export function openLine(userID: string, userSig: string, { onEvent, onUp, onDown, onRefused }: LineEvents) {
  const waiting = new Map<number, (result: Omit<ChatAnswer, 'id'>) => void>();
  let lastID = 0;

  function call<Name extends keyof ServiceCalls>(name: Name, ...args: Parameters<ServiceCalls[Name]>) {
    const answer = new Promise<ChatResult>((resolve, reject) => {
      const id = ++lastID;
      if (!socket.send(JSON.stringify({ id, call: name, args }))) return resolve({ code: CONNECTION_LOST });
      const timer = setTimeout(socket.reopen, LONGEST_WAIT);
      waiting.set(id, ({ exception, ...result }) => {
        clearTimeout(timer);
        waiting.delete(id);
        if (exception) reject(new Error(exception));
        else resolve(result);
      });
    });
    return answer as ReturnType<ServiceCalls[Name]>;
  }

  const dropCalls = () => waiting.forEach((settle) => settle({ code: CONNECTION_LOST }));

  function close() {
    socket.close();
    dropCalls();
  }

  const socket = keepSocket(`${sandboxAddress}/chat`, {
    async onOpen() {
      const result = await call('login', userID, userSig);
      if (result.code === 0) return onUp();
      if (result.code === CONNECTION_LOST) return;
      close();
      onRefused(result);
    },
    onMessage(text) {
      const message: ChatAnswer | ChatEvent = JSON.parse(text);
      if ('event' in message) onEvent(message);
      else waiting.get(message.id)?.(message);
    },
    onClose() {
      dropCalls();
      onDown();
    },
  });

  return { call, close };
}
