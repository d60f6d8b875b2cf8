import axios from 'axios';
import {
  type ChatKit,
  CONNECTION_LOST,
  GroupAddOptEnum,
  GroupMemberRoleTypeEnum,
  GroupTipsType,
  type ImMessage,
  INVALID_PARAMETERS,
  NOT_SIGNED_IN,
} from './chatProtocol';
import { service } from './tencentService.testing';

const mockNetwork = { tell: (_state: { isConnected: boolean; type: string }) => {} };

jest.mock('@react-native-community/netinfo', () => ({
  addEventListener(tell: typeof mockNetwork.tell) {
    mockNetwork.tell = tell;
    tell({ isConnected: true, type: 'wifi' });
    return () => {};
  },
}));
const mockReport = jest.fn();
jest.mock('../reportError', () => ({ reportError: (error: unknown) => mockReport(error) }));
jest.mock('../files/files', () => ({ openFile: async () => ({ size: 5000 }) }));
jest.useFakeTimers();

// The SDK logs its steps and every failure.
for (const method of ['log', 'info', 'warn', 'error'] as const) jest.spyOn(console, method).mockImplementation();
// The extension `.ts` is needed, or Jest would load the sandbox's version.
const { chat } = jest.requireActual<{ chat: ChatKit }>('./chat.ts');

/** Advances the fake timers by the time that an answer takes, at most by a minute. */
async function soon<Result>(answer: Promise<Result>) {
  let result: { value: Result } | undefined;
  answer.then((value) => (result = { value }));
  for (let waited = 0; !result && waited < 60_000; waited += 20) await jest.advanceTimersByTimeAsync(20);
  if (!result) throw new Error('no answer');
  return result.value;
}

const heard: ImMessage[] = [];
const texts = (messages: ImMessage[] = []) => messages.map(({ textElem }) => textElem?.text);

async function signIn(userID: string) {
  expect(await soon(chat.login(userID, 'signature'))).toMatchObject({ code: 0 });
}

chat.addListener({ onRecvNewMessage: (message) => heard.push(message) });
beforeEach(async () => {
  service.recover();
  await signIn('me-1');
  heard.length = 0;
  service.uploads.length = 0;
});

const getPage = (chatID: string, last?: ImMessage) =>
  (chatID.startsWith('group') ? chat.getGroupHistoryMessageList : chat.getC2CHistoryMessageList)(chatID, 20, last);

async function getOlder(chatID: string, last: ImMessage) {
  const older: ImMessage[] = [];
  for (;;) {
    const { code, desc, data = [] } = await soon(getPage(chatID, older.at(-1) ?? last));
    expect([code, desc]).toEqual([0, undefined]);
    if (!data.length) return older;
    older.push(...data);
  }
}

test.each(['peer-1', 'group-1'])('the history of %s can be read on from any received message', async (chatID) => {
  const isGroup = chatID === 'group-1';
  if (isGroup) {
    service.addGroup(chatID, ['me-1', 'peer-1']);
    await signIn('me-1');
  }
  for (let index = 1; index <= 100; index += 1) {
    service.say('peer-1', isGroup ? chatID : 'me-1', String(index));
    // Four messages in each second, so that some have the same time.
    if (index % 4 === 0) await jest.advanceTimersByTimeAsync(1000);
  }
  const last = heard[40]!;
  const expected = texts(heard.slice(0, 40)).reverse();
  expect(texts(await getOlder(chatID, last))).toEqual(expected);
  // A new sign-in, with which the SDK forgets all messages.
  await signIn('me-1');
  expect(texts(await getOlder(chatID, last))).toEqual(expected);
});

let written = 0;
/** A message as the app creates it. */
const write = (userID: string, content: Partial<ImMessage>): ImMessage => ({
  msgID: `${Math.floor(Date.now() / 1000)}-${++written}`,
  seq: written,
  timestamp: Math.ceil(Date.now() / 1000),
  elemType: 0,
  sender: 'me-1',
  userID,
  ...content,
});

