import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Toast } from '#/components';
import { useRefreshing, useRequest } from '#/loading';
import { useParams } from '#/navigation';
import type { ListedUser } from '#/net/contract/account';
import { getAttentionFans } from '#/net/endpoints/account';
import { expectSuccess } from '#/net/returnCodes';
import type { ChatMember } from '#/platform/chat/chatProtocol';
import { useUserInfo } from '#/store/selectors';
import { type Person, setSelectedPerson } from '#/store/slices/messageReducer';
import { useAppDispatch, useAppSelector } from '#/store/store';
import { useDebounce, useUpdateEffect } from '#/utils/hooks/hooks';
import { processData } from '#/utils/text/pinyin';
import { NOT_IN_CHATS, shownName } from '../texts';
import { useGroup } from '../useGroup';
import { useMembers } from '../useMembers';

const readContact = ({ ID = 0, NickName, Portrait, ChatUserID }: Partial<ListedUser>): Person => ({
  ID,
  name: shownName(NickName),
  portrait: Portrait,
  chatID: ChatUserID ?? '',
});

const readMember = ({ userID, nickName, faceUrl }: ChatMember): Person => ({
  ID: userID,
  name: shownName(nickName),
  portrait: faceUrl,
  chatID: userID,
});

/** The selected people whom `canSelect` accepts; cleared when the user leaves the picker. */
function useSelection(canSelect: (person: Person) => boolean) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const selected = useAppSelector(({ messageReducer }) => messageReducer.selectedData).filter(canSelect);
  useEffect(() => {
    if (isFocused) return () => void dispatch(setSelectedPerson({ isClean: true }));
  }, [isFocused, dispatch]);

  const isSelected = ({ ID }: Person) => selected.some((one) => one.ID === ID);
  const change = (data: Person[]) => dispatch(setSelectedPerson({ data }));
  return {
    selected,
    isSelected,
    toggle(person: Person) {
      change(isSelected(person) ? selected.filter(({ ID }) => ID !== person.ID) : [...selected, person]);
    },
    /** Deselects the last person, but none of the first `fixedCount` people. */
    removeLast(fixedCount: number) {
      if (selected.length > fixedCount) change(selected.slice(0, -1));
    },
  };
}

const SEARCH_DELAY = 500;

/** The user's contacts that match the search text, with the user first. */
function useContacts(search: string, enabled: boolean) {
  const own = useUserInfo();
  const follows = useAppSelector(({ marksReducer }) => marksReducer.userFollows);
  /** The text last sent with the search key, which is searched without a delay. */
  const [submitted, setSubmitted] = useState('');
  const debounced = useDebounce(search, search === submitted ? 0 : SEARCH_DELAY);
  // All contacts return as soon as the field is empty.
  const searched = search && debounced;
  const contacts = useRequest(
    async () => {
      const { Data = [] } = expectSuccess(await getAttentionFans({ body: { NickName: searched } }));
      return [own, ...Data.filter(({ ID }) => ID !== own.ID)].map(readContact);
    },
    { enabled },
  );
  // Followed people are contacts. A reload instead of a new key keeps the previous results visible meanwhile.
  useUpdateEffect(() => {
    if (enabled) contacts.refresh();
  }, [searched, follows]);

  function searchNow() {
    setSubmitted(search);
    // An unchanged text loads nothing by itself, but its last request may have failed.
    if (enabled && search === debounced) contacts.refresh();
  }
  return { ...contacts, searchNow };
}

/** The state of the people picker: the people listed, the selected ones, and those who cannot be changed. */
export function usePicker(search: string) {
  const { isKick, invite, groupID = '', userId } = useParams('selectContactPerson') ?? {};
  const mode: 'create' | 'invite' | 'kick' = isKick ? 'kick' : invite ? 'invite' : 'create';
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const own = useUserInfo();
  const group = useGroup(groupID);
  const members = useMembers(groupID);
  const contacts = useContacts(search, mode !== 'kick' && isFocused);
  const isMember = ({ chatID }: Person) => !!members.value?.some(({ userID }) => userID === chatID);
  // Only members can be removed, and only others invited. Selected people may have joined or left meanwhile.
  const canSelect = (person: Person) => (mode === 'kick' ? isMember(person) : !isMember(person));
  const { selected, isSelected, toggle, removeLast } = useSelection(canSelect);

  useEffect(() => {
    if (!isFocused || mode !== 'create' || !contacts.value) return;
    // The user, and the person from whose chat the group is created.
    const data = contacts.value.filter(({ ID }) => ID === own.ID || ID === userId);
    dispatch(setSelectedPerson({ data, isInit: true }));
  }, [isFocused, mode, contacts.value, own.ID, userId, dispatch]);

  const request = mode === 'kick' ? members : contacts;
  // An invitation also waits for the members, to disable them. If they fail to load, all contacts can be selected.
  const requests = mode === 'invite' ? [contacts, members] : [request];
  const isLoading = requests.some((one) => one.isLoading && !one.value);
  const { refreshing, refresh } = useRefreshing(() => Promise.all(requests.map((one) => one.refresh())));

  const isFound = ({ name }: Person) => name.toLowerCase().includes(search.toLowerCase());
  const people = (mode === 'kick' ? members.value?.map(readMember).filter(isFound) : contacts.value) ?? [];
  const ownID = mode === 'kick' ? own.ChatUserID : own.ID;

  return {
    mode,
    groupID,
    group,
    isLoading,
    hasFailed: request.hasFailed && !request.value,
    reload: request.reload,
    refreshing,
    refresh,
    searchNow: contacts.searchNow,
    memberCount: members.value?.length ?? 0,
    sections: isLoading ? [] : processData(people, 'name'),
    selected,
    isSelected,
    isFixed: (person: Person) => person.ID === ownID || person.ID === userId || !canSelect(person),
    toggle: (person: Person) => (person.chatID ? toggle(person) : Toast.showError(NOT_IN_CHATS)),
    // Backspace keeps the first person, who is the user in a new group. After a private chat it also keeps the second:
    // the partner or, if that is no contact, whoever was selected next.
    removeLast: () => removeLast(userId ? 2 : 1),
  };
}

export type Picker = ReturnType<typeof usePicker>;
