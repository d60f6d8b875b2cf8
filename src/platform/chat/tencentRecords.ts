import type { Conversation as TencentConversation, Group, GroupMember, Message } from '@tencentcloud/chat';
import { withoutMarks } from '../connections/directionMarks';
import {
  type ChatImage,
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

/** Types of group tips, by the SDK's numbers. */
const TIPS: Partial<Record<number, number>> = {
  1: GroupTipsType.invited,
  2: GroupTipsType.quit,
  3: GroupTipsType.kicked,
  6: GroupTipsType.changed,
};

interface Person {
  userID?: string;
  nick?: string;
  avatar?: string;
}

const safeName = (name?: string) => name && withoutMarks(name);

export const toMember = ({ userID = '', nick, avatar }: Person): ChatMember => ({
  userID,
  nickName: safeName(nick),
  faceUrl: avatar,
});

/** Numbers a picture's copies by their widths, 0 for the largest, as the SDK lists them in no fixed order. */
const toImages = (pictures: Omit<ChatImage, 'type'>[] = []) =>
  [...pictures]
    .sort((one, other) => other.width - one.width)
    .map(({ url, width, height }, type) => ({ type, url, width, height }));

interface Tip {
  operationType: number;
  userIDList?: string[];
  memberList?: Person[];
}

/** The members who were invited or removed. For other types of tips, the SDK lists the member who acted. */
function membersOf({ operationType, userIDList = [], memberList }: Tip) {
  const type = TIPS[operationType];
  if (type !== GroupTipsType.invited && type !== GroupTipsType.kicked) return [];
  return memberList?.map(toMember) ?? userIDList.map((userID) => toMember({ userID }));
}

/** Converts a message's payload to the app's fields; only the fields for its type are set. */
function elementOf(elemType: number, payload: Message['payload']): Partial<ImMessage> {
  switch (elemType) {
    case MessageElemType.V2TIM_ELEM_TYPE_TEXT:
      return { textElem: { text: payload.text } };
    case MessageElemType.V2TIM_ELEM_TYPE_CUSTOM:
      return { customElem: { data: payload.data, desc: payload.description, extension: payload.extension } };
    case MessageElemType.V2TIM_ELEM_TYPE_IMAGE:
      return { imageElem: { imageList: toImages(payload.imageInfoArray) } };
    case MessageElemType.V2TIM_ELEM_TYPE_SOUND:
      return { soundElem: { url: payload.url, duration: payload.second } };
    case MessageElemType.V2TIM_ELEM_TYPE_VIDEO:
      return {
        videoElem: {
          videoUrl: payload.videoUrl,
          duration: payload.videoSecond,
          snapshotUrl: payload.thumbUrl,
          snapshotWidth: payload.thumbWidth,
          snapshotHeight: payload.thumbHeight,
        },
      };
    case MessageElemType.V2TIM_ELEM_TYPE_GROUP_TIPS:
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

/** Removes the sender's Tencent number from the SDK's message id, as the app does not know it when it creates an id. */
export const toMessageID = (ID: string) => ID.split('-').slice(-2).join('-');

/** Converts a message; undefined for one without content, for example because it was withdrawn. */
export function toMessage(message: Message) {
  if (!message.payload || message.isRevoked) return undefined;
  const elemType = ELEMENTS[message.type] ?? 0;
  const isGroup = message.conversationType === 'GROUP';
  return readMessage({
    msgID: toMessageID(message.ID),
    seq: message.sequence,
    elemType,
    timestamp: message.time,
    ...(isGroup ? { groupID: message.to } : { userID: message.flow === 'out' ? message.to : message.from }),
    sender: message.from,
    nickName: safeName(message.nick),
    faceUrl: message.avatar,
    isSelf: message.flow === 'out',
    status: STATUSES[message.status] ?? MessageStatus.sent,
    ...elementOf(elemType, message.payload),
  });
}

/** Converts a conversation's last message, which the SDK stores in a shorter format. */
function toLastMessage({ conversationID, type, lastMessage }: TencentConversation, ownID?: string) {
  if (!lastMessage?.payload) return undefined;
  return toMessage({
    ...lastMessage,
    // The list loaded at the sign-in has no IDs of messages. `toMessage` requires one, but nothing else uses it.
    ID: lastMessage.ID ?? conversationID,
    conversationType: type,
    time: lastMessage.lastTime,
    sequence: lastMessage.lastSequence,
    from: lastMessage.fromAccount,
    to: chatIDOf(conversationID),
    flow: lastMessage.fromAccount === ownID ? 'out' : 'in',
  });
}

export function toConversation(conversation: TencentConversation, ownID?: string): Conversation {
  const { conversationID, groupProfile, userProfile, remark } = conversation;
  const isGroup = conversationID.startsWith('GROUP');
  const chatID = chatIDOf(conversationID);
  return {
    conversationID: toConversationID(conversationID),
    ...(isGroup ? { groupID: chatID } : { userID: chatID }),
    showName: safeName(isGroup ? groupProfile?.name : remark || userProfile?.nick) || '',
    faceUrl: isGroup ? groupProfile?.avatar : userProfile?.avatar,
    lastMessage: toLastMessage(conversation, ownID),
    unreadCount: conversation.unreadCount,
    isPinned: conversation.isPinned,
  };
}

export const toGroup = ({ groupID, name, memberCount, ownerID }: Group): GroupInfo => ({
  groupID,
  groupName: name,
  // The SDK's own `type` calls these groups "Private".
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
