/** The episode after the one that plays; the first, when that one is not among them. */
export function nextEpisode<Episode extends { SerialNO?: number }>(videos: Episode[], serialNO: number) {
  const index = videos.findIndex(({ SerialNO }) => SerialNO === serialNO) + 1;
  const item = videos[index];
  return item && { item, index };
}
