import { getShortReduxItem } from '#/features/episodes';
import { getFirstVideoUri } from '#/features/player';
import type { VideoEpisode } from '#/net/contract/hall';
import type { ShortPlayItem } from '../feedItem';

/** `stored` is what a purchase or a later request has returned. Empty for a locked episode. */
export const addressOf = (episode: VideoEpisode, stored: string | undefined) => stored || getFirstVideoUri(episode);

export const selectionOf = ({ id, videos, poster }: ShortPlayItem, item: VideoEpisode) =>
  getShortReduxItem({ sourceId: id, videos, poster, item });

/** The episode that a page shows: the selected one, unless the page is for one episode only. */
export function shownEpisode(play: ShortPlayItem, selectedId: number | undefined): VideoEpisode | undefined {
  const withId = (id: number | undefined) => play.videos.find(({ ID }) => ID === id);
  return (play.showShortPlayAll ? undefined : withId(selectedId)) ?? withId(play.videoId);
}

/** The same play with the data of another episode. */
export const atEpisode = (play: ShortPlayItem, episode: VideoEpisode, stored: string | undefined): ShortPlayItem => ({
  ...play,
  ...selectionOf(play, episode),
  uri: addressOf(episode, stored),
});

export const episodeAfter = ({ videos, videoId }: ShortPlayItem): VideoEpisode | undefined =>
  videos[videos.findIndex(({ ID }) => ID === videoId) + 1];
