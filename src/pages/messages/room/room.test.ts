import { GroupTipsType, type ImMessage, MessageElemType } from '#/platform/chat/chatProtocol';
import { getSoundPathUri, mediaToFetch, pictureAddresses } from './bubbles/MessageUtils';
import { withoutLastCharacter } from './input/lastCharacter';
import { readTip } from './list/tips';

const messageWith = (message: Partial<ImMessage>): ImMessage => ({
  msgID: 'a',
  sender: 'x-2',
  nickName: '阿梅',
  timestamp: 1,
  elemType: 1,
  ...message,
});

test.each([
  ['好的', '好'],
  ['好👍', '好'],
  ['好👍🏽', '好'],
  ['👨‍👩‍👧‍👦', ''],
  ['🇭🇰🇹🇼', '🇭🇰'],
  ['', ''],
])('deleting the last character of "%s" leaves "%s"', (text, left) => {
  expect(withoutLastCharacter(text)).toBe(left);
});

describe('the tips of a group', () => {
  const own = 'x-1';
  const amei = { userID: 'x-2', nickName: '阿梅' };
  const akang = { userID: 'x-3', nickName: '阿康' };
  const event = (type: number, about = {}) =>
    messageWith({
      elemType: MessageElemType.V2TIM_ELEM_TYPE_GROUP_TIPS,
      groupTipsElem: { type, opMember: amei, memberList: [], groupChangeInfoList: [], ...about },
    });
  const creation = (data: string, isSelf = false) =>
    messageWith({
      elemType: MessageElemType.V2TIM_ELEM_TYPE_CUSTOM,
      customElem: { data, desc: '', extension: 'createGroup' },
      isSelf,
    });
  const read = (message: ImMessage) => {
    const tip = readTip(message, own);
    if (typeof tip !== 'object') return tip;
    return [tip.prefix, tip.texts[0], tip.memberStr, tip.texts[1]].join('|');
  };

  test.each<[string, ImMessage, string | undefined]>([
    ['an invitation', event(GroupTipsType.invited, { memberList: [amei, akang] }), '阿梅|邀請了|阿梅, 阿康|加入群聊'],
    [
      'a member removed by the user',
      event(GroupTipsType.kicked, { opMember: { userID: own }, memberList: [akang] }),
      '妳|踢出了|阿康|群聊成員',
    ],
    ['a member who leaves', event(GroupTipsType.quit), '阿梅|主動退出了群聊||'],
    [
      'a new name',
      event(GroupTipsType.changed, { groupChangeInfoList: [{ value: '行山隊' }] }),
      '阿梅|修改名稱為"行山隊"||',
    ],
    ['a change without a name', event(GroupTipsType.changed), '阿梅|修改名稱為""||'],
    ['an unknown event with members', event(99, { memberList: [akang] }), 'hidden'],
    ['a new group', creation(JSON.stringify([amei, akang]), true), '妳|邀請了|阿梅,阿康|加入群聊'],
    ['a new group with broken data', creation('{"a"'), '阿梅|邀請了||加入群聊'],
    ['a new group with other data', creation('[null, 3]'), '阿梅|邀請了||加入群聊'],
    ['what people say', messageWith({ textElem: { text: '好' } }), undefined],
    ['an unknown custom message', messageWith({ elemType: MessageElemType.V2TIM_ELEM_TYPE_CUSTOM }), 'hidden'],
  ])('%s', (_, message, line) => {
    expect(read(message)).toBe(line);
  });
});

describe('the media of a message', () => {
  const SIZES = ['original', 'large', 'small'] as const;
  const image = (size: (typeof SIZES)[number], localUrl?: string) => ({
    type: SIZES.indexOf(size),
    width: 8,
    height: 4,
    url: `https://a/${size}`,
    localUrl,
  });

  test('a small picture comes from this device if it can, else from its smallest address', () => {
    const imageList = [image('original', '/kept'), image('large'), image('small')];
    const fromDevice = ['file:///own', 'file:///kept'];
    const fromWeb = ['https://a/small', 'https://a/large', 'https://a/original'];
    expect(pictureAddresses({ path: '/own', imageList })).toEqual([...fromDevice, ...fromWeb]);
    expect(pictureAddresses({ imageList: [] })).toEqual([]);
  });

  test('a voice message plays from its web address unless this device has it', () => {
    expect(getSoundPathUri({ url: 'https://a/b', localUrl: '/kept', duration: 1 })).toBe('file:///kept');
    expect(getSoundPathUri({ url: 'https://a/b', duration: 1 })).toBe('https://a/b');
    expect(getSoundPathUri({ duration: 1 })).toBeUndefined();
  });

  test('only the files of messages that have just arrived are downloaded', () => {
    const imageElem = { imageList: [image('original')] };
    expect(mediaToFetch(messageWith({ imageElem }))).toEqual([{ imageType: 0 }, { imageType: 1 }, { imageType: 2 }]);
    expect(mediaToFetch(messageWith({ imageElem, progress: 100 }))).toEqual([]);
    expect(mediaToFetch(messageWith({ imageElem: { ...imageElem, path: '/own' } }))).toEqual([]);
    expect(mediaToFetch(messageWith({ soundElem: { duration: 1 } }))).toEqual([{}]);
    expect(mediaToFetch(messageWith({ videoElem: {} }))).toEqual([{ isSnapshot: true }, {}]);
    expect(mediaToFetch(messageWith({ videoElem: { localSnapshotUrl: '/kept' } }))).toEqual([{}]);
  });
});
