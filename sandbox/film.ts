import type { PlayAddresses } from '#/net/contract/hall';

// The files are made by tools/media.mjs. Players know a video by its address, so each record's number is part of it.

export const FILM_SECONDS = 60;
export const CLIP_SECONDS = 8;

/** The sample film in every quality. */
export const filmAddresses = (url: string, ID = 0): PlayAddresses => ({
  Hls480p: `${url}/media/film/480p.m3u8?v=${ID}`,
  Hls720p: `${url}/media/film/720p.m3u8?v=${ID}`,
  Hls1080p: `${url}/media/film/1080p.m3u8?v=${ID}`,
  JobIndex: `${url}/media/film/index.m3u8?v=${ID}`,
  JobStatus: 'COMPLETE',
});

/** The same film as the one file that was uploaded. */
export const filmFile = (url: string, ID = 0) => `${url}/media/film.mp4?v=${ID}`;

export const filmSubtitles = (url: string, format: 'srt' | 'vtt' = 'srt') => `${url}/media/film/subtitles.${format}`;

export const PORTRAIT_CLIPS = ['micro', 'micro-2', 'micro-3', 'micro-4', 'micro-5', 'micro-6'];

const clip = (url: string, name: string | undefined, ID: number) => ({
  address: `${url}/media/${name}.mp4?v=${ID}`,
  /** Its first picture. */
  cover: `${url}/media/${name}.jpg`,
});

/** Records whose numbers follow one another show different clips. */
export const portraitClip = (url: string, ID: number) => clip(url, PORTRAIT_CLIPS[ID % PORTRAIT_CLIPS.length], ID);

export const landscapeClip = (url: string, ID = 0) => clip(url, 'wide', ID);

/** A stream that is always on the air: upright for live rooms, wide for television. */
export const liveStream = (url: string, shape: 'portrait' | 'landscape', ID = 0) =>
  `${url}/stream/${shape}/index.m3u8?v=${ID}`;
