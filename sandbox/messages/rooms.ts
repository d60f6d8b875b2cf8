import type {
  ChatEvent,
  Conversation,
  GroupTipsElem,
  GroupTipsType,
  ImMessage,
  MessageElemType,
} from '#/net/contract/chat';
import type { Connection, User, World } from '../world';
import type { ChatRoom, Content, StoredMessage } from './records';

// Numbers of the chat protocol, written again because the sandbox imports only types from the app.
export const ELEM: typeof MessageElemType = {
  V2TIM_ELEM_TYPE_TEXT: 1,
  V2TIM_ELEM_TYPE_CUSTOM: 2,
  V2TIM_ELEM_TYPE_IMAGE: 3,
  V2TIM_ELEM_TYPE_SOUND: 4,
  V2TIM_ELEM_TYPE_VIDEO: 5,
  V2TIM_ELEM_TYPE_GROUP_TIPS: 9,
};
export const TIPS: typeof GroupTipsType = { invited: 2, quit: 3, kicked: 4, changed: 7 };
const SENT = 2;

export const textOf = (text: string): Content => ({ elemType: ELEM.V2TIM_ELEM_TYPE_TEXT, textElem: { text } });

export const chatUser = (world: World, chatID: string | undefined) =>
  world.users.find(({ info }) => info.ChatUserID === chatID);

export const groupRoom = (world: World, groupID: string) =>
  world.chatRooms.find(({ group }) => group?.groupID === groupID);

/** The private chat of two people, which is created if it does not exist. */
export function privateRoom(world: World, one: string, other: string) {
  const isTheirs = ({ group, members }: ChatRoom) => !group && members.includes(one) && members.includes(other);
  const known = world.chatRooms.find(isTheirs);
  if (known) return known;
  const room: ChatRoom = { members: [one, other], messages: [], views: new Map() };
  world.chatRooms.push(room);
  return room;
}

export function viewOf({ views }: ChatRoom, member: string) {
  const view = views.get(member) ?? { read: 0, cleared: 0, hidden: 0, pinnedAt: 0 };
  views.set(member, view);
  return view;
}

export const roomsOf = (world: World, member: string) =>
  world.chatRooms.filter(({ members, messages }) => members.includes(member) && messages.length);

/** The other person in a private chat. */
const peerOf = ({ members }: ChatRoom, member: string) => members.find((one) => one !== member) ?? member;

/** The IDs by which a member knows a chat. As in the chat SDK, private chats have the group ID "null". */
const idsOf = (room: ChatRoom, member: string) =>
  room.group ? { groupID: room.group.groupID } : { groupID: 'null', userID: peerOf(room, member) };

/** A message as one member of the chat receives it. */
export function messageFor(world: World, room: ChatRoom, member: string, message: StoredMessage): ImMessage {
  const { NickName, Portrait } = chatUser(world, message.sender)?.info ?? {};
  return {
    ...message,
    ...idsOf(room, member),
    nickName: NickName,
    faceUrl: Portrait,
    isSelf: message.sender === member,
    status: SENT,
  };
}

const unreadIn = (room: ChatRoom, member: string) =>
  room.messages
    .slice(viewOf(room, member).read)
    .filter(({ sender, elemType }) => sender !== member && elemType !== ELEM.V2TIM_ELEM_TYPE_GROUP_TIPS).length;

export const unreadOf = (world: World, member: string) =>
  roomsOf(world, member).reduce((sum, room) => sum + unreadIn(room, member), 0);

export const conversationID = (room: ChatRoom, member: string) =>
  room.group ? `group_${room.group.groupID}` : `c2c_${peerOf(room, member)}`;

export function conversationOf(world: World, room: ChatRoom, member: string): Conversation {
  const { cleared, pinnedAt } = viewOf(room, member);
  const last = room.messages.slice(cleared).at(-1);
  const peer = room.group ? undefined : chatUser(world, peerOf(room, member))?.info;
  return {
    conversationID: conversationID(room, member),
    ...idsOf(room, member),
    showName: room.group?.groupName ?? peer?.NickName ?? '',
    faceUrl: peer?.Portrait,
    lastMessage: last && messageFor(world, room, member, last),
    unreadCount: unreadIn(room, member),
    isPinned: pinnedAt > 0,
  };
}

/** A member's conversations: pinned ones first, the last pinned on top, then the others by latest message. */
export function conversationsOf(world: World, member: string) {
  const pinnedAt = (room: ChatRoom) => viewOf(room, member).pinnedAt;
  const lastAt = ({ messages }: ChatRoom) => messages.at(-1)?.timestamp ?? 0;
  return roomsOf(world, member)
    .filter((room) => room.messages.length > viewOf(room, member).hidden)
    .sort((a, b) => pinnedAt(b) - pinnedAt(a) || lastAt(b) - lastAt(a));
}

/** The messages before a given one, newest first; empty if that message does not exist. */
export function historyOf(world: World, room: ChatRoom, member: string, count: number, before?: string) {
  const end = before ? room.messages.findIndex(({ msgID }) => msgID === before) : room.messages.length;
  if (end < 0) return [];
  const start = Math.max(viewOf(room, member).cleared, end - count);
  return room.messages
    .slice(start, end)
    .reverse()
    .map((message) => messageFor(world, room, member, message));
}

export function tellChatUser(world: World, chatID: string, event: ChatEvent, from?: Connection['socket']) {
  world.connections.forEach(({ path, owner, socket }) => {
    if (path === '/chat' && owner === chatID && socket !== from) socket.send(JSON.stringify(event));
  });
}

/** Tells a member's clients that a conversation has changed. The client that changed it hears only the unread count. */
export function tellOfConversation(world: World, room: ChatRoom, member: string, from?: Connection['socket']) {
  const unread = unreadOf(world, member);
  tellChatUser(world, member, { event: 'onTotalUnreadMessageCountChanged', args: [unread] });
  tellChatUser(world, member, { event: 'onConversationChanged', args: [[conversationOf(world, room, member)]] }, from);
}

interface Delivery {
  msgID?: string;
  /** The socket that sent the message, which is not notified. */
  from?: Connection['socket'];
}

/** Delivers a message to all members and returns it as its sender sees it. */
export function say(world: World, room: ChatRoom, sender: string, content: Content, { msgID, from }: Delivery = {}) {
  const seq = room.messages.length + 1;
  const message: StoredMessage = {
    ...content,
    msgID: msgID ?? `${sender}-${world.now()}-${seq}`,
    seq,
    timestamp: Math.floor(world.now() / 1000),
    sender,
  };
  room.messages.push(message);
  // Moves the chat to the front, because sorting by time alone cannot order messages within the same second.
  world.chatRooms = [room, ...world.chatRooms.filter((other) => other !== room)];
  for (const member of room.members) {
    tellChatUser(world, member, { event: 'onRecvNewMessage', args: [messageFor(world, room, member, message)] }, from);
    tellOfConversation(world, room, member, from);
  }
  return messageFor(world, room, sender, message);
}

export const memberOf = ({ info }: User) => ({
  userID: info.ChatUserID,
  nickName: info.NickName,
  faceUrl: info.Portrait,
});

/** The message that records a group event in the chat's history. */
export const tipOf = (operator: User, about: Partial<GroupTipsElem> & { type: number }): Content => ({
  elemType: ELEM.V2TIM_ELEM_TYPE_GROUP_TIPS,
  groupTipsElem: { opMember: memberOf(operator), memberList: [], groupChangeInfoList: [], ...about },
});
