export { attemptInChats } from './attemptInChats';
export { batched } from './batched';
export { catchUp } from './catchUp';
export {
  addConversationListener,
  deleteConversation,
  getConversationList,
  markC2CMessageAsRead,
  markGroupMessageAsRead,
  pinConversationRes,
  removeConversationListener,
} from './conversations';
export { endGroup } from './groupEnds';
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
  getTencentImLoginStatus,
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
} from './messages';
export { privateChatWith } from './privateChatWith';
export { downloadSoundTips, toPlaySendVoiceTips } from './soundTips';
