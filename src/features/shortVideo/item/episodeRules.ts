import { getShortReduxItem } from '#/features/episodes';
import { getFirstVideoUri } from '#/features/player';
import type { VideoEpisode } from '#/net/contract/hall';
import type { ShortPlayItem } from '../feedItem';

/** An episode's address: the one learnt since its play was loaded, else the one it came with. Empty while locked. */
export const addressOf = (episode: VideoEpisode, stored: string | undefined) => stored || getFirstVideoUri(episode);

export const selectionOf = ({ id, videos, poster }: ShortPlayItem, item: VideoEpisode) =>
  getShortReduxItem({ sourceId: id, videos, poster, item });

/** The episode that a page shows. One that stands for a whole play follows the user's choice; others keep their own. */
export function shownEpisode(play: ShortPlayItem, selectedId: number | undefined): VideoEpisode | undefined {
  const withId = (id: number | undefined) => play.videos.find(({ ID }) => ID === id);
  return (play.showShortPlayAll ? undefined : withId(selectedId)) ?? withId(play.videoId);
}

/** The play's record with the numbers, cover and address of one of its episodes. */
export const atEpisode = (play: ShortPlayItem, episode: VideoEpisode, stored: string | undefined): ShortPlayItem => ({
  ...play,
  ...selectionOf(play, episode),
  uri: addressOf(episode, stored),
});

export const episodeAfter = ({ videos, videoId }: ShortPlayItem): VideoEpisode | undefined =>
  videos[videos.findIndex(({ ID }) => ID === videoId) + 1];
