/** Data of the sandbox's stand-ins for vendors' SDKs and other apps. */
export type { StandIns } from '#/platform/vendors/standIns';

/** Answer of GET /outside/schemes: schemes of the apps that count as installed, such as "weixin" and "alipays". */
export type InstalledSchemes = string[];

/**
 * Answer of GET /hot-update/check?version=INSTALLED&running=NAME; GET /hot-update/package/NAME returns the package
 * itself.
 */
export type { UpdateInfo } from '#/platform/lifecycle/updatePackages';

/** Message on the WebSocket /push?id=REGISTRATION, which delivers push notifications to one device. */
export type { PushNotification } from '#/platform/connections/push';
