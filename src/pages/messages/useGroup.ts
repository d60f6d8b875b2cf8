import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { getGroupsInfo } from '#/features/chat';
import { ignoreError } from '#/platform/ignoreError';
import type { GroupInfo } from '#/platform/vendors/chatProtocol';
import { setGroupNames, type GroupEnd } from '#/store/slices/messageReducer';
import { useGroupNames } from '#/store/selectors';
import { useAppDispatch, useAppSelector } from '#/store/store';
import { isDissolving } from './leaveGroup';
import { shownName } from './texts';
import { openGroupDismissedTips } from './openGroupDismissedTips';

/** A group for one of its screens, which says so when the group is no longer the user's. */
export function useGroup(groupID: string) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const [info, setInfo] = useState<GroupInfo>();
  const lastEvent = useAppSelector(({ messageReducer }) => messageReducer.groupOperationStatus.timeStamp);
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
    }, ignoreError);
    return () => {
      isWanted = false;
    };
  }, [groupID, isFocused, lastEvent, end, dispatch]);
  useEffect(() => {
    if (isFocused && end && !isDissolving(groupID)) openGroupDismissedTips(end);
  }, [isFocused, end, groupID]);

  return {
    /** Asked for again after every event in a group. */
    info: info && { ...info, groupName: shownName(name ?? info.groupName) },
    lastEvent,
    /** Before an action: false, and said so, when the group is no longer the user's. */
    isThere() {
      if (end) openGroupDismissedTips(end);
      return !end;
    },
  };
}
