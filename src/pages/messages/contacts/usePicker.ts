import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { setSelectedPerson } from '#/store/actions/message';
import type { SelectedPerson } from '#/store/slices/messageReducer';
import { useAppDispatch, useAppSelector } from '#/store/store';
import { useDebounce, useUpdateEffect } from '#/utils/hooks/hooks';
import { useRequest } from '#/utils/loading/requests';
import { useParams } from '#/utils/navigation';
import { processData } from '#/utils/text/pinyin';
import { useGroup } from '../useGroup';
import { expectMembers, loadContacts, type Person, toPerson } from './people';

const SEARCH_DELAY = 500;

/** Who can be picked, who is, and who is beyond picking. */
export function usePicker(search: string) {
  const { isKick = false, invite = false, groupID = '', userId } = useParams('selectContactPerson') ?? {};
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const group = useGroup(groupID);
  const own = useAppSelector(({ omuReducer }) => omuReducer.userInfo);
  const follows = useAppSelector(({ microReducer }) => microReducer.userFollows);
  const picks = useAppSelector(({ messageReducer }) => messageReducer.selectedData);

  const settled = useDebounce(search, SEARCH_DELAY);
  const filter = search && settled;
  const contacts = useRequest(() => loadContacts(own, filter), { enabled: !isKick && isFocused });
  useUpdateEffect(() => void contacts.reload(), [filter, follows]);
  const members = useRequest(() => expectMembers(groupID), { enabled: !!groupID, key: group.lastEvent });

  const source = isKick ? members : contacts;
  const records = source.value ?? [];
  const people = records.map(toPerson);
  const ownKey = toPerson(isKick ? { userID: own.ChatUserID } : own).key;
  const isNewGroup = !isKick && !invite;
  // A group that grows out of a chat begins with the two who talk there.
  const fixed = isNewGroup ? people.filter(({ key }) => key === ownKey || key === String(userId)) : [];
  const selected = [...fixed, ...picks.map(toPerson)];
  const known = invite ? (members.value ?? []).map(({ userID }) => userID) : [];

  const change = (data: SelectedPerson[]) => dispatch(setSelectedPerson({ data, isClean: false }));
  useEffect(() => {
    if (isFocused) return () => void dispatch(setSelectedPerson({ isClean: true }));
  }, [isFocused, dispatch]);

  return {
    mode: isKick ? ('kick' as const) : invite ? ('invite' as const) : ('create' as const),
    groupID,
    group,
    source,
    memberCount: members.value?.length ?? 0,
    sections: processData(people, 'name'),
    selected,
    isSelected: ({ key }: Person) => selected.some((one) => one.key === key),
    isFixed: ({ key, chatID }: Person) => key === ownKey || key === String(userId) || known.includes(chatID),
    toggle(person: Person) {
      const isSame = (record: SelectedPerson) => toPerson(record).key === person.key;
      const record = records.find(isSame);
      if (picks.some(isSame)) change(picks.filter((pick) => !isSame(pick)));
      else if (record) change([...picks, record]);
    },
    removeLast() {
      if (selected.length > (userId ? 2 : 1)) change(picks.slice(0, -1));
    },
  };
}

export type Picker = ReturnType<typeof usePicker>;
