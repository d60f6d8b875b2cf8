import type { Conversation, Message } from '@tencentcloud/chat';
import { toConversation, toMessage } from './tencentRecords';

const received = {
  ID: '144115-1700000000-7',
  conversationType: 'C2C',
  to: 'u-1',
  from: 'u-2',
  flow: 'in',
  time: 1_700_000_000,
  sequence: 3,
  nick: '小美',
  avatar: 'face',
  status: 'success',
};
const picture = (width: number) => ({ url: `w${width}`, width, height: width / 2 });

test.each([
  ['TIMTextElem', { text: '早' }, { elemType: 1, textElem: { text: '早' } }],
  [
    'TIMCustomElem',
    { data: '{}', description: 'd', extension: 'e' },
    { elemType: 2, customElem: { data: '{}', desc: 'd', extension: 'e' } },
  ],
  [
    'TIMImageElem',
    { imageInfoArray: [picture(198), picture(1400), picture(720)] },
    {
      elemType: 3,
      imageElem: {
        imageList: [
          { type: 0, url: 'w1400', width: 1400, height: 700 },
          { type: 1, url: 'w720', width: 720, height: 360 },
          { type: 2, url: 'w198', width: 198, height: 99 },
        ],
      },
    },
  ],
  ['TIMSoundElem', { url: 's', second: 4 }, { elemType: 4, soundElem: { url: 's', duration: 4 } }],
  [
    'TIMVideoFileElem',
    { videoUrl: 'v', videoSecond: 9, thumbUrl: 't', thumbWidth: 90, thumbHeight: 160 },
    {
      elemType: 5,
      videoElem: { videoUrl: 'v', duration: 9, snapshotUrl: 't', snapshotWidth: 90, snapshotHeight: 160 },
    },
  ],
])('a %s of the service is the message that the app shows', (type, payload, content) => {
  expect(toMessage({ ...received, type, payload } as unknown as Message)).toEqual({
    msgID: '1700000000-7',
    seq: 3,
    timestamp: received.time,
    userID: 'u-2',
    sender: 'u-2',
    nickName: '小美',
    faceUrl: 'face',
    isSelf: false,
    status: 2,
    ...content,
  });
});

test('a tip of a group names who did what to whom', () => {
  // The SDK's 3 and the app's 4 both mean that members were removed.
  const payload = { operatorID: 'u-2', operationType: 3, userIDList: ['u-3', 'u-4'] };
  const tip = { ...received, type: 'TIMGroupTipElem', conversationType: 'GROUP', to: 'g-1', payload };
  expect(toMessage(tip as unknown as Message)).toMatchObject({
    groupID: 'g-1',
    groupTipsElem: { type: 4, opMember: { userID: 'u-2' }, memberList: [{ userID: 'u-3' }, { userID: 'u-4' }] },
  });
});

test.each([
  ['C2C', 'C2Cu-2', { conversationID: 'c2c_u-2', userID: 'u-2' }],
  ['GROUP', 'GROUPg-1', { conversationID: 'group_g-1', groupID: 'g-1' }],
])('the last message of a %s chat tells whether the user has sent it', (type, conversationID, ids) => {
  const message = { type: 'TIMTextElem', payload: { text: '在嗎' }, lastTime: 5, lastSequence: 8 };
  for (const [fromAccount, isSelf] of Object.entries({ 'u-1': true, 'u-3': false })) {
    const conversation = { conversationID, type, lastMessage: { ...message, fromAccount }, unreadCount: 1 };
    expect(toConversation(conversation as unknown as Conversation, 'u-1')).toMatchObject({
      ...ids,
      lastMessage: { isSelf, sender: fromAccount, textElem: { text: '在嗎' } },
    });
  }
});
