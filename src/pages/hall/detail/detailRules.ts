import { PERMISSION } from '#/features/episodes';
import { getFirstVideoUri } from '#/features/player';
import type { Resource, VideoEpisode } from '#/net/contract/hall';
import type { PlayPosition } from './usePlayHistory';

export const needsVip = (episode: VideoEpisode | undefined) => episode?.Permission === PERMISSION.vip;

/** Whether an episode is free, or sold singly and bought: until then, its record holds no address. */
export const isOpen = (episode: VideoEpisode | undefined) =>
  episode?.Permission === PERMISSION.free || (!needsVip(episode) && getFirstVideoUri(episode ?? {}) !== '');

export const episodeNumber = ({ SerialNO }: VideoEpisode, index: number) =>
  String(SerialNO || index + 1).padStart(2, '0');

/** The index of the last watched episode; -1 if there is none, or its position is 0. */
export const historyIndex = ({ Videos = [], VideoHistory }: Resource) =>
  VideoHistory?.PlayTime ? Videos.findIndex(({ ID }) => ID === VideoHistory.VideoID) : -1;

export const startIndexOf = (resource: Resource) => Math.max(historyIndex(resource), 0);

/** Whether a position is further on than the user's last one. */
export function isFurther({ videoId, progress }: PlayPosition, resource: Resource) {
  const index = (resource.Videos ?? []).findIndex(({ ID }) => ID === videoId);
  if (index < 0) return false;
  const last = historyIndex(resource);
  return index === last ? progress > (resource.VideoHistory?.PlayTime ?? 0) : index > last;
}

export const startTimeOf = ({ VideoHistory }: Resource, episode: VideoEpisode) =>
  VideoHistory && VideoHistory.VideoID === episode.ID ? VideoHistory.PlayTime : 0;

export const episodeCount = ({ CurNum, Videos = [] }: Resource) => CurNum || Videos.length;

export function descriptionLine(resource: Resource) {
  const { Area, Year, Classify, Categorys = [] } = resource;
  const facts = [Area?.Name, Year, Classify?.Name, ...Categorys.map(({ Name }) => Name)];
  return [...facts.filter(Boolean), `共${episodeCount(resource)}集`].join(' / ');
}
