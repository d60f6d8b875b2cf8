import { useState } from 'react';
import type { ContentItem } from '#/net/contract/items';
import { changedItem, ItemChange, type OnItemChange } from './itemChanges';
import { useLike } from './useLike';

/** A card's own copy of its item, so that it shows what the user did whether or not its list keeps track. */
export function useCardItem(given: ContentItem, onCallback?: OnItemChange) {
  const [copy, setCopy] = useState({ given, item: given });
  if (copy.given !== given) setCopy({ given, item: given });
  const { item } = copy;

  const report: OnItemChange = (...change) => {
    setCopy((last) => ({ ...last, item: changedItem(last.item, ...change) }));
    onCallback?.(...change);
  };
  const toggleLike = useLike(item, (...like) => report(ItemChange.like, item.ID, ...like));

  return { item, report, toggleLike };
}
