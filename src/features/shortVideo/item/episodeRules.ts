import { getShortReduxItem } from '#/features/episodes';
import { getFirstVideoUri } from '#/features/player';
import type { VideoEpisode } from '#/net/contract/hall';
import type { ShortPlay } from '../feedItem';

/** An episode's stream address; '' when it is locked. `stored` is the one from a purchase or a later request. */
export const addressOf = (episode: VideoEpisode, stored: string | undefined) => stored || getFirstVideoUri(episode);

export const selectionOf = ({ id, videos, poster }: ShortPlay, item: VideoEpisode) =>
  getShortReduxItem({ sourceId: id, videos, poster, item });

/** The episode shown on a page: the selected one, unless the page is for a single episode. */
export function shownEpisode(play: ShortPlay, selectedId: number | undefined): VideoEpisode | undefined {
  const withId = (id: number | undefined) => play.videos.find(({ ID }) => ID === id);
  return (play.showShortPlayAll ? undefined : withId(selectedId)) ?? withId(play.videoId);
}

/** Returns the play with the data of another episode. */
export const atEpisode = (play: ShortPlay, episode: VideoEpisode, stored: string | undefined): ShortPlay => ({
  ...play,
  ...selectionOf(play, episode),
  uri: addressOf(episode, stored),
});

export const episodeAfter = ({ videos, videoId }: ShortPlay): VideoEpisode | undefined =>
  videos[videos.findIndex(({ ID }) => ID === videoId) + 1];
