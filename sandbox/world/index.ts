import type { WebSocket } from 'ws';
import type { RoomChatMessage } from '#/net/contract/comments';
import type { InstalledSchemes, UpdateInfo } from '#/net/contract/outside';
import type { Payment } from '../services/payments';
import type { Credentials, PartUpload, StoredObject } from '../services/storage';
import { liveRooms, stars, tvChannels, tvTurns } from './air';
import { HOT_WORDS } from './articles';
import { firstCategoryIDs, hallClassifies, newsCategories, videoCategories } from './categories';
import { createComments, createItems, createResources, hallAreas, hallCategories } from './content';
import { banks, bannerTexts, gathers, liveGifts, mallBanners, products, rechargeTiers } from './mall';
import { adverts, beeLevels, contestants, honeyRecharges, reportTypes, treasureRate, vipPlans } from './offers';
import { createPeople } from './people';
import { fillSampleAccount } from './sample';
import { appVersions, regions, shopConfig, sysConfig } from './system';

export type { User } from './people';
export type World = ReturnType<typeof createData>;

/** An open socket of the broker, the chat or the push service. */
export interface Connection {
  path: string;
  socket: WebSocket;
  /** Who is at the other end: a chat user or a device. */
  owner: string | undefined;
  /** The sign-in by which a chat user came. */
  session?: string;
  topics: Set<string>;
}

interface Surroundings {
  /** Where the sandbox answers; pictures and media have whole addresses. */
  url: string;
  onVerifyCode?: (receiver: string, code: string) => void;
}

function createData({ url, onVerifyCode }: Surroundings) {
  const now = Date.now();
  const users = createPeople(url);
  const items = createItems(url, users, now);
  const resources = createResources(url, users, now);
  const targets = [
    ...items.map(({ ID: id }) => ({ type: 6, id })),
    ...resources.map(({ ID: id }) => ({ type: 5, id })),
  ];
  return {
    url,
    onVerifyCode,
    /** How far the services' clock runs ahead, in milliseconds. */
    ahead: 0,
    now() {
      return Date.now() + this.ahead;
    },

    users,
    /** The code last sent to a phone number or e-mail address. */
    verifyCodes: new Map<string, { code: string; at: number }>(),
    /** QR tickets of other clients, and who has let them in. */
    usedTickets: new Map<string, number>(),

    items,
    resources,
    comments: createComments(targets, users, now),
    /** What was said in the rooms of the broker, the latest first. */
    roomMessages: new Map<string, RoomChatMessage[]>(),
    newsCategories,
    firstCategoryIDs,
    videoCategories,
    hallClassifies,
    hallAreas,
    hallCategories,
    /** Programmes that may not be played in this region. */
    blockedHere: [17],
    hotWords: HOT_WORDS.map((Content) => ({ Content })),
    contestants: contestants(url),
    adverts: adverts(url),
    stars,
    liveRooms: liveRooms(url, users),
    tvChannels: tvChannels(url),
    tvTurns,

    gathers,
    products: products(url),
    mallBanners: mallBanners(url),
    bannerTexts,
    liveGifts: liveGifts(url),
    banks,
    rechargeTiers,

    vipPlans,
    honeyRecharges,
    beeLevels,
    treasureRate,
    reportTypes,
    payments: [] as Payment[],
    /** What waits for somebody of the company: reports, subtitles, applications. */
    inbox: [] as { from: number | undefined; subject: string; content: object }[],

    sysConfig: sysConfig(url),
    appVersions: appVersions(url),
    shopConfig,
    regions,
    update: { update: false } as UpdateInfo,

    connections: new Set<Connection>(),
    installedApps: ['weixin', 'alipay', 'alipays', 'alipayhk'] as InstalledSchemes,
    credentials: [] as Credentials[],
    objects: new Map<string, StoredObject>(),
    uploads: new Map<string, PartUpload>(),
  };
}

/** All that the services know, as it is before the first request. */
export function createWorld(surroundings: Surroundings): World {
  const world = createData(surroundings);
  fillSampleAccount(world);
  return world;
}
