import { useRef } from 'react';
import type { ApiEnvelope } from '#/net/contract/call';
import type { ContentItem } from '#/net/contract/items';
import { likeItem } from '#/net/endpoints/items';
import { refusalMessage } from '#/net/returnCodes';
import { notices } from '#/utils/notices';
import { useDoublePress } from '#/utils/hooks/useDoublePress';
import { LIKED, NOT_LIKED, withLike } from './itemChanges';

/** The service's refusal of a like that it has already. */
const LIKED_ALREADY = 1001;

type ShowLike = (LikeType: number | undefined, LikeNum: number | undefined) => void;

/**
 * The press on an item's like. It shows at once, and goes back when the service refuses it; one whose answer was lost
 * stays. Resolves with the new state once the service has accepted it.
 */
export function useLike(item: ContentItem | undefined, show: ShowLike, showError = false) {
  const isDoublePress = useDoublePress();
  const presses = useRef(0);

  return async function toggleLike() {
    const isLiked = item?.LikeType === LIKED;
    if (!item || (isDoublePress() && isLiked)) return;
    const LikeType = isLiked ? NOT_LIKED : LIKED;
    const press = ++presses.current;
    show(LikeType, withLike(item, LikeType).LikeNum);
    try {
      await likeItem({ body: { ItemID: item.ID, LikeType }, showError: false });
      return LikeType;
    } catch (refusal) {
      const envelope = (refusal ?? {}) as ApiEnvelope;
      if (!envelope.Code || (envelope.Code === LIKED_ALREADY && !isLiked)) return;
      if (showError) notices.showError(refusalMessage(envelope));
      if (press === presses.current) show(item.LikeType, item.LikeNum);
    }
  };
}
