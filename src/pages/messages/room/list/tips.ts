import { GroupTipsType, type ImMessage, MessageElemType } from '#/platform/chat/chatProtocol';
import { readInvited } from '../../readInvited';

/** An event in a group chat, such as "A invited B", shown as centred text. */
export interface Tip {
  /** The name of the member who did it. */
  prefix?: string;
  texts: [before: string, after?: string];
  memberStr?: string;
}

const INVITED: Tip['texts'] = ['邀請了', '加入群聊'];

function tipOfEvent({ groupTipsElem }: ImMessage, ownID: string): Tip | 'hidden' {
  if (!groupTipsElem) return 'hidden';
  const { type, opMember, memberList, groupChangeInfoList } = groupTipsElem;
  const prefix = opMember.userID === ownID ? '妳' : opMember.nickName;
  if (!memberList.length) {
    const text = type === GroupTipsType.quit ? '主動退出了群聊' : `修改名稱為"${groupChangeInfoList[0]?.value ?? ''}"`;
    return { prefix, texts: [text] };
  }
  const memberStr = memberList.map(({ nickName }) => nickName).join(', ');
  if (type === GroupTipsType.invited) return { prefix, texts: INVITED, memberStr };
  if (type === GroupTipsType.kicked) return { prefix, texts: ['踢出了', '群聊成員'], memberStr };
  return 'hidden';
}

/** Reads group events. Returns undefined for normal messages, and 'hidden' for messages that are not shown. */
export function readTip(message: ImMessage, ownID: string): Tip | 'hidden' | undefined {
  const { elemType, customElem, isSelf, nickName } = message;
  if (elemType === MessageElemType.V2TIM_ELEM_TYPE_GROUP_TIPS) return tipOfEvent(message, ownID);
  if (elemType !== MessageElemType.V2TIM_ELEM_TYPE_CUSTOM) return undefined;
  if (customElem?.extension !== 'createGroup') return 'hidden';
  return { prefix: isSelf ? '妳' : nickName, texts: INVITED, memberStr: readInvited(customElem.data) };
}
