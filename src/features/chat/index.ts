export { attemptInChats, dataOf } from './attemptInChats';
export { batched } from './batched';
export { catchUp } from './catchUp';
export {
  deleteConversation,
  getConversationList,
  markC2CMessageAsRead,
  markGroupMessageAsRead,
  pinConversationRes,
} from './conversations';
export { addChatListener, setUserUnreadMessageCount } from './enterChats';
export { endGroup, forgetGroup } from './groupEnds';
export {
  clearGroupHistoryMessage,
  createGroup,
  getGroupHistoryMessageList,
  getGroupMemberList,
  getGroupsInfo,
  getJoinedGroupList,
  inviteUserToGroup,
  kickGroupMember,
  quitGroup,
  setGroupInfo,
} from './groups';
export {
  type ChatTarget,
  clearC2CHistoryMessage,
  createMessage,
  getC2CHistoryMessageList,
  type HistoryPage,
  sendMessage,
  storeMessage,
} from './messages';
export { privateChatWith } from './privateChatWith';
export { downloadSoundTips, toPlaySendVoiceTips } from './soundTips';
export { useUnsentMessages } from './unsentMessages';
