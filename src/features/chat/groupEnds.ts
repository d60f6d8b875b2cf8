import { chat } from '#/platform/chat/chat';
import { reportError } from '#/platform/reportError';
import {
  delGroupMessageList,
  type GroupEnd,
  setGroupOperationStatus,
  setUserConversation,
} from '#/store/slices/messageReducer';
import { store } from '#/store/store';
import { deleteConversation } from './conversations';
import { ask } from './enterChats';

const { dispatch, getState } = store;

export const clearGroupHistoryMessage = (groupID: string) => ask(() => chat.clearGroupHistoryMessage(groupID));

async function handleCleanGroupHistoryMessage(groupID: string) {
  await clearGroupHistoryMessage(groupID);
  dispatch(delGroupMessageList({ groupID }));
}

/** Deletes a group's conversation, without looking it up first: the service may refuse that to a former member. */
async function handleDeleteGroupConversation(groupID: string) {
  await deleteConversation(`group_${groupID}`);
  // All may go: the stored conversations only save rendering unchanged rows again, and the next load restores them.
  dispatch(setUserConversation([]));
}

/** Deletes a group's history and conversation, as far as the service lets a former member do so. */
export async function forgetGroup(groupID: string) {
  await handleCleanGroupHistoryMessage(groupID);
  await handleDeleteGroupConversation(groupID);
}

/** Notes why the user is no longer in a group, and deletes its history. */
export function endGroup(groupID: string, end: GroupEnd) {
  dispatch(setGroupOperationStatus({ [groupID]: end, timeStamp: Date.now() }));
  forgetGroup(groupID).catch(reportError);
}

/** The service's codes for a group that the user can no longer read. */
export const ENDS_BY_CODE: Partial<Record<number, GroupEnd>> = { 10007: { removed: true }, 10010: { dismissed: true } };

/**
 * Notes whether the user is still a member of a group, given the code with which the service answered a request for the
 * group's history. No event tells what happened while the app was in the background.
 */
export function noteMembership(groupID: string, code: number) {
  const hasEnded = !!getState().messageReducer.groupOperationStatus[groupID];
  const end = ENDS_BY_CODE[code];
  if (end && !hasEnded) endGroup(groupID, end);
  if (code === 0 && hasEnded) dispatch(setGroupOperationStatus({ [groupID]: undefined, timeStamp: Date.now() }));
}
