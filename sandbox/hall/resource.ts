import type { Resource, VideoEpisode, VideoHistoryEntry } from '#/net/contract/hall';

export type StoredResource = Omit<Resource, 'Videos' | 'NickName' | 'UserPortrait' | 'AttentionStatus'> &
  Required<Pick<Resource, 'Videos' | 'Area' | 'Classify' | 'Categorys'>>;

export type HallClassify = StoredResource['Classify'];

/** An entry of the viewing history, with times in seconds. */
export const historyEntry = (
  { ID, Name, Preview, Classify }: StoredResource,
  video: VideoEpisode,
  PlayTime: number,
  Duration?: number,
): VideoHistoryEntry => ({
  ID,
  PlayTime,
  Video: { ID: video.ID, SerialNO: video.SerialNO, Duration: Duration || video.Duration, ResourceID: ID },
  Resource: { Name, Preview, ClassifyID: Classify.ID },
});
