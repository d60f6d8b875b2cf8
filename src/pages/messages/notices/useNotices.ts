import { useInfinityList } from '#/loading';
import type { MessageType } from '#/net/contract/messages';
import { getUserMessage, setUserMessageRead } from '#/net/endpoints/messages';
import { expectSuccess, isSuccess } from '#/net/returnCodes';
import { reportError } from '#/platform/reportError';
import { inNoticeOrder, updateUserMessageCount } from '#/store/slices/messageReducer';
import { store } from '#/store/store';
import { type Category, categoryOf } from '../center/categories';

interface Options {
  pageSize?: number;
  /** Filters the notices by the fan's name. */
  FansName?: string;
}

/** Marks all notices of a type as read, which removes their badge. */
async function handleReadMessages(Type: MessageType) {
  if (!store.getState().messageReducer.messageItems[Type]?.UnreadCount) return;
  const answer = await setUserMessageRead({ body: { Type }, showError: false });
  if (!isSuccess(answer)) return;
  await inNoticeOrder(() => store.dispatch(updateUserMessageCount({ type: Type, unreadCount: 0 })));
}

/** The notices of one type. Loading them marks them as read. */
export function useNotices(categoryKey: Category['key'], { pageSize = 10, FansName }: Options = {}) {
  const { type: Type } = categoryOf(categoryKey);
  return useInfinityList(
    async ({ query }) => {
      const body = { Limit: query.pageSize, Offset: query.pageNo, Type, FansName };
      const { Data = [], TotalCount } = expectSuccess(await getUserMessage({ body }));
      handleReadMessages(Type).catch(reportError);
      return { rows: Data, total: TotalCount };
    },
    { key: FansName, pageSize, keyOf: ({ ID }) => ID },
  );
}
