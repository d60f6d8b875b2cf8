import type { PlayAddresses } from '#/net/contract/hall';
import { TAKES } from './content/texts/videos';
import type { Subject } from './pictures/subject';

// The addresses of the sample videos, which `tools/media.mjs` renders. They contain the record's ID, because players
// cache by address.

/** The length of a round: an animation that films, clips and streams repeat seamlessly. */
export const ROUND_SECONDS = 6;
export const FILM_SECONDS = 60;
export const CLIP_SECONDS = 12;

/** The addresses of a film in all its qualities. */
export function filmAddresses(url: string, shows: Subject, ID: number): PlayAddresses {
  const playlist = (name: string) => `${url}/films/${shows}/${name}.m3u8?v=${ID}`;
  return { Hls480p: playlist('480p'), Hls720p: playlist('720p'), JobIndex: playlist('index'), JobStatus: 'COMPLETE' };
}

/** A generic film for tests: landscapes with the time written into the picture. */
export const filmFile = (url: string) => `${url}/media/film.mp4`;

export const filmSubtitles = (url: string) => `${url}/media/film/subtitles.srt`;

const clip = (url: string, name: string, ID: number) => ({
  address: `${url}/media/${name}.mp4?v=${ID}`,
  /** The preview picture. */
  cover: `${url}/media/${name}.jpg`,
});

/** The file name of a take: "micro", "micro-2"… in portrait format, "wide", "wide-2"… in landscape. */
export function takeName(take: number) {
  const { isWide } = TAKES[take]!;
  const number = TAKES.slice(0, take + 1).filter((other) => other.isWide === isWide).length;
  return `${isWide ? 'wide' : 'micro'}${number > 1 ? `-${number}` : ''}`;
}

/** A short video's clip; `take` is an index of `TAKES`. */
export const takeClip = (url: string, take: number, ID: number) => clip(url, takeName(take), ID);

export const BEACH_TAKE = TAKES.findIndex(({ shows, isWide }) => shows === 'beach' && isWide);

/** Each short play has a few clips, which its episodes take in turn. */
export const PLAY_CLIPS = 3;

/** The clip of a short play's episode; `episode` counts from 0. */
export const playClip = (url: string, play: number, episode: number, ID: number) =>
  clip(url, `play-${play}-${episode % PLAY_CLIPS}`, ID);

/** The address of one part of a live's recording. The parts show the video of the live `filmed`, and differ by `ID`. */
export const recording = (url: string, filmed: number, ID: number) => clip(url, `live-${filmed}`, ID).address;

/** The address of an endless stream: "live-3001" for a shop service's live, otherwise a subject. */
export const liveStream = (url: string, name: Subject | `live-${number}`, ID: number) =>
  `${url}/stream/${name}/index.m3u8?v=${ID}`;
