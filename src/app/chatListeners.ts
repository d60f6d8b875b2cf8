import { batched, catchUp, chatOfGroup, chatWithPerson, endGroup, storeMessage } from '#/features/chat';
import {
  type ChatDownload,
  type ChatListener,
  type ChatMember,
  GroupTipsType,
  type ImMessage,
} from '#/platform/chat/chatProtocol';
import {
  removeMessages,
  setGroupNames,
  setGroupOperationStatus,
  setMessageDownload,
  setUserMessageCount,
} from '#/store/slices/messageReducer';
import { store } from '#/store/store';

const { dispatch, getState } = store;

/** Handles the invitation or removal of members, of whom the user may be one. */
function handleSelfTips(groupID: string, members: ChatMember[], isKicked: boolean) {
  const { ChatUserID } = getState().authReducer.chatUserData;
  const isAboutUser = members.some(({ userID }) => userID === ChatUserID);
  if (isAboutUser && isKicked) return endGroup(groupID, { removed: true });
  // Whoever is invited again is a member, however an earlier membership has ended.
  const membership = isAboutUser && { [groupID]: undefined };
  // The new time reloads the group's screens.
  dispatch(setGroupOperationStatus({ timeStamp: Date.now(), ...membership }));
}

function storeMessages(received: ImMessage[]) {
  const groups: Record<string, ImMessage[]> = {};
  const people: Record<string, ImMessage[]> = {};
  const names: Record<string, string> = {};
  for (const message of received) {
    const { groupID, userID, groupTipsElem } = message;
    if (groupID) (groups[groupID] ??= []).push(message);
    else if (userID) (people[userID] ??= []).push(message);
    // The first change that such a message names is the group's new name.
    const newName = groupTipsElem?.type === GroupTipsType.changed && groupTipsElem.groupChangeInfoList[0]?.value;
    if (groupID && newName) names[groupID] = newName;
  }
  Object.entries(groups).forEach(([groupID, messages]) => chatOfGroup(groupID).add(messages));
  Object.entries(people).forEach(([userID, messages]) => chatWithPerson(userID).add(messages));
  if (Object.keys(names).length) dispatch(setGroupNames(names));
  // When a member leaves, this message is the only event that the other members get.
  const hasLeft = ({ groupTipsElem }: ImMessage) => groupTipsElem?.type === GroupTipsType.quit;
  if (received.some(hasLeft)) dispatch(setGroupOperationStatus({ timeStamp: Date.now() }));
}

function storeDownload({ msgID, currentSize, totalSize, isFinish }: ChatDownload) {
  const progress = isFinish ? 100 : Number(((currentSize / totalSize) * 100).toFixed(2));
  dispatch(setMessageDownload({ msgID, progress }));
}

/** Adds new messages and removes withdrawn ones, given by id. One batch for both, as a new one may be withdrawn at once. */
const storeChanges = batched((changes: (ImMessage | string)[]) => {
  storeMessages(changes.filter((change) => typeof change !== 'string'));
  dispatch(removeMessages(changes.filter((change) => typeof change === 'string')));
});

/** Writes the events of the chats to the store. */
export const chatListener: ChatListener = {
  onConnectSuccess: () => void catchUp(),
  onTotalUnreadMessageCountChanged: batched((counts) => dispatch(setUserMessageCount(counts.at(-1)!))),
  onRecvNewMessage: storeChanges,
  onRecvMessageRevoked: storeChanges,
  onSendMessageProgress: (message, progress) => storeMessage({ ...message, progress }),
  onMessageDownloadProgressCallback: batched((downloads) => downloads.forEach(storeDownload)),
  onMemberInvited: (groupID, _operator, members) => handleSelfTips(groupID, members, false),
  onMemberKicked: (groupID, _operator, members) => handleSelfTips(groupID, members, true),
  onGroupDismissed: (groupID) => endGroup(groupID, { dismissed: true }),
};
