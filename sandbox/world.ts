import type { WebSocket } from 'ws';
import type { ChatRequest } from '#/net/contract/chat';
import type { InstalledSchemes, UpdateInfo } from '#/net/contract/outside';
import { createPeople } from './account/people';
import type { Basis } from './basis';
import { createComments } from './comments/records';
import { contentRecords } from './content/records';
import { hallRecords } from './hall/records';
import { liveRecords } from './live/records';
import { mallRecords } from './mall/records';
import type { ChatFault, ChatRoom } from './messages/records';
import { roomMessages } from './roomChat/records';
import type { Credentials, PartUpload, StoredObject } from './storage/records';
import { reportTypes } from './support/records';
import { systemRecords } from './system/records';
import { beeLevels } from './tasks/records';
import { tvRecords } from './tv/records';
import { banks, honeyRecharges, type Payment, rechargeTiers, treasureRate, vipPlans } from './wallet/records';

export type { User } from './account/people';
export type World = ReturnType<typeof createWorld>;

/** A WebSocket connection to the MQTT broker, the chat or the push service. */
export interface Connection {
  path: string;
  socket: WebSocket;
  /** The connected chat user or device. */
  owner: string | undefined;
  /** In the chat the user's session, at the MQTT broker the client's ID. */
  session?: string;
  topics: Set<string>;
}

export interface Surroundings extends Pick<Basis, 'url'> {
  onVerifyCode?: (receiver: string, code: string) => void;
}

/** Creates the data of all services. The sample login's private data is added by `createSampleWorld`. */
export function createWorld({ url, onVerifyCode }: Surroundings) {
  const users = createPeople(url);
  const basis: Basis = { url, users, now: Date.now() };
  const content = contentRecords(basis);
  const hall = hallRecords(basis);
  return {
    url,
    onVerifyCode,
    /** The difference between the services' clock and the real time, in ms. */
    ahead: 0,
    now() {
      return Date.now() + this.ahead;
    },

    users,
    /** The last verification code by phone number or e-mail address. */
    verifyCodes: new Map<string, { code: string; at: number }>(),
    /** The QR codes scanned for a login, each with the ID of the user who confirmed it. */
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
    /** Submissions that the company's staff would review: reports and applications. */
    inbox: [] as { from: number | undefined; subject: string; content: object }[],

    update: { update: false } as UpdateInfo,

    connections: new Set<Connection>(),
    chatRooms: [] as ChatRoom[],
    /** Simulated failures of the next chat calls, by function name. */
    chatFaults: new Map<ChatRequest['call'], ChatFault>(),
    installedApps: ['weixin', 'alipay', 'alipays', 'alipayhk'] as InstalledSchemes,
    credentials: [] as Credentials[],
    objects: new Map<string, StoredObject>(),
    uploads: new Map<string, PartUpload>(),
  };
}
