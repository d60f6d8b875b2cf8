import type { ChatAnswer, ChatEvent, ChatRequest, ChatResult } from '#/net/contract/chat';
import { isSealed } from '../account/login';
import type { Connection, User, World } from '../world';
import { groupCalls, NO_GROUP, NOT_ALLOWED } from './groups';
import type { ChatRoom, ServiceAnswers, View } from './records';
import {
  chatUser,
  conversationID,
  conversationOf,
  conversationsOf,
  groupRoom,
  historyOf,
  messageFor,
  privateRoom,
  say,
  tellChatUser,
  tellOfConversation,
  unreadOf,
  viewOf,
} from './rooms';

const SIGNATURE_EXPIRED = { code: 70001, desc: 'The signature has expired' };
const NOT_SIGNED_IN = { code: 6014, desc: 'Not signed in' };
const NO_CONVERSATION = { code: 6017, desc: 'No such conversation' };
const NO_RECIPIENT = { code: 20003, desc: 'No such recipient' };
const TOO_LONG = { code: 8002, desc: 'The message is too long' };

const LONGEST_MESSAGE = 12_000;

/** The chat calls that one user can make through one connection. */
function answersFor(world: World, user: User, connection: Connection): Omit<ServiceAnswers, 'login'> {
  const own = user.info.ChatUserID;
  const joinedGroup = (groupID: string) => {
    const room = groupRoom(world, groupID);
    return room?.members.includes(own) ? room : undefined;
  };
  const findConversation = (id: string) => conversationsOf(world, own).find((room) => conversationID(room, own) === id);

  /** Changes the user's view of a chat; `changes` receives the chat's number of messages. */
  const change = (room: ChatRoom | undefined, changes: (length: number) => Partial<View>) => {
    if (!room) return NO_CONVERSATION;
    Object.assign(viewOf(room, own), changes(room.messages.length));
    tellOfConversation(world, room, own, connection.socket);
    return { code: 0 };
  };
  const markRead = (room?: ChatRoom) => change(room, (length) => ({ read: length }));
  const clear = (room?: ChatRoom) => change(room, (length) => ({ read: length, cleared: length }));

  return {
    ...groupCalls(world, user),
    getConversationList(count, nextSeq) {
      const rooms = conversationsOf(world, own);
      const start = Number(nextSeq) || 0;
      const end = start + count;
      const conversationList = rooms.slice(start, end).map((room) => conversationOf(world, room, own));
      return { code: 0, data: { conversationList, nextSeq: String(end), isFinished: end >= rooms.length } };
    },
    getConversation(id) {
      const room = findConversation(id);
      return { code: 0, data: room && conversationOf(world, room, own) };
    },
    deleteConversation: (id) =>
      change(findConversation(id), (length) => ({ read: length, cleared: length, hidden: length })),
    pinConversation: (id, isPinned) => change(findConversation(id), () => ({ pinnedAt: isPinned ? world.now() : 0 })),
    getTotalUnreadMessageCount: () => ({ code: 0, data: unreadOf(world, own) }),

    sendMessage({ msgID, userID = '', groupID, elemType, textElem, customElem, imageElem, soundElem, videoElem }) {
      const room = groupID ? joinedGroup(groupID) : chatUser(world, userID) && privateRoom(world, own, userID);
      if (!room) return groupID ? NOT_ALLOWED : NO_RECIPIENT;
      const content = { elemType, textElem, customElem, imageElem, soundElem, videoElem };
      if (JSON.stringify(content).length > LONGEST_MESSAGE) return TOO_LONG;
      // The app sends a message again when the answer was lost.
      const known = room.messages.find((old) => old.msgID === msgID);
      if (known) return { code: 0, data: messageFor(world, room, own, known) };
      return { code: 0, data: say(world, room, own, content, { msgID, from: connection.socket }) };
    },
    getC2CHistoryMessageList: (userID, count, last) => ({
      code: 0,
      data: historyOf(world, privateRoom(world, own, userID), own, count, last?.msgID),
    }),
    getGroupHistoryMessageList(groupID, count, last) {
      const room = joinedGroup(groupID);
      if (!room) return groupRoom(world, groupID) ? NOT_ALLOWED : NO_GROUP;
      return { code: 0, data: historyOf(world, room, own, count, last?.msgID) };
    },
    markC2CMessageAsRead: (userID) => markRead(privateRoom(world, own, userID)),
    markGroupMessageAsRead: (groupID) => markRead(joinedGroup(groupID)),
    clearC2CHistoryMessage: (userID) => clear(privateRoom(world, own, userID)),
    clearGroupHistoryMessage: (groupID) => clear(joinedGroup(groupID)),
  };
}

/** Signs a user in to the chats with the signature that the main service has issued. */
function login(world: World, connection: Connection, chatID: string, signature = '') {
  const [service, owner, until, session] = signature.split('.');
  const isValid = isSealed(signature) && service === 'chat' && owner === chatID;
  if (!isValid || Number(until) < world.now()) return SIGNATURE_EXPIRED;
  for (const other of world.connections) {
    // Several windows of one browser share a session, so they do not sign each other out.
    if (other.path !== '/chat' || other.owner !== chatID || other.session === session) continue;
    other.socket.send(JSON.stringify({ event: 'onKickedOffline', args: [] } satisfies ChatEvent));
    other.owner = undefined;
  }
  connection.owner = chatID;
  connection.session = session;
  tellChatUser(world, chatID, { event: 'onTotalUnreadMessageCountChanged', args: [unreadOf(world, chatID)] });
  return { code: 0 };
}

export function chat(connection: Connection, world: World) {
  const { socket } = connection;

  function answer({ call, args }: ChatRequest): ChatResult {
    if (call === 'login') return login(world, connection, ...args);
    const user = chatUser(world, connection.owner);
    if (!user) return NOT_SIGNED_IN;
    const act = answersFor(world, user, connection)[call] as (...values: unknown[]) => ChatResult;
    return act(...args);
  }

  socket.on('message', (bytes: Buffer) => {
    const request: ChatRequest = JSON.parse(bytes.toString());
    const fault = world.chatFaults.get(request.call);
    world.chatFaults.delete(request.call);
    if (fault === 'silent') return;
    const result = typeof fault === 'object' ? fault : answer(request);
    if (fault === 'lost') return socket.terminate();
    socket.send(JSON.stringify({ id: request.id, code: 0, ...result } satisfies ChatAnswer));
  });
}