test('a message that is sent again after a lost answer and a new sign-in is stored once', async () => {
  const message = write('peer-2', { textElem: { text: '早' } });
  service.slowDown('sendmsg', 20_000);
  const first = chat.sendMessage(message);
  await jest.advanceTimersByTimeAsync(1000);
  service.kickOut('me-1');
  expect(await soon(first)).toEqual(CONNECTION_LOST);
  service.recover();
  await signIn('me-1');
  const { data: sent } = await soon(chat.sendMessage(message));
  expect(sent).toMatchObject({ msgID: message.msgID, userID: 'peer-2', isSelf: true, status: 2 });
  expect((await soon(getPage('peer-2'))).data).toMatchObject([{ msgID: message.msgID, textElem: { text: '早' } }]);
});

test('a lost connection has its own code, and only a fault of the app is reported', async () => {
  mockReport.mockClear();
  service.slowDown('sendmsg', 20_000);
  expect(await soon(chat.sendMessage(write('peer-2', { textElem: { text: '早' } })))).toMatchObject(CONNECTION_LOST);
  expect(mockReport).not.toHaveBeenCalled();
  expect(await soon(chat.sendMessage(write('peer-2', { elemType: 99 })))).toMatchObject(INVALID_PARAMETERS);
  expect(mockReport).toHaveBeenCalledWith(new Error('Messages of type 99 cannot be sent'));
});

test('a withdrawn message is gone, also from the history and the list of chats', async () => {
  const onRecvMessageRevoked = jest.fn();
  chat.addListener({ onRecvMessageRevoked });
  service.say('peer-4', 'me-1', '早');
  service.say('peer-4', 'me-1', '說錯了');
  service.withdraw('peer-4', 'me-1');
  await jest.advanceTimersByTimeAsync(1000);
  expect(onRecvMessageRevoked.mock.calls).toEqual([[heard[1]!.msgID]]);
  expect(texts((await soon(getPage('peer-4'))).data)).toEqual(['早']);
  const { data } = await soon(chat.getConversation('c2c_peer-4'));
  expect(data).toMatchObject({ userID: 'peer-4', lastMessage: undefined });
});

test('the newest page has the messages that came while offline, however many', async () => {
  service.addGroup('group-2', ['me-1', 'peer-1']);
  service.say('peer-1', 'group-2', 'first');
  await soon(getPage('group-2'));
  service.setOnline(false);
  for (let index = 1; index <= 400; index += 1) service.say('peer-1', 'group-2', String(index));
  service.setOnline(true);
  expect(texts((await soon(getPage('group-2'))).data)[0]).toBe('400');
});

test('many chats can be brought up to date at once, although the SDK limits its calls', async () => {
  const answers = await soon(Promise.all(Array.from({ length: 30 }, (_, index) => getPage(`peer-${index}`))));
  expect(answers.map(({ code }) => code)).toEqual(answers.map(() => 0));
});

test('the chats are back as soon as the network is', async () => {
  mockNetwork.tell({ isConnected: false, type: 'none' });
  service.setOnline(false);
  await jest.advanceTimersByTimeAsync(10_000);
  service.setOnline(true);
  mockNetwork.tell({ isConnected: true, type: 'cellular' });
  await jest.advanceTimersByTimeAsync(1000);
  service.say('peer-1', 'me-1', '回來了');
  expect(texts(heard)).toEqual(['回來了']);
});

test('after a slow sign-out, the next user gets no messages of the previous one', async () => {
  service.say('peer-1', 'me-1', 'for me');
  service.slowDown('wslogout', 12_000);
  chat.logout();
  const login = chat.login('other-1', 'signature');
  await jest.advanceTimersByTimeAsync(1000);
  service.say('peer-1', 'me-1', 'for me too');
  expect((await soon(getPage('peer-1'))).code).not.toBe(0);
  expect(await soon(login)).toMatchObject({ code: 0 });
  expect(await soon(getPage('peer-1'))).toEqual({ code: 0, data: [] });
  expect(texts(heard)).toEqual(['for me']);
});

