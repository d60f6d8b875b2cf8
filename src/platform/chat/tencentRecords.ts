import type { Conversation as TencentConversation, Group, GroupMember, Message } from '@tencentcloud/chat';
import { withoutMarks } from '../connections/directionMarks';
import {
  type ChatMember,
  type Conversation,
  type GroupInfo,
  GroupMemberRoleTypeEnum,
  GroupTipsType,
  type ImMessage,
  MessageElemType,
  MessageStatus,
} from './chatProtocol';
import { readMessage } from './chatRecords';

/** Converts conversation ids between the SDK's prefixes "C2C" and "GROUP" and the app's "c2c_" and "group_". */
export const toTencentID = (conversationID: string) =>
  conversationID.replace(/^c2c_/, 'C2C').replace(/^group_/, 'GROUP');
const toConversationID = (id: string) => id.replace(/^C2C/, 'c2c_').replace(/^GROUP/, 'group_');

/** The user or group ID within a conversation ID; unlike the profile, it is always present. */
const chatIDOf = (conversationID: string) => conversationID.replace(/^(C2C|GROUP)/, '');

const ELEMENTS: Partial<Record<string, number>> = {
  TIMTextElem: MessageElemType.V2TIM_ELEM_TYPE_TEXT,
  TIMCustomElem: MessageElemType.V2TIM_ELEM_TYPE_CUSTOM,
  TIMImageElem: MessageElemType.V2TIM_ELEM_TYPE_IMAGE,
  TIMSoundElem: MessageElemType.V2TIM_ELEM_TYPE_SOUND,
  TIMVideoFileElem: MessageElemType.V2TIM_ELEM_TYPE_VIDEO,
  TIMGroupTipElem: MessageElemType.V2TIM_ELEM_TYPE_GROUP_TIPS,
};

const STATUSES: Partial<Record<string, number>> = { unSend: MessageStatus.sending, fail: MessageStatus.failed };

/** What a group notice reports, by the SDK's numbers. */
const JOINED = 1;
const QUIT = 2;
const KICKED = 3;
const CHANGED = 6;

const TIPS: Partial<Record<number, number>> = {
  [JOINED]: GroupTipsType.invited,
  [QUIT]: GroupTipsType.quit,
  [KICKED]: GroupTipsType.kicked,
  [CHANGED]: GroupTipsType.changed,
};

interface Person {
  userID?: string;
  nick?: string;
  avatar?: string;
}

const nameOf = (name?: string) => name && withoutMarks(name);

export const toMember = ({ userID = '', nick, avatar }: Person): ChatMember => ({
  userID,
  nickName: nameOf(nick),
  faceUrl: avatar,
});

interface Picture {
  url: string;
  width: number;
  height: number;
}

/** Determines the sizes of a picture's copies by their widths, as the SDK lists them in no fixed order. */
const toImages = (pictures: Picture[] = []) =>
  [...pictures]
    .sort((one, other) => other.width - one.width)
    .map(({ url, width, height }, type) => ({ type, url, width, height }));

interface Tip {
  operationType: number;
  userIDList?: string[];
  memberList?: Person[];
}

/** The members to whom a group notice refers. If only the acting member is concerned, the SDK names that one alone. */
function membersOf({ operationType, userIDList = [], memberList }: Tip) {
  if (operationType !== JOINED && operationType !== KICKED) return [];
  return memberList?.map(toMember) ?? userIDList.map((userID) => toMember({ userID }));
}

/** Converts a message's payload to the app's fields; only the fields for its type are set. */
function elementOf({ type, payload }: Pick<Message, 'type' | 'payload'>): Partial<ImMessage> {
  switch (String(type)) {
    case 'TIMTextElem':
      return { textElem: { text: payload.text } };
    case 'TIMCustomElem':
      return { customElem: { data: payload.data, desc: payload.description, extension: payload.extension } };
    case 'TIMImageElem':
      return { imageElem: { imageList: toImages(payload.imageInfoArray) } };
    case 'TIMSoundElem':
      return { soundElem: { url: payload.url, duration: payload.second } };
    case 'TIMVideoFileElem':
      return {
        videoElem: {
          videoUrl: payload.videoUrl,
          duration: payload.videoSecond,
          snapshotUrl: payload.thumbUrl,
          snapshotWidth: payload.thumbWidth,
          snapshotHeight: payload.thumbHeight,
        },
      };
    case 'TIMGroupTipElem':
      return {
        groupTipsElem: {
          type: TIPS[payload.operationType] ?? 0,
          opMember: toMember({ userID: payload.operatorID, ...payload.operatorInfo }),
          memberList: membersOf(payload),
          groupChangeInfoList: [{ value: payload.newGroupProfile?.groupName ?? '' }],
        },
      };
    default:
      return {};
  }
}

/** Removes the sender's Tencent number from the SDK's message id, as it is unknown until the sign-in. */
export const toMessageID = (ID: string) => ID.split('-').slice(-2).join('-');

/** Converts a message; undefined for one without content, for example because it was withdrawn. */
export function toMessage(message: Message | undefined) {
  if (!message?.payload || message.isRevoked) return undefined;
  const isGroup = String(message.conversationType) === 'GROUP';
  return readMessage({
    msgID: toMessageID(message.ID),
    seq: message.sequence,
    elemType: ELEMENTS[message.type] ?? 0,
    timestamp: message.time,
    ...(isGroup ? { groupID: message.to } : { userID: message.flow === 'out' ? message.to : message.from }),
    sender: message.from,
    nickName: nameOf(message.nick),
    faceUrl: message.avatar,
    isSelf: message.flow === 'out',
    status: STATUSES[message.status] ?? MessageStatus.sent,
    ...elementOf(message),
  });
}

/** Converts a conversation's last message, which the SDK stores in a shorter format. */
function toLastMessage({ conversationID, type, lastMessage }: TencentConversation, ownID?: string) {
  if (!lastMessage?.payload) return undefined;
  const flow = lastMessage.fromAccount === ownID ? 'out' : 'in';
  return toMessage({
    ...lastMessage,
    ID: lastMessage.ID ?? `${conversationID}-${lastMessage.lastSequence}`,
    conversationType: type,
    time: lastMessage.lastTime,
    sequence: lastMessage.lastSequence,
    from: lastMessage.fromAccount,
    to: chatIDOf(conversationID),
    flow,
  });
}

export function toConversation(conversation: TencentConversation, ownID?: string): Conversation {
  const { conversationID, groupProfile, userProfile, remark } = conversation;
  const isGroup = conversationID.startsWith('GROUP');
  const chatID = chatIDOf(conversationID);
  return {
    conversationID: toConversationID(conversationID),
    ...(isGroup ? { groupID: chatID } : { userID: chatID }),
    showName: nameOf(isGroup ? groupProfile?.name : remark || userProfile?.nick) || '',
    faceUrl: isGroup ? groupProfile?.avatar : userProfile?.avatar,
    lastMessage: toLastMessage(conversation, ownID),
    unreadCount: conversation.unreadCount,
    isPinned: conversation.isPinned,
  };
}

export const toGroup = ({ groupID, name, memberCount, ownerID }: Group): GroupInfo => ({
  groupID,
  groupName: name,
  groupType: 'Work',
  memberCount,
  owner: ownerID,
});

export const toGroupMember = (member: GroupMember): ChatMember => ({
  ...toMember(member),
  role:
    member.role === 'Owner'
      ? GroupMemberRoleTypeEnum.V2TIM_GROUP_MEMBER_ROLE_OWNER
      : GroupMemberRoleTypeEnum.V2TIM_GROUP_MEMBER_ROLE_MEMBER,
});
