import { useEffect } from 'react';
import { statusOf } from '#/components';
import { UNKNOWN_USER } from '#/features/account';
import { BHVStat } from '#/features/behaviour';
import { itemTarget, usePageComments } from '#/features/comments';
import { countNewComment } from '#/features/marks';
import { trans } from '#/features/sysConfig';
import type { ContentItem, ItemID } from '#/net/contract/items';
import { getItemByID } from '#/net/endpoints/items';
import { isRefusal } from '#/net/RequestError';
import { expectSuccess } from '#/net/returnCodes';
import { useViewer } from '#/store/logins';
import { itemKey } from '#/store/itemKeys';
import { useUpdateEffect } from '#/utils/hooks/hooks';
import { useRequest } from '#/loading';
import { type Subject, useItemActions } from './useItemActions';

async function loadItem(ID: ItemID): Promise<ContentItem | undefined> {
  const { Item } = expectSuccess(await getItemByID({ body: { ID }, showError: false }));
  return Item && { ...Item, Title: trans(Item.Title) };
}

/**
 * An article's or video's page: the item, its actions and comments. `initData` is shown until the item has loaded, or
 * until the service refuses it, for example because it was deleted.
 */
export function useItemPage(subject: Subject, initData?: ContentItem) {
  const { ID, ItemType } = subject;
  const record = useRequest(() => loadItem(ID), { key: ID, initData });
  const item = isRefusal(record.failure) ? undefined : record.value;
  /** An article counts as opened once it has loaded, a video at once. */
  const isOpen = !!item || ItemType === 'video';

  useEffect(() => {
    if (isOpen) BHVStat(ID, 'browse', ItemType);
  }, [isOpen, ID, ItemType]);

  // Another login has likes, favourites and follows of its own. The item stays visible without them until it has
  // reloaded.
  const viewer = useViewer();
  useUpdateEffect(() => {
    record.update((loaded) => ({ ...loaded, LikeType: undefined, CollectType: undefined, AttentionStatus: undefined }));
    void record.reload();
  }, [viewer]);

  const actions = useItemActions(subject, item);
  const comments = usePageComments(itemTarget(ID), {
    enabled: isOpen,
    loginCodes: ItemType === 'video' ? [] : [UNKNOWN_USER],
    onPublished() {
      BHVStat(ID, 'comment', ItemType);
      countNewComment(itemKey({ id: Number(ID) }), item?.CommentCount);
    },
  });
  return { subject, record, status: statusOf({ ...record, value: item }), item, actions, comments };
}

export type ItemPage = ReturnType<typeof useItemPage>;
