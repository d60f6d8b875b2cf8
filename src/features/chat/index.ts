export { attemptInChats } from './attemptInChats';
export { batched } from './batched';
export { catchUp } from './catchUp';
export {
  addConversationListener,
  deleteConversation,
  getConversation,
  getConversationList,
  getTotalUnreadMessageCount,
  markC2CMessageAsRead,
  markGroupMessageAsRead,
  pinConversationRes,
  removeConversationListener,
} from './conversations';
export { getGroupErrorCode } from './groupErrors';
export {
  addGroupListener,
  clearGroupHistoryMessage,
  createGroup,
  getGroupHistoryMessageList,
  getGroupMemberList,
  getGroupsInfo,
  getJoinedGroupList,
  inviteUserToGroup,
  kickGroupMember,
  quitGroup,
  removeGroupListener,
  setGroupInfo,
} from './groups';
export {
  getChatUserSingIMLogin,
  getTencentImLoginStatus,
  onTencentImLogin,
  onTencentImLogout,
  onTencentImSDKPluginInit,
  onTencentImSDKPluginUnInit,
  setChatUserSingImLogout,
  setTencentIMLoginOut,
  setUserUnreadMessageCount,
} from './login';
export {
  clearC2CHistoryMessage,
  createCustomMessage,
  createImageMessage,
  createSoundMessage,
  createTextMessage,
  createVideoMessage,
  downloadMessage,
  getC2CHistoryMessageList,
  getMessageOnlineUrl,
  onAddAdvancedMsgListener,
  onRemoveAdvancedMsgListener,
  sendMessage,
  setUserInfoForMessage,
} from './messages';
export { privateChatWith } from './privateChatWith';
export { downloadSoundTips, MESSAGE_SOUND_SEND_TIPS, toPlaySendVoiceTips } from './soundTips';