test('a slow sign-in succeeds in the end, and calls fail until then', async () => {
  service.slowDown('wslogin', 30_000);
  const login = chat.login('other-1', 'signature');
  await jest.advanceTimersByTimeAsync(20_000);
  expect(await soon(getPage('peer-1'))).toMatchObject(NOT_SIGNED_IN);
  expect(await soon(login)).toMatchObject({ code: 0 });
  expect((await soon(getPage('peer-1'))).code).toBe(0);
});

test('all members of a large group are listed', async () => {
  service.addGroup('group-3', ['me-1', ...Array.from({ length: 149 }, (_, index) => `member-${index}`)]);
  await signIn('me-1');
  const members = [];
  let nextSeq = '0';
  do {
    const { data } = await soon(chat.getGroupMemberList('group-3', 0, nextSeq, 150, 0));
    members.push(...data!.memberInfoList);
    nextSeq = data!.nextSeq;
  } while (nextSeq !== '0');
  expect(new Set(members.map(({ userID }) => userID)).size).toBe(150);
});

test('a group’s members are listed before the SDK has its own list of the groups', async () => {
  service.addGroup('group-5', ['me-1', 'peer-1']);
  service.slowDown('get_joined_group_list', 5000);
  await signIn('me-1');
  const { data } = await soon(chat.getGroupMemberList('group-5', 0, '0', 15, 0));
  expect(data?.memberInfoList).toMatchObject([{ userID: 'me-1' }, { userID: 'peer-1' }]);
});

test('a group is made with its members, and gets another name', async () => {
  const role = GroupMemberRoleTypeEnum.V2TIM_GROUP_MEMBER_ROLE_OWNER;
  const memberList = [{ userID: 'me-1', role }, { userID: 'peer-1' }];
  const addOpt = GroupAddOptEnum.V2TIM_GROUP_ADD_ANY;
  const options = { groupType: 'Work', addOpt, approveOpt: addOpt, isAllMuted: false, isSupportTopic: false };
  const group = { groupName: '王小明, 陳志遠', notification: '', introduction: '', memberList };
  const { data: groupID = '' } = await soon(chat.createGroup({ ...group, ...options }));
  expect(service.nameOf(groupID)).toBe('王小明, 陳志遠');
  // The service adds the owner by itself.
  expect(service.membersOf(groupID)).toEqual(['me-1', 'peer-1']);
  const renaming = chat.setGroupInfo({ groupID, groupType: 'Work', groupName: '週末行山' });
  expect(await soon(renaming)).toMatchObject({ code: 0 });
  expect(service.nameOf(groupID)).toBe('週末行山');
});

test('an invitation succeeds only if one of the invited is in the group afterwards', async () => {
  service.addGroup('group-6', ['me-1', 'peer-1']);
  await signIn('me-1');
  const invite = async (...userIDs: string[]) => (await soon(chat.inviteUserToGroup('group-6', userIDs))).code;
  expect(await invite('nobody-1')).not.toBe(0);
  expect(await invite('nobody-1', 'peer-2')).toBe(0);
  expect(await invite('peer-1')).toBe(0);
  expect(service.membersOf('group-6')).toEqual(['me-1', 'peer-1', 'peer-2']);
});

