import type { PictureSource } from '#/platform/views/Picture';
import type { Routes } from '../route';

/** With `isGoBack`, a screen leads back to the previous one instead of to a fixed one. */
export type MessagesParams = {
  notification: undefined;
  messageComments: undefined;
  messageCommentDetails: undefined;
  messageLikes: undefined;
  messageFans: undefined;
  messageGroupChat: { isGoBack?: boolean } | undefined;
  messageGroupName: { groupID: string; title: string; groupType?: string };
  messageGroupMemberList: { groupID: string; isOwner: boolean };
  messageGroupChatSetting: { groupID: string };
  /** With `isMessageCenter`, the back button leads to the message centre instead of the list of groups. */
  messageMultiUserChat: { groupID: string; isMessageCenter?: boolean; isGoBack?: boolean };
  messagePrivateLetter: {
    avatar?: PictureSource;
    nickName?: string;
    userId?: number;
    chatUserId?: string;
    isGoBack?: boolean;
    /** Whether both people follow each other, which a common group requires. */
    isInterrelation?: boolean;
  };
  messageSystem: undefined;
  selectContactPerson:
    | { isCreate?: boolean; invite?: boolean; isKick?: boolean; groupID?: string; userId?: number; isGoBack?: boolean }
    | undefined;
};

export const messagesRoutes: Routes<MessagesParams> = {
  notification: { title: '消息中心', screen: () => import('./center/MessageCenterScreen') },
  messageComments: { title: '評論', screen: () => import('./notices/CommentsScreen') },
  messageCommentDetails: { title: '評論詳情', screen: () => import('./comment/SecondCommentsScreen') },
  messageLikes: { title: '點贊', screen: () => import('./notices/LikesScreen') },
  messageFans: { title: '粉絲列表', screen: () => import('./notices/FansScreen') },
  messageGroupChat: { title: '我的群組', screen: () => import('./groups/GroupChatScreen') },
  messageGroupName: { title: '群名稱', screen: () => import('./settings/GroupNameScreen') },
  messageGroupMemberList: { title: '聊天成員', screen: () => import('./settings/GroupMemberListScreen') },
  messageGroupChatSetting: { title: '群設置', needsUser: true, screen: () => import('./settings/SettingsScreen') },
  messageMultiUserChat: { title: '多人聊天', screen: () => import('./room/MultiUserChatScreen') },
  messagePrivateLetter: { title: '雙人聊天', screen: () => import('./room/PrivateLetterScreen') },
  messageSystem: { title: '系統消息', screen: () => import('./notices/SystemNoticeScreen') },
  selectContactPerson: {
    title: '選擇成員',
    needsUser: true,
    screen: () => import('./contacts/SelectContactPersonScreen'),
  },
};
