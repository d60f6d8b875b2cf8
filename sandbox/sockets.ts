import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';
import { WebSocketServer } from 'ws';
import { chat } from './messages/chat';
import { broker } from './roomChat/broker';
import type { Connection, World } from './world';

/** The WebSocket services by path. The push service only sends. */
const sockets: Record<string, (connection: Connection, world: World) => void> = {
  '/mqtt': broker,
  '/chat': chat,
  '/push': () => {},
};

const server = new WebSocketServer({ noServer: true });

/** Accepts a WebSocket connection. Returns false if the path belongs to none of the services. */
export function connect(request: IncomingMessage, stream: Duplex, head: Buffer, world: World) {
  const { pathname: path, searchParams } = new URL(request.url ?? '/', world.url);
  const serve = sockets[path];
  if (!serve) return false;
  server.handleUpgrade(request, stream, head, (socket) => {
    const connection: Connection = { path, socket, owner: searchParams.get('id') ?? undefined, topics: new Set() };
    world.connections.add(connection);
    socket.on('close', () => world.connections.delete(connection));
    // Without a listener, an error would end the whole sandbox.
    socket.on('error', () => socket.terminate());
    serve(connection, world);
  });
  return true;
}
