import { handleVideoCommentAction } from '#/store/slices/microReducer';
import { type RootState, store, useAppSelector } from '#/store/store';

/** The number of comments: the loaded one, or a higher one if the user has written comments since. */
const totalOf = ({ microReducer }: RootState, key: string, loaded: number) =>
  Math.max(microReducer.commentVideoItem[key] ?? 0, loaded);

export const useCommentTotal = (key: string, loaded = 0) => useAppSelector((state) => totalOf(state, key, loaded));

export function countNewComment(key: string, loaded = 0) {
  handleVideoCommentAction(store.dispatch, { [key]: totalOf(store.getState(), key, loaded) + 1 });
}
