import type { WebSocket } from 'ws';
import type { InstalledSchemes, UpdateInfo } from '#/net/contract/outside';
import type { ChatRequest } from '#/net/contract/chat';
import type { Basis } from './basis';
import type { ChatFault, ChatRoom } from './messages/records';
import type { Credentials, PartUpload, StoredObject } from './storage/records';
import { createPeople } from './account/people';
import { createComments } from './comments/records';
import { contentRecords } from './content/records';
import { hallRecords } from './hall/records';
import { liveRecords } from './live/records';
import { mallRecords } from './mall/records';
import { roomMessages } from './roomChat/records';
import { reportTypes } from './support/records';
import { systemRecords } from './system/records';
import { beeLevels } from './tasks/records';
import { tvRecords } from './tv/records';
import { banks, honeyRecharges, type Payment, rechargeTiers, treasureRate, vipPlans } from './wallet/records';

export type { User } from './account/people';
export type World = ReturnType<typeof createWorld>;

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

export interface Surroundings {
  /** Where the sandbox answers; pictures and media have whole addresses. */
  url: string;
  onVerifyCode?: (receiver: string, code: string) => void;
}

/** The data of all services. What belongs to the sample login alone is added by `createSampleWorld`. */
export function createWorld({ url, onVerifyCode }: Surroundings) {
  const users = createPeople(url);
  const basis: Basis = { url, users, now: Date.now() };
  const content = contentRecords(basis);
  const hall = hallRecords(basis);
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

    ...content,
    ...hall,
    ...liveRecords(basis),
    ...tvRecords(basis),
    ...mallRecords(url),
    ...systemRecords(url),
    comments: createComments(content.items, hall.resources, basis),
    roomMessages: roomMessages(basis),

    vipPlans,
    honeyRecharges,
    rechargeTiers,
    banks,
    beeLevels,
    treasureRate,
    reportTypes,
    payments: [] as Payment[],
    /** What waits for somebody of the company: reports, subtitles, applications. */
    inbox: [] as { from: number | undefined; subject: string; content: object }[],

    update: { update: false } as UpdateInfo,

    connections: new Set<Connection>(),
    chatRooms: [] as ChatRoom[],
    /** What goes wrong with the next chat call of a name. */
    chatFaults: new Map<ChatRequest['call'], ChatFault>(),
    installedApps: ['weixin', 'alipay', 'alipays', 'alipayhk'] as InstalledSchemes,
    credentials: [] as Credentials[],
    objects: new Map<string, StoredObject>(),
    uploads: new Map<string, PartUpload>(),
  };
}
