import { useEffect, useEffectEvent, useState } from 'react';
import { type EventSocket, openEventSocket } from '#/platform/connections/eventSocket';

interface Options {
  path: string;
  /** Returns the query for the next connection. */
  query: () => object;
  /** `false` keeps the socket closed. */
  autoConnect?: boolean;
  /** A new key replaces the socket by a new one. */
  key: string;
}

export type Listeners<Events> = {
  [Event in keyof Events]?: (payload: Partial<Events[Event]>, socket: EventSocket) => void;
};

/** A Socket.IO connection that closes with its component. */
export function useSocketIO<Events>(
  address: string,
  { autoConnect = true, key, path, query }: Options,
  listeners: Listeners<Events>,
) {
  /** Undefined until the first attempt ends, null while disconnected. */
  const [socket, setSocket] = useState<EventSocket | null>();

  const callListener = useEffectEvent((event: string, payload: unknown, opened: EventSocket) =>
    listeners[event as keyof Events]?.(payload ?? {}, opened),
  );
  const newestQuery = useEffectEvent(query);
  const open = useEffectEvent(() => {
    const opened: EventSocket = openEventSocket(
      address,
      { path, query: () => newestQuery() },
      {
        onConnection: (isUp) => setSocket(isUp ? opened : null),
        // Events whose first listener comes later are not received.
        events: Object.keys(listeners),
        onEvent: (event, payload) => callListener(event, payload, opened),
      },
    );
    return () => {
      opened.close();
      setSocket(undefined);
    };
  });

  useEffect(() => {
    if (autoConnect) return open();
  }, [autoConnect, key]);

  const isConnected = socket === undefined ? undefined : !!socket;
  return [isConnected, socket ?? undefined] as const;
}
