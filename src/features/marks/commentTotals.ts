import { handleVideoCommentAction } from '#/store/slices/microReducer';
import { store, useAppSelector } from '#/store/store';

/** The number of comments: the loaded one, or a higher one if the user has written comments since. */
export const useCommentTotal = (key: string, loaded = 0) =>
  Math.max(useAppSelector(({ microReducer }) => microReducer.commentVideoItem[key]) ?? 0, loaded);

export function countNewComment(key: string, loaded = 0) {
  const known = store.getState().microReducer.commentVideoItem[key] ?? 0;
  handleVideoCommentAction(store.dispatch, { [key]: Math.max(known, loaded) + 1 });
}
