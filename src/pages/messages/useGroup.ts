import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { Alert } from '#/components';
import { dataOf, getGroupsInfo } from '#/features/chat';
import { useRequest } from '#/loading';
import { useGroupNames } from '#/store/selectors';
import { type GroupEnd, setGroupNames } from '#/store/slices/messageReducer';
import { useAppDispatch, useAppSelector } from '#/store/store';
import { goMessageCenter } from './goMessageCenter';
import { isLeaving } from './leaveGroup';
import { shownName } from './texts';
import { useGroupEvents } from './useGroupEvents';

/** The alert shown in a group that was dissolved or that has removed the user. */
const openGroupDismissedTips = (end: GroupEnd) =>
  Alert.alert('溫馨提示', `${'removed' in end ? '妳已被移出該群聊' : '該群聊已被群組解散'}，請返回會話中心？`, [
    { text: '取消', style: 'cancel' },
    { text: '會話中心', onPress: goMessageCenter },
  ]);

/** A group's data for its screens. Shows an alert when the user no longer belongs to the group. */
export function useGroup(groupID: string) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const name = useGroupNames()[groupID];
  // The record also holds a number, but not under a group's ID.
  const end = useAppSelector(({ messageReducer }) => messageReducer.groupOperationStatus[groupID]) as
    GroupEnd | undefined;
  const enabled = isFocused && !!groupID && !end;

  const group = useRequest(
    async () => {
      const [found] = dataOf(await getGroupsInfo([groupID]));
      if (found) dispatch(setGroupNames({ [groupID]: found.groupInfo.groupName }));
      return found?.groupInfo;
    },
    { key: groupID, enabled },
  );
  useGroupEvents(group.reload, enabled);
  useEffect(() => {
    if (isFocused && end && !isLeaving(groupID)) openGroupDismissedTips(end);
  }, [isFocused, end, groupID]);

  return {
    ...group,
    // The name in the store also follows renames by other members.
    value: group.value && { ...group.value, groupName: shownName(name ?? group.value.groupName) },
    /** For actions, going back included: returns false, with an alert, if the user no longer belongs to the group. */
    checkMembership() {
      if (end) openGroupDismissedTips(end);
      return !end;
    },
  };
}
