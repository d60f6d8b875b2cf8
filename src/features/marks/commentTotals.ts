import { handleVideoCommentAction } from '#/store/slices/microReducer';
import { store, useAppSelector } from '#/store/store';

/** How many comments a record has: as many as it was loaded with, or more if the user has written some since. */
export const useCommentTotal = (key: string, loaded = 0) =>
  Math.max(useAppSelector(({ microReducer }) => microReducer.commentVideoItem[key]) ?? 0, loaded);

export function countNewComment(key: string, loaded = 0) {
  const known = store.getState().microReducer.commentVideoItem[key] ?? 0;
  handleVideoCommentAction(store.dispatch, { [key]: Math.max(known, loaded) + 1 });
}
