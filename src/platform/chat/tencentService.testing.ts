/** A fake of Tencent's chat service, at the other end of the SDK's socket. It answers the commands that the app needs. */

/** The fields of all commands' requests. */
interface Body {
  To_Account: string;
  Peer_Account: string;
  GroupId: string;
  GroupIdList: string[];
  Name: string;
  UserItem: { To_Account: string }[];
  MemberList: { Member_Account: string }[];
  MsgBody: unknown;
  MsgRandom: number;
  Random: number;
  MsgClientTime: number;
  MaxCnt: number;
  LastMsgTime: number;
  MsgKey: string;
  ReqMsgSeq: number;
  ReqMsgNumber: number;
  Limit: number;
  Offset: number;
  rpt_upload_object: { str_file_name: string; uint32_file_type: number }[];
}

const EVENTS = { groupMessage: 3, groupNotice: 4, message: 9, notice: 10 };

interface StoredMessage {
  From_Account: string;
  MsgSeq: number;
  MsgRandom: number;
  MsgTimeStamp: number;
  MsgClientTime: number;
  TinyId: string;
  MsgBody: unknown;
  /** For a group notice. */
  Event?: number;
  /** The message's flags; 8 means withdrawn. */
  MsgFlagBits?: number;
  /** 1 for the placeholder of an expired message. */
  IsPlaceMsg?: number;
}

/** Time in ms between request and answer. */
export const ROUND_TRIP = 40;

const UPLOADS = 'https://uploads.test/';
/** File type of uploads for which the service makes a snapshot. */
const VIDEO = 2;

const sockets = new Set<Socket>();
const chats = new Map<string, StoredMessage[]>();
const members = new Map<string, string[]>();
const names = new Map<string, string>();
/** The commands of all requests. */
const requests: string[] = [];
/** Fields of each uploaded form. */
const uploads: Record<string, string | undefined>[] = [];
/** Milliseconds until the answer to a command, to an 'upload' or to 'any' command. */
const delays = new Map<string, number>();
/** Error codes by command. */
const refusals = new Map<string, number>();
let isOnline = true;

const seconds = () => Math.floor(Date.now() / 1000);
const tinyID = (userID: string) => `tiny${userID}`;
const nameOf = (groupID: string) => names.get(groupID) ?? groupID;
/** The key of a one-to-one chat; that of a group is its ID. */
const pair = (one: string, other: string) => [one, other].sort().join();

function chatOf(key: string) {
  const chat = chats.get(key) ?? [];
  chats.set(key, chat);
  return chat;
}

/** Adds a message, unless the chat has it already. */
function add(key: string, From_Account: string, message: Partial<StoredMessage>) {
  const chat = chatOf(key);
  const known = message.MsgRandom && chat.find(({ MsgRandom }) => MsgRandom === message.MsgRandom);
  if (known) return known;
  const MsgSeq = chat.length + 1;
  const numbers = { MsgSeq, MsgRandom: MsgSeq, MsgTimeStamp: seconds(), MsgClientTime: seconds() };
  const added: StoredMessage = { From_Account, TinyId: tinyID(From_Account), MsgBody: [], ...numbers, ...message };
  chat.push(added);
  return added;
}

/** Returns 0 after a failure, 1 if added, 2 if already a member. Accounts that begin with "nobody" do not exist. */
function addMember(groupID: string, userID: string) {
  const group = members.get(groupID)!;
  if (group.includes(userID)) return 2;
  if (userID.startsWith('nobody')) return 0;
  group.push(userID);
  return 1;
}

