import type { Examples } from '../route';
import type { MessagesParams } from './routes';

export const examples: Examples<MessagesParams> = {
  notification: undefined,
  messageComments: undefined,
  messageCommentDetails: undefined,
  messageLikes: undefined,
  messageFans: undefined,
  messageGroupChat: undefined,
  messageGroupName: { groupID: 'group-1', title: '週末行山' },
  messageGroupMemberList: { groupID: 'group-1', isOwner: true },
  messageGroupChatSetting: { groupID: 'group-1' },
  messageMultiUserChat: { groupID: 'group-1' },
  messagePrivateLetter: { nickName: '陳志遠', userId: 10002, chatUserId: 'kestro-10002', isGoBack: true },
  messageSystem: undefined,
  selectContactPerson: { isCreate: true },
};
