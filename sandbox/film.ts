import type { PlayAddresses } from '#/net/contract/hall';

/** The sample film in every quality. */
export const filmAddresses = (url: string): PlayAddresses => ({
  Hls480p: `${url}/media/film/480p.m3u8`,
  Hls720p: `${url}/media/film/720p.m3u8`,
  Hls1080p: `${url}/media/film/1080p.m3u8`,
  JobIndex: `${url}/media/film/index.m3u8`,
  JobStatus: 'COMPLETE',
});
