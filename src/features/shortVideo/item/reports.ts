import { useEffect, useEffectEvent, useState } from 'react';
import { postHallStat } from '#/net/endpoints/hall';
import { setMicroVideoFeedback } from '#/net/endpoints/items';
import { expectSuccess } from '#/net/returnCodes';
import { reportError } from '#/platform/reportError';
import { setMicroVideoRecommendationRecords } from '#/store/slices/microReducer';
import { useIsLogin } from '#/store/logins';
import { store } from '#/store/store';
import type { FeedItem } from '../feedItem';

/** Number of seconds before the end from which a video counts as watched. */
const LAST_SECONDS = 3;

/** Reports feedback to the recommendations, once for each video and type. */
export function onEngineMicroVideoRecommendation(video: FeedItem, type: 'watch' | 'share') {
  const { authReducer, microReducer } = store.getState();
  const key = `${video.id}-${type}`;
  const isWatchAll = video.shortPlay && video.showShortPlayAll;
  if (!authReducer.isLogin || isWatchAll || microReducer.microVideoRecommendationRecords[key]?.status) return;
  setMicroVideoFeedback({ body: { Feedbacks: [{ FeedbackType: type, ItemId: video.id }] } })
    .then(expectSuccess)
    .then(() => store.dispatch(setMicroVideoRecommendationRecords({ [key]: { type, status: true } })))
    .catch(reportError);
}

/**
 * Reports started short plays and fully watched videos. The returned function has to be called with the playback
 * progress.
 */
export function useWatchReports(video: FeedItem, isPlaying: boolean) {
  const isLogin = useIsLogin();
  const [isNearEnd, setIsNearEnd] = useState(false);
  const { id, shortPlay } = video;

  const reportWatched = useEffectEvent(() => onEngineMicroVideoRecommendation(video, 'watch'));
  useEffect(() => {
    if (isNearEnd && isPlaying) reportWatched();
  }, [isNearEnd, isPlaying]);

  useEffect(() => {
    if (isLogin && isPlaying && shortPlay) postHallStat({ body: { ID: id, type: 1 } }).catch(reportError);
  }, [isLogin, isPlaying, shortPlay, id]);

  return ({ progress, duration }: { progress: number; duration: number }) =>
    setIsNearEnd(progress > 0 && duration - progress <= LAST_SECONDS);
}
