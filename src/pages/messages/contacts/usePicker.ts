import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { type Person, setSelectedPerson } from '#/store/slices/messageReducer';
import { useUserInfo } from '#/store/selectors';
import { useAppDispatch } from '#/store/store';
import { useParams } from '#/navigation';
import { processData } from '#/utils/text/pinyin';
import { useGroup } from '../useGroup';
import { useMembers } from '../useMembers';
import { readMember } from './people';
import { useContacts } from './useContacts';
import { useSelection } from './useSelection';

type Mode = 'create' | 'invite' | 'kick';

/** The state of the people picker: the people listed, the selected ones, and those who cannot be changed. */
export function usePicker(search: string) {
  const { isKick = false, invite = false, groupID = '', userId } = useParams('selectContactPerson') ?? {};
  const mode: Mode = isKick ? 'kick' : invite ? 'invite' : 'create';
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const own = useUserInfo();
  const group = useGroup(groupID);
  const members = useMembers(groupID, group.groupUpdateTimeStamp);
  const contacts = useContacts(search, !isKick && isFocused);
  const { selected, isSelected, toggle, removeLast } = useSelection();

  useEffect(() => {
    if (!isFocused || mode !== 'create' || !contacts.value) return;
    // When a group is created from a private chat, both people of the chat are selected from the start.
    const data = contacts.value.filter(({ ID }, at) => at === 0 || ID === userId);
    dispatch(setSelectedPerson({ data, isInit: true }));
  }, [isFocused, mode, contacts.value, userId, dispatch]);

  const source = isKick ? members : contacts;
  // For an invitation, the group's members have to be loaded as well, since they cannot be selected.
  const isLoading = [source, ...(invite ? [members] : [])].some((list) => list.isLoading && !list.value);
  const people = (isKick ? members.value?.map(readMember) : contacts.value) ?? [];
  const isFound = ({ name }: Person) => !isKick || name.toLowerCase().includes(search.toLowerCase());
  const fixed: (Person['ID'] | undefined)[] = isKick ? [own.ChatUserID] : [own.ID, userId];
  const isMember = ({ chatID }: Person) => !!members.value?.some(({ userID }) => userID === chatID);

  return {
    mode,
    groupID,
    group,
    source,
    isLoading,
    memberCount: members.value?.length ?? 0,
    sections: isLoading ? [] : processData(people.filter(isFound), 'name'),
    selected,
    isSelected,
    isFixed: (person: Person) => fixed.includes(person.ID) || (invite && isMember(person)),
    toggle,
    removeLast: () => removeLast(userId ? 2 : 1),
  };
}

export type Picker = ReturnType<typeof usePicker>;
