import type { PlayAddresses } from '#/net/contract/hall';
import { TAKES } from './content/texts/videos';
import type { Subject } from './pictures/subject';

// tools/media.mjs lets the drawings of sandbox/pictures move and makes these files. Players know a video by its address,
// so each record's number is part of it.

/** Drawings move in rounds: the end meets the beginning. */
export const ROUND_SECONDS = 6;
export const FILM_SECONDS = 60;
export const CLIP_SECONDS = 18;

/** A film of one thing in its qualities. */
export function filmAddresses(url: string, shows: Subject, ID: number): PlayAddresses {
  const quality = (name: string) => `${url}/films/${shows}/${name}.m3u8?v=${ID}`;
  return { Hls480p: quality('480p'), Hls720p: quality('720p'), JobIndex: quality('index'), JobStatus: 'COMPLETE' };
}

/** A file of the same length that no subject needs: landscapes, with the time written into the picture. */
export const filmFile = (url: string, ID = 0) => `${url}/media/film.mp4?v=${ID}`;

export const filmSubtitles = (url: string, format: 'srt' | 'vtt' = 'srt') => `${url}/media/film/subtitles.${format}`;

const clip = (url: string, name: string, ID: number) => ({
  address: `${url}/media/${name}.mp4?v=${ID}`,
  /** Its first picture. */
  cover: `${url}/media/${name}.jpg`,
});

/** The file of a take: micro, micro-2… for upright ones, wide, wide-2… for the others. */
export function takeName(take: number) {
  const { isWide } = TAKES[take]!;
  const number = TAKES.slice(0, take + 1).filter((other) => other.isWide === isWide).length;
  return `${isWide ? 'wide' : 'micro'}${number > 1 ? `-${number}` : ''}`;
}

/** What was filmed for the micro videos, by its place in `TAKES`. */
export const takeClip = (url: string, take: number, ID: number) => clip(url, takeName(take), ID);

export const BEACH_TAKE = TAKES.findIndex(({ shows, isWide }) => shows === 'beach' && isWide);

/** An episode of a short play. */
export const playClip = (url: string, play: number, ID: number) => clip(url, `play-${play}`, ID);

/** A part of what is left of a live of the shop service. */
export const recording = (url: string, live: number, ID: number) => clip(url, `live-${live}`, ID).address;

/** What is always on the air: a film's subject for television, "live-3001" for a live room. */
export const liveStream = (url: string, name: Subject | `live-${number}`, ID: number) =>
  `${url}/stream/${name}/index.m3u8?v=${ID}`;
