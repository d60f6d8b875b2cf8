import { type Broker, connectBroker } from '#/platform/broker';
import { device } from '#/platform/device';
import { emitEvent } from '#/platform/events';
import { getSysConfigValueByKey } from '#/features/sysConfig';
import { buildConfig } from '#/config/buildConfig';
import { ignoreError } from '#/utils/ignoreError';

const CHECK_INTERVAL = 5000;

/**
 * The app's one connection to the message broker, which carries the chats of live rooms and TV channels. A topic is made
 * of a name, "_" and an id; what arrives on it is passed on as the app event of that name.
 */
export class MqttEntity {
  private static instance: MqttEntity | undefined;

  private client: Broker | undefined;
  private timeID: ReturnType<typeof setInterval> | undefined;
  private curTopic = '';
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
      onConnect: () => this.curTopic && client.subscribe(this.curTopic),
      onMessage: (topic, text) => emitEvent(topic.split('_', 1)[0] as 'live' | 'tv', text),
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
    this.curTopic = topic;
    if (this.client?.connected) this.client.subscribe(topic);
  }

  clientUnsubscribe(topic: string) {
    this.curTopic = '';
    if (this.client?.connected) this.client.unsubscribe(topic);
  }

  clearMqttEntity() {
    clearInterval(this.timeID);
    this.lastInit += 1;
    this.endClient();
    MqttEntity.instance = undefined;
  }

  private endClient() {
    // Without a connection there is nothing to say goodbye to.
    this.client?.end(!this.client.connected);
    this.client = undefined;
  }

  /** After the broker has sent the app away, connects anew as long as nothing else does. */
  private watchConnection() {
    clearInterval(this.timeID);
    this.timeID = setInterval(() => {
      if (!this.client?.connected) this.init().catch(ignoreError);
    }, CHECK_INTERVAL);
  }
}
