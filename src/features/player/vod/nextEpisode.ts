/** The episode after the current one, or the first if the current one is not in the list. */
export function nextEpisode<Episode extends { SerialNO?: number }>(videos: Episode[], serialNO: number) {
  const index = videos.findIndex(({ SerialNO }) => SerialNO === serialNO) + 1;
  const item = videos[index];
  return item && { item, index };
}
