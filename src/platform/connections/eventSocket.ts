import io from 'socket.io-client';
import { noteAnswer } from '../reportError';
import { withoutMarks } from './directionMarks';

export interface EventSocket {
  emit(event: string, ...args: unknown[]): void;
  close(): void;
}

interface EventSocketOptions {
  path: string;
  /** Returns the query for a connection; called for each one, as the login may have been renewed since the last. */
  query: () => object;
}

interface Listeners {
  onConnection: (isConnected: boolean) => void;
  events: string[];
  onEvent: (event: string, payload: unknown) => void;
}

const UP = ['connect', 'reconnect'];
const DOWN = ['connect_error', 'connect_timeout', 'disconnect', 'error', 'reconnect_error', 'reconnect_failed'];

/** Milliseconds until the next attempt after the server has hung up or refused. */
const OPENS_AGAIN_AFTER = 5000;

/** Opens a separate Socket.IO connection, which reconnects until it is closed. */
export function openEventSocket(
  address: string,
  { path, query }: EventSocketOptions,
  { onConnection, events, onEvent }: Listeners,
): EventSocket {
  const socket = io(address, {
    path,
    // Socket.IO reads this before each connection. It would send missing values as the text "undefined".
    get query() {
      return Object.fromEntries(Object.entries(query()).filter(([, value]) => value !== undefined));
    },
    transports: ['websocket'],
    forceNew: true,
  });
  UP.forEach((event) => socket.on(event, () => onConnection(true)));
  DOWN.forEach((event) => socket.on(event, () => onConnection(false)));
  socket.on('connect', () => noteAnswer(address, true));
  socket.on('connect_error', () => noteAnswer(address, false));
  // The library itself reconnects after a lost connection, but not after the server has hung up or refused.
  let timer: ReturnType<typeof setTimeout>;
  function openLater() {
    // After a refusal the connection is still open, and `open` alone would not send the new query.
    socket.close();
    timer = setTimeout(() => socket.open(), OPENS_AGAIN_AFTER);
  }
  socket.on('disconnect', (reason: string) => {
    if (reason === 'io server disconnect') openLater();
  });
  socket.on('error', (reason: unknown) => {
    // A refusal has the server's own reason, and a lost connection an `Error`.
    if (!(reason instanceof Error)) openLater();
  });
  const cleanTexts = (payload: unknown) => payload && JSON.parse(withoutMarks(JSON.stringify(payload)));
  events.forEach((event) => socket.on(event, (payload: unknown) => onEvent(event, cleanTexts(payload))));
  return {
    emit: (event, ...args) => void socket.emit(event, ...args),
    close() {
      clearTimeout(timer);
      socket.removeAllListeners();
      socket.close();
    },
  };
}
