import { firstCategoryIDs, hallClassifies, newsCategories, videoCategories } from './categories';
import { gathers, liveGifts, mallBanners } from './mall';
import { createPeople } from './people';
import { appVersions, regions, shopConfig, sysConfig } from './system';

import type { UpdateInfo } from '#/net/contract/outside';
import type { WebSocket } from 'ws';
import type { Payment } from '../services/payments';
import type { StoredObject, Credentials, PartUpload } from '../services/storage';

export type { User } from './people';
export type World = ReturnType<typeof createWorld>;

/** An open socket of the broker, the chat or the push service. */
export interface Connection {
  path: string;
  socket: WebSocket;
  /** Who is at the other end: a chat user or a device. */
  owner: string | undefined;
  topics: Set<string>;
}

interface Surroundings {
  /** Where the sandbox answers; pictures and media have whole addresses. */
  url: string;
  onVerifyCode?: (receiver: string, code: string) => void;
}

/** All that the services know, as it is before the first request. */
export function createWorld({ url, onVerifyCode }: Surroundings) {
  return {
    url,
    onVerifyCode,
    /** How far the services' clock runs ahead, in milliseconds. */
    ahead: 0,
    now() {
      return Date.now() + this.ahead;
    },
    connections: new Set<Connection>(),
    installedApps: ['weixin', 'alipay', 'alipays', 'alipayhk'],
    update: { update: false } as UpdateInfo,
    payments: [] as Payment[],
    credentials: [] as Credentials[],
    objects: new Map<string, StoredObject>(),
    uploads: new Map<string, PartUpload>(),
    users: createPeople(url),
    sysConfig: sysConfig(url),
    appVersions: appVersions(url),
    shopConfig,
    regions,
    newsCategories,
    firstCategoryIDs,
    videoCategories,
    hallClassifies,
    gathers,
    mallBanners: mallBanners(url),
    liveGifts: liveGifts(url),
  };
}
