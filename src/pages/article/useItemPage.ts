import { useEffect } from 'react';
import { BHVStat } from '#/features/behaviour';
import { itemTarget, usePageComments } from '#/features/comments';
import { trans } from '#/features/sysConfig';
import type { ContentItem, ItemID } from '#/net/contract/items';
import { getItemByID } from '#/net/endpoints/items';
import { expectSuccess } from '#/net/returnCodes';
import { useIsLogin } from '#/store/logins';
import { useUpdateEffect } from '#/utils/hooks/hooks';
import { useRequest } from '#/utils/loading/requests';
import { type Subject, useItemActions } from './useItemActions';

/** What the service answers below an article when it does not know who writes. */
const UNKNOWN_WRITER = 1001;

async function loadItem(ID: ItemID): Promise<ContentItem | undefined> {
  const { Item } = expectSuccess(await getItemByID({ body: { ID } }));
  return Item && { ...Item, Title: trans(Item.Title) };
}

/** All that the page of an article or a video holds: the item, what the user can do with it, and its comments. */
export function useItemPage(subject: Subject, initData?: ContentItem) {
  const { ID, ItemType } = subject;
  const record = useRequest(() => loadItem(ID), { key: ID, initData });
  const item = record.value;
  const isShown = !!item;

  useEffect(() => {
    if (isShown) BHVStat(ID, 'browse', ItemType);
  }, [isShown, ID, ItemType]);

  // The item says whether the user likes it; it stays on show meanwhile.
  const isLogin = useIsLogin();
  useUpdateEffect(record.reload, [isLogin]);

  const actions = useItemActions(subject, item, record.update);
  const comments = usePageComments(itemTarget(ID), {
    enabled: isShown,
    loginCodes: ItemType === 'news' ? [UNKNOWN_WRITER] : [],
    onPublished: () => BHVStat(ID, 'comment', ItemType),
  });
  return { subject, record, item, actions, comments };
}

export type ItemPage = ReturnType<typeof useItemPage>;