/** Carries out each command as soon as it is sent; only the answer takes time. */
const answers: Record<string, (body: Body, userID: string) => object> = {
  wslogin: (_, userID) => ({ A2Key: userID, TinyId: tinyID(userID), HelloInterval: 120, TimeStamp: seconds() }),
  black_list_get: () => ({ StartIndex: 0, CurruentSequence: 0, BlackListItem: [] }),
  page_get: () => ({ CompleteFlag: 1, SessionItem: [] }),
  portrait_get_all: ({ UserItem }) => ({
    UserProfileItem: UserItem.map(({ To_Account }) => ({ To_Account, ProfileItem: [] })),
  }),
  sendmsg: ({ To_Account, MsgBody, MsgRandom, MsgClientTime }, userID) => {
    const { MsgTimeStamp } = add(pair(userID, To_Account), userID, { MsgBody, MsgRandom, MsgClientTime });
    return { MsgTime: MsgTimeStamp, MsgKey: '' };
  },
  getroammsg: ({ Peer_Account, MaxCnt, LastMsgTime, MsgKey }, userID) => {
    const chat = chatOf(pair(userID, Peer_Account));
    // The key of a next page is the index at which the page before it began.
    const end = MsgKey
      ? Number(MsgKey)
      : chat.filter(({ MsgTimeStamp }) => !LastMsgTime || MsgTimeStamp <= LastMsgTime).length;
    const start = Math.max(0, end - MaxCnt);
    const MsgList = chat.slice(start, end).map((message) => ({ ...message, To_Account: Peer_Account }));
    if (!start) return { Complete: 1, MsgList };
    return { Complete: 0, MsgList, MsgKey: String(start), LastMsgTime: chat[start]!.MsgTimeStamp };
  },
  send_group_msg: ({ GroupId, MsgBody, Random, MsgClientTime }, userID) => {
    const { MsgTimeStamp, MsgSeq } = add(GroupId, userID, { MsgBody, MsgRandom: Random, MsgClientTime });
    return { MsgTime: MsgTimeStamp, MsgSeq };
  },
  group_msg_get: ({ GroupId, ReqMsgSeq, ReqMsgNumber }) => {
    const last = Math.min(ReqMsgSeq, chatOf(GroupId).length);
    const page = chatOf(GroupId).slice(Math.max(0, last - ReqMsgNumber), last);
    const RspMsgList = page
      .map(({ MsgRandom, ...one }) => ({ ...one, Random: MsgRandom, ToGroupId: GroupId, GroupInfo: { GroupId } }))
      .reverse();
    const NextReqMsgSeq = last - page.length;
    // 2 means that the whole history has been read, 1 only that this page is complete.
    return { GroupId, RspMsgList, NextReqMsgSeq, IsFinished: NextReqMsgSeq ? 1 : 2 };
  },
  simple_sig: ({ rpt_upload_object: [file] }) => ({
    rpt_pre_sig: [
      {
        str_upload_url: UPLOADS,
        str_download_url: `https://files.test/${file?.str_file_name}`,
        str_file_key: 'key',
        ...(file?.uint32_file_type === VIDEO && { str_snapshot_url: 'https://files.test/make-snapshot' }),
      },
    ],
  }),
  video_cover: () => ({ download_url: 'https://files.test/snapshot.jpg' }),
  create_group: ({ Name, MemberList = [] }, userID) => {
    members.set(Name, [userID, ...MemberList.map(({ Member_Account }) => Member_Account)]);
    return { GroupId: Name };
  },
  modify_group_base_info: ({ GroupId, Name }) => {
    names.set(GroupId, Name);
    return {};
  },
  add_group_member: ({ GroupId, MemberList }) => ({
    MemberList: MemberList.map((member) => ({ ...member, Result: addMember(GroupId, member.Member_Account) })),
  }),
  get_joined_group_list: () => ({ GroupIdList: [...members.keys()].map(groupRecord), TotalCount: members.size }),
  get_group_self_member_info: ({ GroupIdList }) => ({ GroupInfo: GroupIdList.map(groupRecord) }),
  get_group_member_info: ({ GroupId, Limit, Offset }) => ({
    MemberList: members
      .get(GroupId)!
      .slice(Offset, Offset + Limit)
      .map((Member_Account) => ({ Member_Account })),
  }),
};

const groupRecord = (GroupId: string) => ({
  GroupId,
  Name: nameOf(GroupId),
  NextMsgSeq: chatOf(GroupId).length + 1,
});

class Socket {
  onopen?: (event: object) => void;
  onclose?: (event: object) => void;
  onmessage?: (event: { data: ArrayBuffer }) => void;
  userID = '';
  constructor() {
    sockets.add(this);
    setTimeout(() => (isOnline ? this.onopen?.({}) : this.close()), ROUND_TRIP);
  }
  send(data: ArrayBuffer) {
    if (!isOnline) return;
    const { head, body } = JSON.parse(Buffer.from(data).toString());
    const command = head.servcmd.split('.')[1]!;
    // Some of the SDK's requests name no user. They belong to the user of the request before.
    this.userID = head.a2 || head.identifier || this.userID;
    requests.push(command);
    const ErrorCode = refusals.get(command) ?? 0;
    const answer = ErrorCode ? { ActionStatus: 'FAIL' } : answers[command]?.(body, this.userID);
    setTimeout(
      () => this.tell({ head, body: { ActionStatus: 'OK', ErrorCode, ErrorInfo: '', ...answer } }),
      delays.get(command) ?? delays.get('any') ?? ROUND_TRIP,
    );
  }
  tell(message: object) {
    const { buffer } = new Uint8Array(Buffer.from(JSON.stringify(message)));
    if (isOnline) this.onmessage?.({ data: buffer });
  }
  close() {
    sockets.delete(this);
    this.onclose?.({ code: 1000 });
  }
}

