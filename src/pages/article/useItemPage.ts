import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { statusOf } from '#/components';
import { BHVStat } from '#/features/behaviour';
import { itemTarget, usePageComments } from '#/features/comments';
import { ItemChange, type OnItemChange } from '#/features/contentCards';
import { trans } from '#/features/sysConfig';
import type { ApiEnvelope } from '#/net/contract/call';
import type { ContentItem, ItemID } from '#/net/contract/items';
import { getItemByID } from '#/net/endpoints/items';
import { expectSuccess } from '#/net/returnCodes';
import { type AppEvents, emitEvent, onEvent } from '#/utils/appEvents';
import { useIsLogin } from '#/store/logins';
import { useUpdateEffect } from '#/utils/hooks/hooks';
import { useRequest } from '#/loading';
import { type Subject, useItemActions } from './useItemActions';

/** What the service answers below an article when it does not know who writes. */
const UNKNOWN_WRITER = 1001;

const GONE = '內容不存在或已被刪除';

type Marks = AppEvents['ITEM_MARKED']['marks'];

async function loadItem(ID: ItemID): Promise<ContentItem | undefined> {
  const { Item } = expectSuccess(await getItemByID({ body: { ID } }));
  return Item && { ...Item, Title: trans(Item.Title) };
}

interface Options {
  /** Shows until the service has answered. */
  initData?: ContentItem;
  /** Called with what the user does to the item. */
  onChange?: OnItemChange;
}

/** All that the page of an item holds: the item, what the user can do with it, and its comments. */
export function useItemPage(subject: Subject, { initData, onChange }: Options = {}) {
  const { ID, ItemType } = subject;
  /** What the user has changed since the item was last asked for: the answer may not know of it yet. */
  const changes = useRef<Marks>({});
  const [isGone, setGone] = useState(false);
  const record = useRequest(
    async () => {
      changes.current = {};
      setGone(false);
      const answer = await loadItem(ID).catch((failure: ApiEnvelope) => {
        setGone(!!failure.Code);
        throw failure;
      });
      return answer && { ...answer, ...changes.current };
    },
    { key: ID, initData },
  );
  const item = record.value;
  /** An article is read once it shows; a video's page opens with all its parts at once. */
  const isOpen = !!item || ItemType === 'video';

  useEffect(() => {
    if (isOpen) BHVStat(ID, 'browse', ItemType);
  }, [isOpen, ID, ItemType]);

  // The item says whether the user likes it; it stays on show meanwhile.
  const isLogin = useIsLogin();
  useUpdateEffect(record.reload, [isLogin]);

  // The same item may be open twice, and an answer may come when this page has turned to another video.
  const follow = useEffectEvent(({ ID: markedID, marks }: AppEvents['ITEM_MARKED']) => {
    if (markedID !== Number(ID)) return;
    Object.assign(changes.current, marks);
    record.update((shown) => ({ ...shown, ...marks }));
  });
  useEffect(() => onEvent('ITEM_MARKED', (event) => follow(event)), []);
  const mark = (marks: Marks) => emitEvent('ITEM_MARKED', { ID: Number(ID), marks });

  const actions = useItemActions(subject, item, mark, onChange);
  const comments = usePageComments(itemTarget(ID), {
    enabled: isOpen,
    loginCodes: ItemType === 'video' ? [] : [UNKNOWN_WRITER],
    onPublished() {
      BHVStat(ID, 'comment', ItemType);
      onChange?.(ItemChange.comment, Number(ID));
    },
  });
  const waiting = statusOf(record);
  return { subject, record, status: waiting && isGone ? { ...waiting, tips: GONE } : waiting, item, actions, comments };
}

export type ItemPage = ReturnType<typeof useItemPage>;
