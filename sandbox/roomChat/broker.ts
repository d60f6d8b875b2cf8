import { generate, type Packet, parser } from 'mqtt-packet';
import type { RoomChatMessage } from '#/net/contract/comments';
import type { Connection, World } from '../world';

const MQTT_5 = { protocolVersion: 5 };

/** Reasons for which a broker refuses or disconnects a client. */
const UNSUPPORTED_VERSION = 0x84;
const SHUTTING_DOWN = 0x8b;
const TAKEN_OVER = 0x8e;

/** A minimal MQTT 5 broker for the chats of TV channels and activity lives: QoS 0, no wildcards, nothing retained. */
export function broker(connection: Connection, world: World) {
  const { socket, topics } = connection;
  const reply = (packet: Packet) => socket.send(generate(packet, MQTT_5));
  const stream = parser();

  stream.on('packet', (packet: Packet) => {
    switch (packet.cmd) {
      case 'connect':
        clients(world)
          .filter(({ session }) => session === packet.clientId)
          .forEach((former) => dismiss(former, TAKEN_OVER));
        connection.session = packet.clientId;
        return reply({
          cmd: 'connack',
          sessionPresent: false,
          reasonCode: packet.protocolVersion === 5 ? 0 : UNSUPPORTED_VERSION,
          properties: { maximumQoS: 0, retainAvailable: false, wildcardSubscriptionAvailable: false },
        });
      case 'subscribe':
        packet.subscriptions.forEach(({ topic }) => topics.add(topic));
        return reply({ cmd: 'suback', messageId: packet.messageId, granted: packet.subscriptions.map(() => 0) });
      case 'unsubscribe':
        packet.unsubscriptions.forEach((topic) => topics.delete(topic));
        return reply({ cmd: 'unsuback', messageId: packet.messageId, granted: packet.unsubscriptions.map(() => 0) });
      case 'publish':
        return publish(world, packet.topic, packet.payload.toString());
      case 'pingreq':
        return reply({ cmd: 'pingresp' });
      case 'disconnect':
        return socket.close();
    }
  });
  stream.on('error', () => socket.terminate());
  socket.on('message', (bytes: Buffer) => stream.parse(bytes));
}

const clients = (world: World) => [...world.connections].filter(({ path }) => path === '/mqtt');

/** Adds a chat message to the room's history. */
function remember(world: World, topic: string, text: string) {
  try {
    const line: RoomChatMessage = JSON.parse(text);
    world.roomMessages.set(topic, [line, ...(world.roomMessages.get(topic) ?? [])]);
  } catch {
    // Ignores texts that are not JSON.
  }
}

export function publish(world: World, topic: string, text: string) {
  remember(world, topic, text);
  const packet = generate({ cmd: 'publish', topic, payload: text, qos: 0, dup: false, retain: false }, MQTT_5);
  for (const { socket, topics } of clients(world)) if (topics.has(topic)) socket.send(packet);
}

function dismiss({ socket }: Connection, reasonCode: number) {
  socket.send(generate({ cmd: 'disconnect', reasonCode }, MQTT_5));
  socket.close();
}

/** Disconnects all clients, as a broker does when it shuts down. */
export const dismissClients = (world: World) =>
  clients(world).forEach((connection) => dismiss(connection, SHUTTING_DOWN));
