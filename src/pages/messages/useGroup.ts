import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { getGroupsInfo } from '#/features/chat';
import { ignoreError } from '#/platform/ignoreError';
import type { GroupInfo } from '#/platform/vendors/chatProtocol';
import { useAppSelector } from '#/store/store';
import { openGroupDismissedTips } from './openGroupDismissedTips';

/** A group for one of its screens, which says so when the group is no more. */
export function useGroup(groupID: string) {
  const isFocused = useIsFocused();
  const [info, setInfo] = useState<GroupInfo>();
  const lastEvent = useAppSelector(({ messageReducer }) => messageReducer.groupOperationStatus.timeStamp);
  const name = useAppSelector(({ messageReducer }) => messageReducer.groupNames[groupID]);
  const isDismissed = useAppSelector(({ messageReducer }) => !!messageReducer.groupOperationStatus[groupID]);

  useEffect(() => {
    if (!isFocused || !groupID || isDismissed) return;
    let isWanted = true;
    getGroupsInfo([groupID]).then(({ success, data }) => {
      if (isWanted && success) setInfo(data?.[0]?.groupInfo);
    }, ignoreError);
    return () => {
      isWanted = false;
    };
  }, [groupID, isFocused, lastEvent, isDismissed]);
  useEffect(() => {
    if (isFocused && isDismissed) openGroupDismissedTips();
  }, [isFocused, isDismissed]);

  return {
    /** Asked for again after every event in a group. */
    info: info && { ...info, groupName: name ?? info.groupName },
    lastEvent,
    /** Before an action: false, and said so, when the group is no more. */
    isThere() {
      if (isDismissed) openGroupDismissedTips();
      return !isDismissed;
    },
  };
}
