export {
  addConversationListener,
  addGroupListener,
  clearGroupHistoryMessage,
  deleteConversation,
  getConversation,
  getTotalUnreadMessageCount,
  judge,
  onAddAdvancedMsgListener,
  onRemoveAdvancedMsgListener,
  removeConversationListener,
  removeGroupListener,
} from './conversations';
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
export { downloadSoundTips, MESSAGE_SOUND_SEND_TIPS } from './soundTips';
