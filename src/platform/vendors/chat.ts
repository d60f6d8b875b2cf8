import type { ChatAnswer, ChatCalls, ChatEvent, ChatEvents } from './chatProtocol';
import { sandboxAddress } from '../connections/sandboxAddress';
import { keepSocket } from '../connections/socket';

/** What the kit answers to every call; code 0 is success. */
export interface ChatResult<Data = unknown> {
  code: number;
  desc?: string;
  data?: Data;
}

export type ChatListener = Partial<ChatEvents>;

export const ChatLoginStatus = { loggedIn: 1, loggingIn: 2, loggedOut: 3 } as const;

const NOT_SIGNED_IN = 6014;
const CONNECTION_LOST = 9508;
const SIGNATURE_EXPIRED = 70001;

const listeners = new Set<ChatListener>();
let ownListener: ChatListener = {};
const waiting = new Map<number, (result: ChatResult<never>) => void>();
let socket: ReturnType<typeof keepSocket> | undefined;
let status: number = ChatLoginStatus.loggedOut;
let endLogin = (_result: ChatResult) => {};
let lastID = 0;

const call = <Name extends keyof ChatCalls>(name: Name, ...args: Parameters<ChatCalls[Name]>) =>
  new Promise<ChatResult<ReturnType<ChatCalls[Name]>>>((resolve) => {
    const id = ++lastID;
    if (socket?.send(JSON.stringify({ id, call: name, args }))) waiting.set(id, resolve);
    else resolve({ code: socket ? CONNECTION_LOST : NOT_SIGNED_IN });
  });

function dropCalls() {
  waiting.forEach((resolve) => resolve({ code: CONNECTION_LOST }));
  waiting.clear();
}

function disconnect() {
  socket?.close();
  socket = undefined;
  status = ChatLoginStatus.loggedOut;
  dropCalls();
  endLogin({ code: CONNECTION_LOST });
}

function emit({ event, args }: ChatEvent) {
  if (event === 'onKickedOffline' || event === 'onUserSigExpired') disconnect();
  [ownListener, ...listeners].forEach((listener) =>
    (listener[event] as ((...values: typeof args) => void) | undefined)?.(...args),
  );
}

function onMessage(text: string) {
  const message: ChatAnswer | ChatEvent = JSON.parse(text);
  if ('event' in message) return emit(message);
  waiting.get(message.id)?.(message as ChatResult<never>);
  waiting.delete(message.id);
}

/** The instant-messaging kit. Once signed in, it stays so through lost connections. */
export const chat = {
  /** `listener` hears about the login until `unInitSDK`, also while the other listeners are away. */
  async initSDK(_appID: number, listener: ChatListener): Promise<ChatResult<boolean>> {
    ownListener = listener;
    return { code: 0, data: true };
  },
  async unInitSDK(): Promise<ChatResult> {
    ownListener = {};
    return { code: 0 };
  },
  getLoginStatus: async (): Promise<ChatResult<number>> => ({ code: 0, data: status }),
  login(userID: string, userSig: string): Promise<ChatResult> {
    disconnect();
    status = ChatLoginStatus.loggingIn;
    let wasLoggedIn = false;
    return new Promise((resolve) => {
      endLogin = resolve;
      socket = keepSocket(`${sandboxAddress}/chat`, {
        async onOpen() {
          const result = await call('login', userID, userSig);
          if (result.code === CONNECTION_LOST) return;
          resolve(result);
          wasLoggedIn = result.code === 0;
          if (wasLoggedIn) status = ChatLoginStatus.loggedIn;
          else if (result.code === SIGNATURE_EXPIRED) emit({ event: 'onUserSigExpired', args: [] });
          else disconnect();
        },
        onMessage,
        onClose() {
          if (wasLoggedIn) {
            status = ChatLoginStatus.loggingIn;
            dropCalls();
          } else {
            disconnect();
          }
        },
      });
    });
  },
  /** Waits for no answer: over a dead connection none would come. */
  async logout(): Promise<ChatResult> {
    call('logout');
    disconnect();
    return { code: 0 };
  },
  getTotalUnreadMessageCount: () => call('getTotalUnreadMessageCount'),
  getConversation: (conversationID: string) => call('getConversation', conversationID),
  deleteConversation: (conversationID: string) => call('deleteConversation', conversationID),
  clearGroupHistoryMessage: (groupID: string) => call('clearGroupHistoryMessage', groupID),
  addListener: (listener: ChatListener) => void listeners.add(listener),
  removeListener: (listener: ChatListener) => void listeners.delete(listener),
};
