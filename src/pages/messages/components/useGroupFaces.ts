import { useEffect, useState } from 'react';
import { getGroupMemberList } from '#/features/chat';
import type { ChatMember } from '#/platform/vendors/chatProtocol';

const MOST = 9;

/** The members whose faces stand for a group, asked for again whenever `isFocused` turns to true. */
export function useGroupFaces(groupID: string, isFocused = true) {
  const [faces, setFaces] = useState<ChatMember[]>([]);
  useEffect(() => {
    if (!groupID || !isFocused) return;
    let isWanted = true;
    const show = (members: ChatMember[]) => isWanted && setFaces(members.slice(0, MOST));
    getGroupMemberList({ groupID, count: MOST }).then(
      ({ success, data }) => success && show(data?.memberInfoList ?? []),
      () => show([]),
    );
    return () => {
      isWanted = false;
    };
  }, [groupID, isFocused]);
  return faces;
}
