import { PERMISSION } from '#/features/episodes';
import { getFirstVideoUri } from '#/features/player';
import type { Resource, VideoEpisode } from '#/net/contract/hall';

export const needsVip = (episode: VideoEpisode | undefined) => episode?.Permission === PERMISSION.vip;

/** Whether an episode is free or bought. The service sends the address of a paid episode only after its purchase. */
export const isOpen = (episode: VideoEpisode | undefined) =>
  episode?.Permission === PERMISSION.free || (!needsVip(episode) && getFirstVideoUri(episode ?? {}) !== '');

export const episodeNumber = ({ SerialNO }: VideoEpisode, index: number) =>
  String(SerialNO || index + 1).padStart(2, '0');

/** The index of the last watched episode, or -1. */
export const historyIndex = ({ Videos = [], VideoHistory }: Partial<Resource>) =>
  VideoHistory?.PlayTime ? Videos.findIndex(({ ID }) => ID === VideoHistory.VideoID) : -1;

/** Whether an episode's position in seconds is further on than the user's last one. */
export function isFurther(videoId: number, progress: number, { Videos = [], VideoHistory }: Partial<Resource>) {
  const index = Videos.findIndex(({ ID }) => ID === videoId);
  const last = historyIndex({ Videos, VideoHistory });
  return index > last || (index >= 0 && index === last && progress > (VideoHistory?.PlayTime ?? 0));
}

export const startTimeOf = ({ VideoHistory }: Partial<Resource>, episode: VideoEpisode | undefined) =>
  VideoHistory && VideoHistory.VideoID === episode?.ID ? VideoHistory.PlayTime : 0;

export const episodeCount = ({ CurNum, Videos = [] }: Partial<Resource>) => CurNum || Videos.length;

export function descriptionLine(resource: Partial<Resource>) {
  const { Area, Year, Classify, Categorys = [] } = resource;
  const facts = [Area?.Name, Year, Classify?.Name, ...Categorys.map(({ Name }) => Name)];
  return [...facts.filter(Boolean), `共${episodeCount(resource)}集`].join(' / ');
}
