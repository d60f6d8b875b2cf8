import { useState } from 'react';
import type { ContentItem } from '#/net/contract/items';
import { likeItem } from '#/net/endpoints/items';
import { useDoublePress } from '#/utils/hooks/useDoublePress';
import { changedItem, ItemChange, LIKED, NOT_LIKED, type OnItemChange, withLike } from './itemChanges';

/** The service's refusal that means: the like stands. */
const LIKED_ALREADY = 1001;

/** A card's own copy of its item, so that it shows what the user did whether or not its list keeps track. */
export function useCardItem(given: ContentItem, onCallback?: OnItemChange) {
  const [copy, setCopy] = useState({ given, item: given });
  const item = copy.given === given ? copy.item : given;
  const isDoublePress = useDoublePress();

  if (copy.given !== given) setCopy({ given, item: given });

  const report: OnItemChange = (...change) => {
    setCopy((last) => ({ ...last, item: changedItem(last.item, ...change) }));
    onCallback?.(...change);
  };

  /** Shows the change at once. Answers the new state once the service has taken it. */
  async function toggleLike() {
    const isLiked = item.LikeType === LIKED;
    if (isDoublePress() && isLiked) return;
    const LikeType = isLiked ? NOT_LIKED : LIKED;
    const { ID, LikeNum } = withLike(item, LikeType);
    report(ItemChange.like, ID, LikeType, LikeNum);
    return likeItem({ body: { ItemID: ID, LikeType }, showError: false }).then(
      () => LikeType,
      (refusal?: { Code?: number }) => {
        if (refusal?.Code === LIKED_ALREADY) report(ItemChange.like, ID, LIKED, LikeNum);
      },
    );
  }

  return { item, report, toggleLike };
}
