import { useEffect, useEffectEvent, useState } from 'react';
import { type EventSocket, openEventSocket } from '#/platform/connections/eventSocket';

interface Options {
  path: string;
  /** Returns the query for the next connection. */
  query: () => object;
  /** `false` keeps the socket closed. */
  autoConnect?: boolean;
  /** A new key replaces the socket by a new one. */
  key?: string;
}

export type Listeners<Events> = {
  [Event in keyof Events]?: (payload: Partial<Events[Event]>, socket: EventSocket) => void;
};

/**
 * A Socket.IO connection that closes with its component. Returns whether it is connected (undefined until the first
 * attempt has ended), and the socket while it is.
 */
export function useSocketIO<Events>(
  address: string,
  { autoConnect = true, key, path, query }: Options,
  listeners: Listeners<Events>,
) {
  const [connection, setConnection] = useState<EventSocket | false>();

  const callListener = useEffectEvent((event: string, payload: unknown, socket: EventSocket) =>
    listeners[event as keyof Events]?.(payload ?? {}, socket),
  );
  const newestQuery = useEffectEvent(query);
  const open = useEffectEvent(() => {
    const socket: EventSocket = openEventSocket(
      address,
      { path, query: () => newestQuery() },
      {
        onConnection: (isConnected) => setConnection(isConnected && socket),
        events: Object.keys(listeners),
        onEvent: (event, payload) => callListener(event, payload, socket),
      },
    );
    return () => {
      socket.close();
      setConnection(undefined);
    };
  });

  useEffect(() => {
    if (autoConnect) return open();
  }, [autoConnect, key]);

  return [connection === undefined ? undefined : !!connection, connection || undefined] as const;
}
