import { getUserMessage, setUserMessageRead } from '#/net/endpoints/messages';
import { expectSuccess, isSuccess } from '#/net/returnCodes';
import { ignoreError } from '#/platform/ignoreError';
import { updateUserMessageCount } from '#/store/slices/messageReducer';
import { store } from '#/store/store';
import { useInfinityList } from '#/loading';

interface Options {
  pageSize?: number;
  /** Only fans with this in their name. */
  FansName?: string;
}

/** The service's numbers for them. */
const KINDS = { comments: 1, likes: 2, fans: 3, system: 4 } as const;

type Kind = keyof typeof KINDS;

/** Tells the service that the user has seen them, so that the badges go. */
async function handleReadMessages(Type: (typeof KINDS)[Kind]) {
  if (!store.getState().messageReducer.messageItems[Type]?.UnreadCount) return;
  const answer = await setUserMessageRead({ body: { Type } });
  if (isSuccess(answer)) store.dispatch(updateUserMessageCount({ type: Type, unreadCount: 0 }));
}

/** The notices of one kind, which count as read once they are there. */
export function useNotices(kind: Kind, { pageSize = 10, FansName }: Options = {}) {
  const Type = KINDS[kind];
  return useInfinityList(
    async ({ query }) => {
      const body = { Limit: query.pageSize, Offset: query.pageNo, Type, FansName };
      const { Data = [], TotalCount } = expectSuccess(await getUserMessage({ body }));
      handleReadMessages(Type).catch(ignoreError);
      return { rows: Data, total: TotalCount };
    },
    { key: FansName, pageSize, keyOf: ({ ID }) => ID },
  );
}
