import { GroupTipsType, type ImMessage, MessageElemType } from '#/platform/chat/chatProtocol';
import { readInvited } from '../../readInvited';

/** An event in a group chat, such as "A invited B", shown as centred text. */
export interface Tip {
  prefix?: string;
  texts: [string, string];
  memberStr: string;
}

const INVITED: Tip['texts'] = ['邀請了', '加入群聊'];
const KICKED: Tip['texts'] = ['踢出了', '群聊成員'];

function tipOfEvent({ groupTipsElem }: ImMessage, ownID: string): Tip | undefined {
  if (!groupTipsElem) return undefined;
  const { type, opMember, memberList, groupChangeInfoList } = groupTipsElem;
  const prefix = opMember.userID === ownID ? '妳' : opMember.nickName;
  if (!memberList.length) {
    const change = `修改名稱為"${groupChangeInfoList[0]?.value ?? ''}"`;
    return { prefix, texts: [type === GroupTipsType.quit ? '主動退出了群聊' : change, ''], memberStr: '' };
  }
  const texts = type === GroupTipsType.invited ? INVITED : type === GroupTipsType.kicked ? KICKED : undefined;
  return texts && { prefix, texts, memberStr: memberList.map(({ nickName }) => nickName).join(', ') };
}

/** Reads group events. Returns undefined for normal messages, and an empty object for messages that are not shown. */
export function readTip(message: ImMessage, ownID: string): { tip?: Tip } | undefined {
  const { elemType, customElem, isSelf, nickName } = message;
  if (elemType === MessageElemType.V2TIM_ELEM_TYPE_GROUP_TIPS) return { tip: tipOfEvent(message, ownID) };
  if (elemType !== MessageElemType.V2TIM_ELEM_TYPE_CUSTOM) return undefined;
  if (customElem?.extension !== 'createGroup') return {};
  return { tip: { prefix: isSelf ? '妳' : nickName, texts: INVITED, memberStr: readInvited(customElem.data) } };
}
