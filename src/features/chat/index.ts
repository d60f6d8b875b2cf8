export { attemptInChats, dataOf } from './attemptInChats';
export { batched } from './batched';
export { catchUp } from './catchUp';
export {
  deleteConversation,
  getConversation,
  getConversationList,
  markC2CMessageAsRead,
  markGroupMessageAsRead,
  pinConversationRes,
} from './conversations';
export { addChatListener, setUserUnreadMessageCount } from './enterChats';
export { clearGroupHistoryMessage, endGroup, forgetGroup } from './groupEnds';
export {
  createGroup,
  getGroupMemberList,
  getGroupsInfo,
  getJoinedGroupList,
  inviteUserToGroup,
  kickGroupMember,
  quitGroup,
  setGroupInfo,
} from './groups';
export { clearC2CHistoryMessage, downloadMessage, sendMessage, storeMessage } from './messages';
export {
  type ChatTarget,
  createCustomMessage,
  createImageMessage,
  createSoundMessage,
  createTextMessage,
  createVideoMessage,
  type PictureToSend,
  type Recording,
  type VideoToSend,
} from './newMessages';
export { chatOfGroup, chatWithPerson, type HeldChat } from './heldChats';
export { privateChatWith } from './privateChatWith';
export { downloadSoundTips, toPlaySendVoiceTips } from './soundTips';
export { useUnsentMessages } from './unsentMessages';
