import { GroupTipsType, type ImMessage, MessageElemType } from '#/platform/chat/chatProtocol';
import { readInvited } from '../readInvited';

const quote = (text = '') => `"${text}"`;

function tipText({ groupTipsElem }: ImMessage, ownID: string) {
  if (!groupTipsElem) return '';
  const { type, opMember, memberList, groupChangeInfoList } = groupTipsElem;
  const operator = quote(opMember.userID === ownID ? '妳' : opMember.nickName);
  const members = quote(memberList.map(({ nickName }) => nickName).join(','));
  if (memberList.length && type === GroupTipsType.invited) return `${operator}邀请了${members}加入群聊`;
  if (memberList.length && type === GroupTipsType.kicked) return `${operator}踢出了${members}群聊成员`;
  if (type === GroupTipsType.quit) return `${operator}主动退出了群聊`;
  return `${operator}修改名称为${quote(groupChangeInfoList[0]?.value)}`;
}

/** The preview of a conversation's last message; `ownID` is the user's own chat ID. */
export function lastMessageText(message: ImMessage | undefined, ownID: string) {
  if (!message) return '';
  const { elemType, groupID, sender, isSelf, nickName = '', textElem, soundElem, customElem } = message;
  const name = sender === ownID ? '我' : groupID && nickName;
  const prefix = name ? `${name}: ` : '';
  switch (elemType) {
    case MessageElemType.V2TIM_ELEM_TYPE_TEXT:
      return prefix + (textElem?.text ?? '');
    case MessageElemType.V2TIM_ELEM_TYPE_SOUND:
      return `${prefix}[语音] ${Math.round(soundElem?.duration ?? 0)}"`;
    case MessageElemType.V2TIM_ELEM_TYPE_IMAGE:
      return `${prefix}[图片]`;
    case MessageElemType.V2TIM_ELEM_TYPE_CUSTOM:
      return `${quote(isSelf ? '妳' : nickName)}邀请了${quote(readInvited(customElem?.data))}加入群聊`;
    case MessageElemType.V2TIM_ELEM_TYPE_GROUP_TIPS:
      return tipText(message, ownID);
    default:
      return '';
  }
}
