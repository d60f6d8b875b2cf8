import { useRef } from 'react';
import { postHallStat } from '#/net/endpoints/hall';
import { setMicroVideoFeedback } from '#/net/endpoints/items';
import { expectSuccess } from '#/net/returnCodes';
import { reportError } from '#/platform/reportError';
import { setMicroVideoRecommendationRecords } from '#/store/slices/microReducer';
import { store } from '#/store/store';
import type { FeedItem } from '../feedItem';

/** Number of seconds before the end from which a video counts as watched. */
const LAST_SECONDS = 3;

/** Reports feedback to the recommendations, once for each video and type. The pager of all episodes reports none. */
export function onEngineMicroVideoRecommendation(video: FeedItem, type: 'watch' | 'share') {
  const { authReducer, microReducer } = store.getState();
  const key = `${video.id}-${type}`;
  const isWatchAll = video.shortPlay && video.showShortPlayAll;
  if (!authReducer.isLogin || isWatchAll || microReducer.microVideoRecommendationRecords[key]?.status) return;
  setMicroVideoFeedback({ body: { Feedbacks: [{ FeedbackType: type, ItemId: video.id }] }, showError: false })
    .then(expectSuccess)
    .then(() => store.dispatch(setMicroVideoRecommendationRecords({ [key]: { type, status: true } })))
    .catch(reportError);
}

/** Counts a short play that starts or goes on after a pause. */
export function reportPlay({ id, shortPlay }: FeedItem) {
  if (shortPlay && store.getState().authReducer.isLogin)
    postHallStat({ body: { ID: id, type: 1 }, showError: false }).catch(reportError);
}

/** Returns a function for the playback progress; it reports videos that are watched to the end. */
export function useWatchReports(video: FeedItem) {
  /** Keeps the following progress events from sending the report again before it has been answered. */
  const wasNearEnd = useRef(false);
  return ({ progress, duration }: { progress: number; duration: number }) => {
    const isNearEnd = progress > 0 && duration - progress <= LAST_SECONDS;
    if (isNearEnd && !wasNearEnd.current) onEngineMicroVideoRecommendation(video, 'watch');
    wasNearEnd.current = isNearEnd;
  };
}
