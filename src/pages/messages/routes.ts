import type { Routes } from '../route';

export type MessagesParams = {
  notification: object | undefined;
  messageComments: object | undefined;
  messageCommentDetails: object | undefined;
  messageLikes: object | undefined;
  messageFans: object | undefined;
  messageGroupChat: object | undefined;
  messageGroupName: object | undefined;
  messageGroupMemberList: object | undefined;
  messageGroupChatSetting: object | undefined;
  messageMultiUserChat: object | undefined;
  messagePrivateLetter: object | undefined;
  messageSystem: object | undefined;
  selectContactPerson: object | undefined;
};

export const messagesRoutes: Routes<MessagesParams> = {
  notification: { title: '消息' },
  messageComments: { title: '消息評論' },
  messageCommentDetails: { title: '評論詳情' },
  messageLikes: { title: '消息點贊' },
  messageFans: { title: '消息粉絲' },
  messageGroupChat: { title: '我的群組' },
  messageGroupName: { title: '群組名稱' },
  messageGroupMemberList: { title: '群組成員' },
  messageGroupChatSetting: { title: '群組設置' },
  messageMultiUserChat: { title: '多人聊天' },
  messagePrivateLetter: { title: '雙人聊天' },
  messageSystem: { title: '系統通知' },
  selectContactPerson: { title: '選擇聯系人' },
};
