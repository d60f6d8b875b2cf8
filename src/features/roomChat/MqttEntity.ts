import { type Broker, connectBroker } from '#/platform/connections/broker';
import { device } from '#/platform/device/device';
import { emitEvent } from '#/utils/appEvents';
import { ignoreError } from '#/platform/ignoreError';
import { getSysConfigValueByKey } from '#/features/sysConfig';
import { buildConfig } from '#/config/buildConfig';

const CHECK_INTERVAL = 5000;

type RoomKind = 'live' | 'tv';
export type Topic = `${RoomKind}_${number}`;

export const eventOf = (topic: string) => topic.split('_', 1)[0] as RoomKind;

/**
 * The app's one connection to the message broker, which carries the chats of live rooms and TV channels. A topic is made
 * of a name, "_" and an id; what arrives on it is passed on as the app event of that name.
 */
export class MqttEntity {
  private static instance: MqttEntity | undefined;

  private client: Broker | undefined;
  private timeID: ReturnType<typeof setInterval> | undefined;
  /** One entry for each open room. The same room can be open twice. */
  private topics: string[] = [];
  private lastInit = 0;

  /** Every construction gives the same instance. */
  constructor() {
    if (MqttEntity.instance) return MqttEntity.instance;
    MqttEntity.instance = this;
  }

  /** Connects anew, in place of the connection that exists. */
  async init() {
    const address = getSysConfigValueByKey('emqxUrl');
    this.endClient();
    const turn = ++this.lastInit;
    const client = await connectBroker(address || buildConfig.MQTT_RUL, `CLIENT_ID_${device.os}${Date.now()}`, {
      onConnect: () => new Set(this.topics).forEach((topic) => client.subscribe(topic)),
      onMessage: (topic, text) => emitEvent(eventOf(topic), { topic, text }),
      onDisconnect: () => this.watchConnection(),
    });
    if (turn === this.lastInit) this.client = client;
    else client.end(true);
  }

  publishMessage(topic: string, message: string) {
    if (this.client?.connected) this.client.publish(topic, message);
  }

  getClient() {
    return this.client;
  }

  /** While there is no connection the topic is only remembered. */
  clientSubscribe(topic: string) {
    this.topics.push(topic);
    if (this.client?.connected) this.client.subscribe(topic);
  }

  clientUnsubscribe(topic: string) {
    const position = this.topics.indexOf(topic);
    this.topics = this.topics.filter((_, at) => at !== position);
    if (this.client?.connected && !this.topics.includes(topic)) this.client.unsubscribe(topic);
  }

  clearMqttEntity() {
    clearInterval(this.timeID);
    this.lastInit += 1;
    this.endClient();
    MqttEntity.instance = undefined;
  }

  private endClient() {
    // Without a connection, a graceful end would never complete.
    this.client?.end(!this.client.connected);
    this.client = undefined;
  }

  /** Reconnects after the broker has ended the connection, unless something else has done so. */
  private watchConnection() {
    clearInterval(this.timeID);
    this.timeID = setInterval(() => {
      if (!this.client?.connected) this.init().catch(ignoreError);
    }, CHECK_INTERVAL);
  }
}
