import type { MqttClient } from 'mqtt';
import { noteAnswer, reportError } from '../reportError';
import { withoutMarks } from './directionMarks';
import { toHttps } from './toHttps';

interface BrokerEvents {
  onConnect: () => void;
  onMessage: (topic: string, text: string) => void;
}

export type Broker = Pick<MqttClient, 'connected' | 'publish' | 'subscribe' | 'unsubscribe' | 'end'>;

/**
 * Connects to an MQTT 5 broker over WebSocket, with a clean start and QoS 0 for all messages. The client reconnects by
 * itself, also after the broker has disconnected it.
 */
export async function connectBroker(address: string, clientId: string, events: BrokerEvents): Promise<Broker> {
  const { connect } = await import('mqtt');
  const client = connect(toHttps(address), {
    clientId,
    protocolVersion: 5,
    reconnectPeriod: 5000,
    // A broker that is busy or starting refuses connections for a while.
    reconnectOnConnackError: true,
    // `onConnect` subscribes to the current topics. The client would also restore topics unsubscribed while offline.
    resubscribe: false,
    keepalive: 30,
    // The write cache would allocate 65,536 buffers while the first tab opens.
    writeCache: false,
  });
  client.on('connect', events.onConnect);
  client.on('connect', () => noteAnswer(address, true));
  client.on('offline', () => noteAnswer(address, false));
  client.on('message', (topic, payload) => events.onMessage(topic, withoutMarks(payload.toString())));
  // Without a listener an error would crash the app; the client reconnects by itself.
  client.on('error', reportError);
  return client;
}
