import { useIsFocused } from '@react-navigation/native';
import { dataOf, getGroupMemberList, getJoinedGroupList } from '#/features/chat';
import { useInfinityList } from '#/loading';
import type { JoinedGroup } from '#/platform/chat/chatProtocol';
import { useUserInfo } from '#/store/selectors';
import { setGroupNames, setUserChatList, type GroupChat } from '#/store/slices/messageReducer';
import { useAppDispatch, useAppSelector } from '#/store/store';
import { useGroupEvents } from '../useGroupEvents';

/** A group with its members; an empty array if the service refuses to list them. */
async function readGroup({ groupID, groupName, groupType, memberCount }: JoinedGroup): Promise<GroupChat[]> {
  const answer = await getGroupMemberList({ groupID });
  if (answer.message) return [];
  dataOf(answer);
  return [{ id: groupID, name: groupName, type: groupType, count: memberCount }];
}

/** The groups that the user has joined. They are also kept in the store, for other screens. */
export function useGroups() {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const ownID = useUserInfo().ID;
  const initData = useAppSelector(({ messageReducer }) => messageReducer.userChatList);

  const list = useInfinityList(
    async () => {
      const rows = (await Promise.all(dataOf(await getJoinedGroupList()).map(readGroup))).flat();
      dispatch(setUserChatList(rows));
      dispatch(setGroupNames(Object.fromEntries(rows.map(({ id, name }) => [id, name]))));
      return { rows, isEnd: true };
    },
    { key: ownID, enabled: isFocused, initData, keyOf: ({ id }) => id },
  );
  useGroupEvents(list.reload, isFocused);
  return list;
}
