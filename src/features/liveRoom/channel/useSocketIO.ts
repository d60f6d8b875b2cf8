import { useEffect, useEffectEvent, useState } from 'react';
import { type EventSocket, openEventSocket } from '#/platform/connections/eventSocket';

interface Options {
  path: string;
  /** Read when the socket opens. */
  query: () => object;
  /** The socket is open while this is true. */
  autoConnect?: boolean;
  /** A new key opens a new socket. */
  key?: string;
}

type Listeners<Events> = { [Event in keyof Events]?: (payload: Partial<Events[Event]>, socket: EventSocket) => void };

/** A socket that closes with its component. Returns whether it is connected, and the socket while it is. */
export function useSocketIO<Events>(
  address: string,
  { autoConnect = true, key, path, query }: Options,
  listeners: Listeners<Events>,
) {
  const [connected, setConnected] = useState<EventSocket>();

  const hear = useEffectEvent((event: string, payload: unknown, socket: EventSocket) =>
    listeners[event as keyof Events]?.(payload ?? {}, socket),
  );
  const open = useEffectEvent(() => {
    const socket: EventSocket = openEventSocket(
      address,
      { path, query: query() },
      {
        onConnection: (isConnected) => setConnected(isConnected ? socket : undefined),
        events: Object.keys(listeners),
        onEvent: (event, payload) => hear(event, payload, socket),
      },
    );
    return () => {
      socket.close();
      setConnected(undefined);
    };
  });

  useEffect(() => {
    if (autoConnect) return open();
  }, [autoConnect, key]);

  return [!!connected, connected] as const;
}
