/** The sandbox's stand-ins for outside SDKs and apps. */
export type { StandIns } from '#/platform/vendors/standIns';

/** GET /outside/schemes: address schemes of the apps that count as installed, such as "weixin" and "alipays". */
export type InstalledSchemes = string[];

/** GET /hot-update/check?version=INSTALLED&running=NAME; GET /hot-update/package/NAME answers the package's bytes. */
export type { UpdateInfo } from '#/platform/lifecycle/hotUpdate';

/** Sent by the WebSocket "/push?id=REGISTRATION", which reaches one device. */
export type { PushNotification } from '#/platform/connections/push';
