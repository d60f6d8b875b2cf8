import { buildConfig } from '#/config/buildConfig';
import { getSysConfigValueByKey } from '#/features/sysConfig';
import { type Broker, connectBroker } from '#/platform/connections/broker';
import { device } from '#/platform/device/device';
import { emitEvent } from '#/utils/appEvents';
import { generateShortId } from '#/utils/lists';

/** The client id has random digits, as the broker disconnects a client when another one connects with the same id. */
const createClientId = () => `CLIENT_ID_${device.os}${Date.now()}${generateShortId()}`;

type RoomKind = 'live' | 'tv';
export type Topic = `${RoomKind}_${number}`;

export const eventOf = (topic: string) => topic.split('_', 1)[0] as RoomKind;

/**
 * The app's connection to the message broker for the chats of live rooms and TV channels. A topic consists of a name,
 * "_" and an id; its messages are sent as the app event with that name.
 */
export class MqttEntity {
  private static instance: MqttEntity | undefined;

  private client: Broker | undefined;
  /** Topics of all open rooms; a topic is listed twice when its room is open twice. */
  private topics: string[] = [];
  private lastInit = 0;

  /** A singleton: every `new` returns the same instance. */
  constructor() {
    if (MqttEntity.instance) return MqttEntity.instance;
    MqttEntity.instance = this;
  }

  /** Connects to the broker, replacing an existing connection. */
  async init() {
    const address = getSysConfigValueByKey('emqxUrl');
    this.endClient();
    const turn = ++this.lastInit;
    const client = await connectBroker(address || buildConfig.MQTT_RUL, createClientId(), {
      onConnect: () => {
        new Set(this.topics).forEach((topic) => client.subscribe(topic));
        emitEvent('BROKER_CONNECTED');
      },
      onMessage: (topic, text) => emitEvent(eventOf(topic), { topic, text }),
    });
    if (turn === this.lastInit) this.client = client;
    // Meanwhile another call has replaced or ended the connection.
    else client.end(true);
  }

  publishMessage(topic: string, message: string) {
    if (this.client?.connected) this.client.publish(topic, message);
  }

  getClient() {
    return this.client;
  }

  /** Subscribes to a topic; while offline the topic is stored and subscribed later. */
  clientSubscribe(topic: string) {
    this.topics.push(topic);
    if (this.client?.connected) this.client.subscribe(topic);
  }

  clientUnsubscribe(topic: string) {
    const position = this.topics.indexOf(topic);
    this.topics = this.topics.filter((_, index) => index !== position);
    if (this.client?.connected && !this.topics.includes(topic)) this.client.unsubscribe(topic);
  }

  /** Disconnects from the broker. The next `new` returns another instance, without the topics of open rooms. */
  clearMqttEntity() {
    // Cancels an `init` that is still connecting.
    this.lastInit += 1;
    this.endClient();
    MqttEntity.instance = undefined;
  }

  private endClient() {
    // A disconnected client is closed by force, since closing it gracefully would never complete.
    this.client?.end(!this.client.connected);
    this.client = undefined;
  }
}
