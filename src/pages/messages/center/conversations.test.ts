import { type Conversation, GroupTipsType, type ImMessage, MessageElemType } from '#/platform/chat/chatProtocol';
import { lastMessageText } from './lastMessageText';
import { pin, unpin } from './order';

/** An asterisk marks a pinned conversation: "a*". */
const toList = (names: string): Conversation[] =>
  names.split(' ').map((name) => ({
    conversationID: name[0]!,
    showName: '',
    unreadCount: 0,
    isPinned: name.endsWith('*'),
  }));
const toText = (list: readonly Conversation[]) =>
  list.map(({ conversationID, isPinned }) => conversationID + (isPinned ? '*' : '')).join(' ');

const changes = { pin, unpin };

test.each([
  ['pin', 'c', 'a* b c d', 'c* a* b d'],
  ['unpin', 'a', 'a* b* c* d', 'c* b* a d'],
  ['unpin', 'b', 'a* b* c', 'a* b c'],
] as const)('%s %s in %s', (change, id, before, after) => {
  const list = toList(before);
  const conversation = list.find(({ conversationID }) => conversationID === id)!;
  expect(toText(changes[change](list, conversation))).toBe(after);
});

const {
  V2TIM_ELEM_TYPE_TEXT: TEXT,
  V2TIM_ELEM_TYPE_SOUND: SOUND,
  V2TIM_ELEM_TYPE_IMAGE: IMAGE,
  V2TIM_ELEM_TYPE_VIDEO: VIDEO,
  V2TIM_ELEM_TYPE_CUSTOM: CUSTOM,
  V2TIM_ELEM_TYPE_GROUP_TIPS: TIPS,
} = MessageElemType;

const own = { sender: 'me', isSelf: true };
const anna = { userID: 'anna', nickName: '安娜' };
const bo = { userID: 'bo', nickName: '阿波' };
const tips = (type: number, more: object = {}) => ({
  elemType: TIPS,
  groupTipsElem: { type, opMember: anna, memberList: [], groupChangeInfoList: [], ...more },
});
const created = (data: string) => ({ elemType: CUSTOM, customElem: { data, desc: '', extension: 'createGroup' } });

test.each<[place: 'group' | 'private', message: Partial<ImMessage>, text: string]>([
  ['private', { elemType: TEXT, textElem: { text: '早' } }, '早'],
  ['private', { elemType: TEXT, textElem: { text: '早' }, ...own }, '我: 早'],
  ['group', { elemType: TEXT, textElem: { text: '早' } }, '安娜: 早'],
  ['private', { elemType: SOUND, soundElem: { duration: 7 } }, '[语音] 7"'],
  ['group', { elemType: IMAGE, ...own }, '我: [图片]'],
  ['private', { elemType: VIDEO }, ''],
  ['group', created('[{"nickName":"阿波"},null,{"nickName":"小美"}]'), '"安娜"邀请了"阿波,小美"加入群聊'],
  ['group', { ...created('[{broken'), ...own }, '"妳"邀请了""加入群聊'],
  ['group', tips(GroupTipsType.invited, { memberList: [bo, anna] }), '"安娜"邀请了"阿波,安娜"加入群聊'],
  ['group', tips(GroupTipsType.kicked, { memberList: [bo] }), '"安娜"踢出了"阿波"群聊成员'],
  ['group', tips(GroupTipsType.quit), '"安娜"主动退出了群聊'],
  [
    'group',
    tips(GroupTipsType.changed, { opMember: { userID: 'me' }, groupChangeInfoList: [{ value: '行山隊' }] }),
    '"妳"修改名称为"行山隊"',
  ],
])('the last message of a %s chat, %j, reads %j', (place, message, text) => {
  const groupID = place === 'group' ? 'g' : undefined;
  const last = { msgID: 'a', groupID, timestamp: 1, sender: 'anna', nickName: '安娜', elemType: 0, ...message };
  expect(lastMessageText(last, 'me')).toBe(text);
});
