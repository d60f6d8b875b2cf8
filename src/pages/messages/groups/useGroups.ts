import { useIsFocused } from '@react-navigation/native';
import { dataOf, getGroupMemberList, getJoinedGroupList } from '#/features/chat';
import { useInfinityList } from '#/loading';
import type { JoinedGroup } from '#/platform/chat/chatProtocol';
import { useUserInfo } from '#/store/selectors';
import { type GroupChat, setGroupNames, setUserChatList } from '#/store/slices/messageReducer';
import { useAppDispatch, useAppSelector } from '#/store/store';
import { useGroupEvents } from '../useGroupEvents';

/** A group's entry in the list; none if it has ended meanwhile, since the service then refuses to list its members. */
async function readGroup({ groupID, groupName, groupType, memberCount }: JoinedGroup): Promise<GroupChat[]> {
  const answer = await getGroupMemberList({ groupID });
  // Only refusals have a message. After any other failure, `dataOf` throws, so that the list can be loaded again.
  if (answer.message) return [];
  dataOf(answer);
  return [{ id: groupID, name: groupName, type: groupType, count: memberCount }];
}

/** The groups that the user has joined. They are also kept in the store, so that the next visit shows them at once. */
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
