import { readMessage, readMessages } from './chatRecords';

test('a message of any shape gets the fields that its type promises, or is left out', () => {
  const wrong = { a: 1 };
  expect(
    readMessage({
      msgID: 7,
      elemType: '1',
      timestamp: 'soon',
      sender: null,
      nickName: wrong,
      groupID: 'null',
      textElem: { text: wrong },
      imageElem: { imageList: [null, { width: 'wide', url: 5 }] },
      soundElem: [],
      groupTipsElem: { memberList: wrong, opMember: null },
      more: wrong,
    }),
  ).toStrictEqual({
    msgID: '7',
    elemType: 1,
    timestamp: 0,
    sender: '',
    isSelf: false,
    textElem: { text: '' },
    imageElem: { imageList: [{ type: 0, url: '5', width: 0, height: 0 }] },
    groupTipsElem: { type: 0, opMember: { userID: '' }, memberList: [], groupChangeInfoList: [] },
  });
  expect(readMessages([null, 'text', {}, { msgID: 'a' }])).toMatchObject([{ msgID: 'a' }]);
  expect(readMessages(undefined)).toEqual([]);
});