test('a group tells who has left, and its new name', async () => {
  service.addGroup('group-4', ['me-1', 'peer-1']);
  // The service's own types: 2 has left, 6 changed, 3 removed.
  service.tip('group-4', 'peer-1', { OpType: 2, Operator_Account: 'peer-1' });
  service.tip('group-4', 'peer-1', { OpType: 6, Operator_Account: 'peer-1', MsgGroupNewInfo: { GroupName: '行山' } });
  service.tip('group-4', 'peer-1', { OpType: 3, Operator_Account: 'peer-1', List_Account: ['peer-2'] });
  const { data = [] } = await soon(getPage('group-4'));
  expect(data.map(({ groupTipsElem }) => groupTipsElem)).toMatchObject([
    { type: GroupTipsType.kicked, memberList: [{ userID: 'peer-2' }] },
    { type: GroupTipsType.changed, memberList: [], groupChangeInfoList: [{ value: '行山' }] },
    { type: GroupTipsType.quit, memberList: [] },
  ]);
});

const PICTURE = { path: '/photos/a.jpg', imageList: [{ type: 0, width: 400, height: 300 }] };

async function send(content: Partial<ImMessage>) {
  expect(await soon(chat.sendMessage(write('peer-3', content)))).toMatchObject({ code: 0 });
  return service.lastOf('me-1', 'peer-3')[0]!.MsgContent;
}

test('a picture goes out with its progress', async () => {
  const progress: number[] = [];
  chat.addListener({ onSendMessageProgress: (_, share) => progress.push(share) });
  expect(await send({ imageElem: PICTURE })).toMatchObject({ ImageInfoArray: [{ Width: 400, Height: 300 }, {}, {}] });
  expect(service.uploads).toMatchObject([{ key: 'key', file: 'file:///photos/a.jpg' }]);
  // Half of the file, as the whole file counts as 99 percent.
  expect(progress).toEqual([49]);
});

test('a short sound goes out as one second, and a video with its preview', async () => {
  expect(await send({ soundElem: { path: '/sounds/a.m4a', duration: 0.7 } })).toMatchObject({ Second: 1 });
  const video = await send({ videoElem: { videoPath: '/videos/a.mov', duration: 7.4, snapshotWidth: 400 } });
  expect(video).toMatchObject({ VideoSecond: 7, ThumbUrl: 'https://files.test/snapshot.jpg', ThumbWidth: 400 });
});

test('a picture has time to go out on a slow network', async () => {
  service.slowDown('upload', 100_000);
  const sending = chat.sendMessage(write('peer-3', { imageElem: PICTURE }));
  await jest.advanceTimersByTimeAsync(101_000);
  expect(await sending).toMatchObject({ code: 0 });
});

test.each(['simple_sig', 'upload', 'sendmsg'])(
  'a picture whose login ends during its %s is not sent by the next user, who hears nothing of it',
  async (step) => {
    const peer = `peer-of-${step}`;
    service.slowDown(step, 10_000);
    void chat.sendMessage(write(peer, { imageElem: PICTURE }));
    await jest.advanceTimersByTimeAsync(1000);
    chat.logout();
    await signIn('other-1');
    const onSendMessageProgress = jest.fn();
    chat.addListener({ onSendMessageProgress });
    await jest.advanceTimersByTimeAsync(60_000);
    expect(service.lastOf('other-1', peer)).toBeUndefined();
    expect(onSendMessageProgress).not.toHaveBeenCalled();
  },
);

test('phones download no received pictures in advance', async () => {
  const ImageInfoArray = [{ Type: 1, URL: 'https://files.test/received.jpg', Width: 9, Height: 9 }];
  service.say('peer-1', 'me-1', '', { MsgBody: [{ MsgType: 'TIMImageElem', MsgContent: { ImageInfoArray } }] });
  const onMessageDownloadProgressCallback = jest.fn();
  chat.addListener({ onMessageDownloadProgressCallback });
  const fetched = jest.spyOn(axios, 'get');
  expect(await soon(chat.downloadMessage(heard[0]!, 0, false))).toEqual({ code: 0 });
  expect(onMessageDownloadProgressCallback).toHaveBeenCalledWith(expect.objectContaining({ isFinish: true }));
  expect(fetched).not.toHaveBeenCalled();
});
