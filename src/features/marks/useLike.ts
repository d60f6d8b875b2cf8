import type { ApiEnvelope } from '#/net/contract/call';
import type { ContentItem } from '#/net/contract/items';
import { likeItem } from '#/net/endpoints/items';
import { codeOf, isRefusal } from '#/net/RequestError';
import { isSuccess } from '#/net/returnCodes';
import { useIsLogin } from '#/store/logins';
import { mark } from '#/store/slices/marksReducer';
import { itemKey } from '#/store/slices/microReducer';
import { store, useAppSelector } from '#/store/store';
import { toNavigate } from '#/navigation';
import { useDoublePress } from '#/utils/hooks/useDoublePress';
import { oneAtATime } from './oneAtATime';

/** A record that can be liked, as it was loaded. */
export interface Likeable {
  /** Under which the store keeps what the user changes. */
  key: string;
  isLiked: boolean;
  likeNum?: number;
  send: (isLiked: boolean) => Promise<ApiEnvelope>;
}

interface LikeOptions {
  /** The service has accepted the change. */
  onDone?: (isLiked: boolean) => void;
  /** The service has refused it. */
  onRefused?: (refusal: unknown) => void;
}

export const LIKE = 1;
export const UNLIKE = 2;

/** The service's refusal of an item's like that it has already. */
const LIKED_ALREADY = 1001;

type LikedItem = Pick<ContentItem, 'ID' | 'LikeType' | 'LikeNum'>;

export const likeOfItem = ({ ID, LikeType, LikeNum }: LikedItem): Likeable => ({
  key: itemKey({ id: ID }),
  isLiked: LikeType === LIKE,
  likeNum: LikeNum,
  send: (isLiked) =>
    likeItem({ body: { ItemID: ID, LikeType: isLiked ? LIKE : UNLIKE }, showError: false }).catch((failure) => {
      if (!isLiked || codeOf(failure) !== LIKED_ALREADY) throw failure;
      return {};
    }),
});

/**
 * Sends the like that the store holds, and after the answer the newest one if the user has changed their mind: some
 * services only flip the like, so two requests at once could end either way.
 */
const sendLike = ({ key, send }: Likeable, before: boolean, { onDone, onRefused }: LikeOptions) =>
  oneAtATime(key, async (login) => {
    const wanted = () => store.getState().marksReducer.likes[key] ?? before;
    let atService = before;
    while (wanted() !== atService) {
      const isLiked = wanted();
      let failure: unknown;
      const answer = await send(isLiked).catch((reason) => void (failure = reason));
      if (!login.isCurrent()) return;
      if (isRefusal(failure)) {
        store.dispatch(mark({ likes: { [key]: atService } }));
        onRefused?.(failure);
      } else {
        // Without an answer it has probably counted.
        atService = isLiked;
        if (isSuccess(answer || undefined)) onDone?.(isLiked);
      }
    }
  });

/**
 * The like of a record, the same wherever the record shows. A press shows at once, and goes back when the service
 * refuses it. The second of two quick presses never takes a like back.
 */
export function useLike(record: Likeable, options: LikeOptions = {}) {
  const isLogin = useIsLogin();
  const isDoublePress = useDoublePress();
  const liked = useAppSelector(({ marksReducer }) => marksReducer.likes[record.key]) ?? record.isLiked;
  const isLiked = isLogin && liked;
  // Whether the record was loaded before the press or after it.
  const likeNum = Math.max((record.likeNum ?? 0) + Number(liked) - Number(record.isLiked), 0);

  function toggleLike() {
    if (!isLogin) return toNavigate('Login');
    if (isDoublePress() && isLiked) return;
    store.dispatch(mark({ likes: { [record.key]: !isLiked } }));
    void sendLike(record, isLiked, options);
  }

  return { isLiked, likeNum, toggleLike };
}
