import { useRef } from 'react';
import { toNavigate } from '#/navigation';
import type { ApiEnvelope } from '#/net/contract/call';
import type { ContentItem } from '#/net/contract/items';
import { likeItem } from '#/net/endpoints/items';
import { codeOf, isRefusal } from '#/net/RequestError';
import { expectSuccess } from '#/net/returnCodes';
import { currentLogin } from '#/net/session';
import { itemKey } from '#/store/itemKeys';
import { useIsLogin } from '#/store/logins';
import { mark } from '#/store/slices/marksReducer';
import { store, useAppSelector } from '#/store/store';
import { oneAtATime } from './oneAtATime';

/** A loaded record that can be liked. */
export interface Likeable {
  /** Key of the record's like in the store. */
  key: string;
  isLiked: boolean;
  likeNum?: number;
  /** Sends the change. A refusal may reject or resolve with its code; an answer without a `Code` confirms nothing. */
  send: (isLiked: boolean) => Promise<ApiEnvelope>;
}

interface LikeOptions {
  /** Called when the service has accepted the change. */
  onDone?: (isLiked: boolean) => void;
  /** Called when the service has refused the change. */
  onRefused?: (refusal: unknown) => void;
}

export const LIKE = 1;
export const UNLIKE = 2;

/** A press within this many ms of the last one can only like, so a double tap always ends with a like. */
const QUICK_PRESS_TIME = 500;

/** Error code for liking an item that is already liked. */
const LIKED_ALREADY = 1001;

export const likeOfItem = ({ ID, LikeType, LikeNum }: Pick<ContentItem, 'ID' | 'LikeType' | 'LikeNum'>): Likeable => ({
  key: itemKey({ id: ID }),
  isLiked: LikeType === LIKE,
  likeNum: LikeNum,
  send: (isLiked) =>
    likeItem({ body: { ItemID: ID, LikeType: isLiked ? LIKE : UNLIKE }, showError: false }).catch((failure) => {
      if (!isLiked || codeOf(failure) !== LIKED_ALREADY) throw failure;
      // Counts as a lost answer: the like stays, but `onDone` does not report it as new.
      return {};
    }),
});

/**
 * Sends the stored like. If the user changes it while the request is pending, the newest state is sent afterwards: some
 * services only toggle the like, so parallel requests could end either way.
 */
const sendLike = ({ key, send }: Likeable, wasLiked: boolean, { onDone, onRefused }: LikeOptions) =>
  oneAtATime(key, async () => {
    const login = currentLogin();
    const storedLike = () => store.getState().marksReducer.likes[key] ?? wasLiked;
    let likeAtService = wasLiked;
    while (storedLike() !== likeAtService) {
      const isLiked = storedLike();
      let failure: unknown;
      try {
        expectSuccess(await send(isLiked));
      } catch (reason) {
        failure = reason;
      }
      if (!login.isCurrent()) return;
      if (isRefusal(failure)) {
        store.dispatch(mark({ likes: { [key]: likeAtService } }));
        return onRefused?.(failure);
      }
      // A request without an answer probably succeeded.
      likeAtService = isLiked;
      if (!failure) onDone?.(isLiked);
    }
  });

/** The like of a record, shared by all screens. A press updates it optimistically; a refusal reverts it. */
export function useLike(record: Likeable, options: LikeOptions = {}) {
  const isLogin = useIsLogin();
  // After a logout, a like in the loaded record is still part of its count, but no longer the user's.
  const isCounted = useAppSelector(({ marksReducer }) => marksReducer.likes[record.key]) ?? record.isLiked;
  const isLiked = isLogin && isCounted;
  // The loaded count includes the like of the loaded record, which is replaced by the one in the store. The subtraction
  // comes first, because adding to a count that was sent as a text would append to it.
  const likeNum = Math.max((record.likeNum ?? 0) - Number(record.isLiked) + Number(isCounted), 0);

  const lastPress = useRef(-Infinity);
  function toggle() {
    const isQuick = performance.now() - lastPress.current <= QUICK_PRESS_TIME;
    lastPress.current = performance.now();
    if (isQuick && isLiked) return;
    store.dispatch(mark({ likes: { [record.key]: !isLiked } }));
    void sendLike(record, isLiked, options);
  }
  return { isLiked, likeNum, toggleLike: () => (isLogin ? toggle() : toNavigate('Login')) };
}
