import { CommonActions } from '@react-navigation/native';
import { Alert, Toast } from '#/components';
import {
  attemptInChats,
  clearGroupHistoryMessage,
  dataOf,
  forgetGroup,
  getGroupsInfo,
  quitGroup,
} from '#/features/chat';
import { frontRoute, navigationRef } from '#/navigation';
import { attempt } from '#/net/attempt';
import { setChatDestroyGroup } from '#/net/endpoints/messages';
import { currentLogin } from '#/net/session';
import { isGone, withLookup } from '#/net/withLookup';
import { reportError } from '#/platform/reportError';
import { deleteGroupName, delGroupMessageList } from '#/store/slices/messageReducer';
import { store } from '#/store/store';
import { goMessageCenter } from './goMessageCenter';

/** Asks before something that cannot be undone. */
export const askFirst = (message: string, act: () => void) =>
  Alert.alert('溫馨提示', message, [
    { text: '取消', style: 'cancel' },
    { text: '確定', onPress: act },
  ]);

/** Clears a group's messages. Returns whether it succeeded. */
export async function clearGroupHistory(groupID: string) {
  const clear = () => clearGroupHistoryMessage(groupID);
  const cleared = await Toast.showLoadingWhile(() => attemptInChats(clear, '清空失敗，請稍後再試'));
  if (cleared) store.dispatch(delGroupMessageList({ groupID }));
  return Boolean(cleared);
}

/** The groups that the user is leaving or dissolving, and needs no alert about. */
const leaving = new Set<string>();
export const isLeaving = (groupID: string) => leaving.has(groupID);

/** Opens the message centre, or only closes the group's screens if a notification has opened another one meanwhile. */
function leaveScreens(groupID: string) {
  const isOfGroup = (route?: { params?: object }) =>
    (route?.params as { groupID?: string } | undefined)?.groupID === groupID;
  const state = navigationRef.getRootState();
  if (!state || isOfGroup(frontRoute())) return goMessageCenter();
  const routes = state.routes.filter((route) => !isOfGroup(route));
  navigationRef.dispatch(CommonActions.reset({ ...state, index: routes.length - 1, routes }));
}

/** Deletes what is left of a group and leaves its screens, unless the login has ended meanwhile. */
async function handleCleanGoHistory(groupID: string) {
  const login = currentLogin();
  await forgetGroup(groupID).catch(reportError);
  if (!login.isCurrent()) return false;
  leaveScreens(groupID);
  store.dispatch(deleteGroupName(groupID));
  return true;
}

/** Sends a request that ends the user's membership, and cleans up. Returns whether both have succeeded. */
const endMembership = (groupID: string, request: () => Promise<unknown>) =>
  Toast.showLoadingWhile(async () => {
    leaving.add(groupID);
    const isDone = !!(await request()) && (await handleCleanGoHistory(groupID));
    leaving.delete(groupID);
    return isDone;
  });

/** Dissolves a group for all its members; only its owner can do this. */
export async function dissolveGroup(groupID: string) {
  const destroy = () => setChatDestroyGroup({ body: { GroupId: groupID } });
  const findGroup = async () => dataOf(await getGroupsInfo([groupID]))[0];
  const dissolve = () => withLookup(destroy, () => isGone(findGroup));
  if (await endMembership(groupID, () => attempt(dissolve, '解散失敗'))) Toast.showSuccess('解散成功');
}

export const leaveGroup = (groupID: string) =>
  endMembership(groupID, () => attemptInChats(() => quitGroup(groupID), '退出失敗，請稍後再試'));
