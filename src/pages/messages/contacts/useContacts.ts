import { getAttentionFans } from '#/net/endpoints/account';
import { expectSuccess } from '#/net/returnCodes';
import { useUserInfo } from '#/store/selectors';
import { useAppSelector } from '#/store/store';
import { useDebounce, useUpdateEffect } from '#/utils/hooks/hooks';
import { useRequest } from '#/loading';
import { readContact } from './people';

const SEARCH_DELAY = 500;

/** The user's contacts that match the search text, with the user first. */
export function useContacts(search: string, enabled: boolean) {
  const own = useUserInfo();
  const follows = useAppSelector(({ marksReducer }) => marksReducer.userFollows);
  const settled = useDebounce(search, SEARCH_DELAY);
  const NickName = search && settled;
  const contacts = useRequest(
    async () => {
      const { Data = [] } = expectSuccess(await getAttentionFans({ body: { NickName } }));
      return [own, ...Data.filter(({ ID }) => ID !== own.ID)].map(readContact);
    },
    { enabled },
  );
  // A reload instead of a new key, so that the previous results stay visible until the new ones have loaded.
  useUpdateEffect(() => {
    if (enabled) contacts.reload();
  }, [NickName, follows]);
  return contacts;
}