/** Sends a message to a user or a group, and notifies those who are connected. */
function say(from: string, to: string, Text: string, more: Partial<StoredMessage> = {}) {
  const isGroup = members.has(to);
  const message = { MsgBody: [{ MsgType: 'TIMTextElem', MsgContent: { Text } }], ...more };
  const stored = add(isGroup ? to : pair(from, to), from, message);
  const event = isGroup
    ? { Event: EVENTS.groupMessage, GroupMsgArray: [{ ...stored, ToGroupId: to, GroupInfo: { GroupId: to } }] }
    : { Event: EVENTS.message, C2cMsgArray: [{ ...stored, To_Account: to }] };
  notify(isGroup ? members.get(to)! : [to], 'im_open_push.msg_push', event);
}

function notify(userIDs: string[], servcmd: string, event: object) {
  for (const socket of sockets) {
    if (userIDs.includes(socket.userID)) socket.tell({ head: { servcmd }, body: { EventArray: [event] } });
  }
}

type Form = { getParts(): { fieldName: string; string?: string; uri?: string }[] };

/** A fake of React Native's `XMLHttpRequest`, which can upload local files. */
class UploadRequest {
  address = '';
  status = 0;
  upload: { onprogress?(progress: { loaded: number; total: number }): void } = {};
  onload?: () => void;
  onabort?: () => void;
  ontimeout?: () => void;
  /** Timeout in ms; the initial value is the default of iPhones. */
  timeout = 60_000;
  timers: ReturnType<typeof setTimeout>[] = [];
  open(_method: string, address: string) {
    this.address = address;
  }
  abort() {
    this.timers.forEach(clearTimeout);
    this.onabort?.();
  }
  send(form: Form) {
    if (this.address !== UPLOADS) return;
    uploads.push(Object.fromEntries(form.getParts().map((part) => [part.fieldName, part.uri ?? part.string])));
    const time = delays.get('upload') ?? 2 * ROUND_TRIP;
    const progress = () => this.upload.onprogress?.({ loaded: 1, total: 2 });
    const succeed = () => {
      this.status = 200;
      this.onload?.();
    };
    const end = time <= this.timeout ? succeed : () => this.ontimeout?.();
    this.timers = [setTimeout(progress, time / 2), setTimeout(end, Math.min(time, this.timeout))];
  }
}

export const service = {
  requests,
  uploads,
  /** The last message of a one-to-one chat, as it was sent. */
  lastOf: (one: string, other: string) => chatOf(pair(one, other)).at(-1)?.MsgBody as { MsgContent: object }[],
  nameOf,
  membersOf: (groupID: string) => members.get(groupID),
  say,
  /** Withdraws the last message of a one-to-one chat, and notifies `to`. */
  withdraw(from: string, to: string) {
    const message = chatOf(pair(from, to)).at(-1)!;
    message.MsgFlagBits = 8;
    const C2cWithdrawInfoArray = [{ ...message, To_Account: to }];
    const notice = { WithdrawC2cMsgNotify: { C2cWithdrawInfoArray } };
    notify([to], 'im_open_push.msg_push', { Event: EVENTS.notice, C2cNotifyMsgArray: [notice] });
  },
  /** Creates a group. The SDK loads its list of groups when it signs in. */
  addGroup: (groupID: string, userIDs: string[]) => void members.set(groupID, userIDs),
  /** Adds a group notice without notifying anybody. */
  tip: (groupID: string, from: string, MsgBody: object) =>
    void add(groupID, from, { Event: EVENTS.groupNotice, MsgBody }),
  /** Adds placeholders of expired messages, as the real service keeps them. */
  expire(groupID: string, count: number) {
    for (let index = 0; index < count; index += 1) add(groupID, '', { IsPlaceMsg: 1 });
  },
  /** Signs the user out: by default because of a sign-in on another phone, with 3 by the service itself. */
  kickOut(userID: string, KickType: 1 | 3 = 1) {
    const notice = { KickoutMsgNotify: { KickType, NewInstInfo: {} } };
    notify([userID], 'im_open_status.stat_forceoffline', { Event: EVENTS.notice, C2cNotifyMsgArray: [notice] });
  },
  slowDown: (command: string, time: number) => void delays.set(command, time),
  refuse: (command: string, code: number) => void refusals.set(command, code),
  recover() {
    delays.clear();
    refusals.clear();
  },
  setOnline(value: boolean) {
    isOnline = value;
    if (!isOnline) [...sockets].forEach((socket) => socket.close());
  },
};

// Globals by which the SDK detects React Native, and the socket that it uses.
Object.assign(globalThis, {
  ReactNative: {},
  navigator: {},
  WebSocket: Socket,
  XMLHttpRequest: UploadRequest,
  FormData: jest.requireActual('react-native/Libraries/Network/FormData').default,
});
