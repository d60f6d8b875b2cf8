import type { SelectedPerson } from '#/store/slices/messageReducer';
import { shownName } from '../texts';

/** A contact or a member, as the picker shows them. */
export interface Person {
  key: string;
  name: string;
  portrait?: string;
  /** Empty for a contact who has never used the chats. */
  chatID: string;
  /** As the service gave it. */
  record: SelectedPerson;
}

export function toPerson(record: SelectedPerson): Person {
  const { ID, NickName, Portrait, ChatUserID, userID, nickName, faceUrl } = record;
  return {
    key: userID ?? String(ID),
    name: shownName(nickName ?? NickName),
    portrait: faceUrl ?? Portrait,
    chatID: userID ?? ChatUserID ?? '',
    record,
  };
}
