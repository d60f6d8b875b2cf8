import { useEffect, useEffectEvent } from 'react';
import { episodeKey } from '#/store/itemKeys';
import { useIsLogin } from '#/store/logins';
import { useAppSelector } from '#/store/store';
import type { FeedItem } from '../feedItem';
import { selectEpisode } from './episodeActions';
import { atEpisode, shownEpisode } from './episodeRules';

/** The video that a page plays: its own, or the selected episode of its short play. The selection is in the store. */
export function useShownVideo(item: FeedItem, isCurrent: boolean): FeedItem {
  const isLogin = useIsLogin();
  const selectedId = useAppSelector(({ microReducer }) => microReducer.shortSelectionItems[item.id]?.videoId);
  const episode = item.shortPlay ? shownEpisode(item, selectedId) : undefined;
  const stored = useAppSelector(
    ({ microReducer }) => episode && microReducer.shortPlayUrls[episodeKey(item.id, episode.ID)],
  );

  // Without a login, the play with which a feed opens starts at its first episode.
  const begin = useEffectEvent(() => {
    if (isLogin || !isCurrent || !selectedId || !item.shortPlay || item.showShortPlayAll) return;
    if (item.videos[0]) selectEpisode(item, item.videos[0]);
  });
  useEffect(() => begin(), []);

  return item.shortPlay && episode ? atEpisode(item, episode, stored) : item;
}
