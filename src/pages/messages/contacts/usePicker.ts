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
import { loadMembers } from '../members';
import { loadContacts, type Person, toPerson } from './people';

const SEARCH_DELAY = 500;

type Mode = 'create' | 'invite' | 'kick';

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
  const members = useRequest<SelectedPerson[]>(() => loadMembers(groupID), { enabled: !!groupID });
  useUpdateEffect(() => void members.reload(), [group.lastEvent]);

  const mode: Mode = isKick ? 'kick' : invite ? 'invite' : 'create';
  const source = isKick ? members : contacts;
  const records = source.value ?? [];
  const people = records.map(toPerson);
  const found = isKick ? people.filter(({ name }) => name.toLowerCase().includes(search.toLowerCase())) : people;
  const ownKey = toPerson(isKick ? { userID: own.ChatUserID } : own).key;
  const selected = picks.map(toPerson);
  const known = invite ? (members.value ?? []).map(({ userID }) => userID) : [];

  const change = (data: SelectedPerson[]) => dispatch(setSelectedPerson({ data, isClean: false }));
  useEffect(() => {
    if (isFocused) return () => void dispatch(setSelectedPerson({ isClean: true }));
  }, [isFocused, dispatch]);
  useEffect(() => {
    if (!isFocused || mode !== 'create' || !contacts.value) return;
    // A group that grows out of a chat begins with the two who talk there, whoever is searched for later.
    const data = contacts.value.filter(({ ID }, at) => at === 0 || ID === userId);
    dispatch(setSelectedPerson({ data, isInit: true }));
  }, [isFocused, mode, contacts.value, userId, dispatch]);

  return {
    mode,
    groupID,
    group,
    source,
    memberCount: members.value?.length ?? 0,
    sections: processData(found, 'name'),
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
