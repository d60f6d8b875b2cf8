/** What the sandbox plays for the kits and apps of others. */
export type { StandIns } from '#/platform/standIns';

/** GET /outside/schemes: address schemes of the apps that count as installed, such as "weixin" and "alipays". */
export type InstalledSchemes = string[];

/** GET /hot-update/check?version=INSTALLED&running=NAME; GET /hot-update/package/NAME answers the package's bytes. */
export interface UpdateInfo {
  /** True when a newer code package is there; the other fields describe it. */
  update: boolean;
  name?: string;
  description?: string;
  /** Set when the package was published; a leading number above 0 forces the update. */
  metaInfo?: string;
}

/** Sent by the WebSocket "/push?id=REGISTRATION", which reaches one device. */
export interface PushNotification {
  notificationEventType: 'notificationArrived' | 'notificationOpened';
  messageID: string;
  title: string;
  content: string;
  extras: { Source?: string; SourceID?: string; CategoryID?: string };
}
