import { getAttentionFans } from '#/net/endpoints/account';
import { expectSuccess } from '#/net/returnCodes';
import type { SelectedPerson } from '#/store/slices/messageReducer';
import { shownName } from '../texts';

/** A contact or a member, as the picker shows them. */
export interface Person {
  key: string;
  name: string;
  portrait?: string;
  /** Empty for a contact who has never used the chats. */
  chatID: string;
}

export const toPerson = ({
  ID,
  NickName,
  Portrait,
  ChatUserID,
  userID,
  nickName,
  faceUrl,
}: SelectedPerson): Person => ({
  key: userID ?? String(ID),
  name: shownName(nickName ?? NickName),
  portrait: faceUrl ?? Portrait,
  chatID: userID ?? ChatUserID ?? '',
});

/** The user's contacts whose name holds the text, the user in front of them. */
export async function loadContacts(own: SelectedPerson, NickName: string): Promise<SelectedPerson[]> {
  const { Data = [] } = expectSuccess(await getAttentionFans({ body: { NickName } }));
  return [own, ...Data.filter(({ ID }) => ID !== own.ID)];
}
