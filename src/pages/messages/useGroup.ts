import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Alert } from '#/components';
import { getGroupsInfo } from '#/features/chat';
import { reportError } from '#/platform/reportError';
import type { GroupInfo } from '#/platform/chat/chatProtocol';
import { type GroupEnd, setGroupNames } from '#/store/slices/messageReducer';
import { useGroupNames } from '#/store/selectors';
import { useAppDispatch, useAppSelector } from '#/store/store';
import { goMessageCenter } from './goMessageCenter';
import { isLeaving } from './leaveGroup';
import { shownName } from './texts';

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
  const [info, setInfo] = useState<GroupInfo>();
  const groupUpdateTimeStamp = useAppSelector(({ messageReducer }) => messageReducer.groupOperationStatus.timeStamp);
  const name = useGroupNames()[groupID];
  const end = useAppSelector(({ messageReducer }) => messageReducer.groupOperationStatus[groupID]) as
    GroupEnd | undefined;

  useEffect(() => {
    if (!isFocused || !groupID || end) return;
    let isWanted = true;
    getGroupsInfo([groupID]).then(({ success, data: [group] = [] }) => {
      if (!isWanted || !success) return;
      setInfo(group?.groupInfo);
      if (group) dispatch(setGroupNames({ [groupID]: group.groupInfo.groupName }));
    }, reportError);
    return () => {
      isWanted = false;
    };
  }, [groupID, isFocused, groupUpdateTimeStamp, end, dispatch]);
  useEffect(() => {
    if (isFocused && end && !isLeaving(groupID)) openGroupDismissedTips(end);
  }, [isFocused, end, groupID]);

  return {
    /** The group's data, reloaded after every event in the group. */
    info: info && { ...info, groupName: shownName(name ?? info.groupName) },
    groupUpdateTimeStamp,
    /** To be called before an action: returns false, with an alert, if the user no longer belongs to the group. */
    isThere() {
      if (end) openGroupDismissedTips(end);
      return !end;
    },
  };
}
