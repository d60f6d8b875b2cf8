/** Values by item; the keys are those of the functions below. */
export type ByItem<Value> = Record<string, Value>;

export const episodeKey = (resourceId: number, videoId: number) => `${resourceId}-${videoId}`;
/** The key of a video, or of a short play's episode if one is given. */
export const itemKey = ({ id, videoId }: { id: number; videoId?: number }) =>
  videoId === undefined ? String(id) : episodeKey(id, videoId);
/** The key of a whole programme, which keeps it apart from a video with the same id. */
export const programmeKey = (resourceId: number) => `programme-${resourceId}`;
