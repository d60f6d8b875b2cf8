import { handleInitUserFollowPro } from '#/features/follows';
import { handleVideoCommentAction, setVideoLikeNumType, episodeKey, itemKey } from '#/store/slices/microReducer';
import type { AppDispatch, RootState } from '#/store/store';
import type { FeedItem } from './feedItem';

type Step = (dispatch: AppDispatch, getState: () => RootState) => void;

const likesOf = (item: FeedItem) =>
  item.shortPlay
    ? item.videos.map(({ ID, LikeStat, LikeType }) => ({
        key: episodeKey(item.id, ID),
        likeNum: LikeStat,
        likeType: LikeType,
      }))
    : [{ key: itemKey(item), likeNum: item.likeNum, likeType: item.likeType }];

/** Keeps likes that are in the store already, as the user may have changed them since. */
export const setBatchVideoLikeNumType =
  (items: FeedItem[]): Step =>
  (dispatch, getState) => {
    const { microReducer, authReducer } = getState();
    const likes = items
      .flatMap(likesOf)
      .filter(({ key }) => !microReducer.likeNumAndTypes[key])
      .map(({ key, likeNum, likeType }) => [
        key,
        { likeNum: likeNum ?? 0, likeType: likeType === 1 && authReducer.isLogin },
      ]);
    dispatch(setVideoLikeNumType(Object.fromEntries(likes)));
  };

/** Adds comment totals that are missing or 0 in the store. */
export const handleVideoCommentCountPro =
  (items: FeedItem[]): Step =>
  (dispatch, getState) => {
    const known = getState().microReducer.commentVideoItem;
    const totals = items.filter((item) => !known[itemKey(item)]).map((item) => [itemKey(item), item.commentCount ?? 0]);
    handleVideoCommentAction(dispatch, Object.fromEntries(totals));
  };

/** Puts the likes, comment totals and follows of records that have just been loaded into the store. */
export const storeFeedItems =
  (items: FeedItem[]): Step =>
  (dispatch) => {
    dispatch(setBatchVideoLikeNumType(items));
    dispatch(handleVideoCommentCountPro(items));
    dispatch(handleInitUserFollowPro({ list: items, idAttr: 'userId', attentionAttr: 'attentionStatus' }));
  };

/** The same for a record that was loaded a while ago. The store may know better whether the user follows its author. */
export const storeOlderFeedItem =
  (item: FeedItem): Step =>
  (dispatch, getState) => {
    const isAuthorKnown = item.userId in getState().microReducer.userFollows;
    dispatch(storeFeedItems([isAuthorKnown ? { ...item, attentionStatus: undefined } : item]));
  };
