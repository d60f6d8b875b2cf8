import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { FILM_SECONDS, ROUND_SECONDS } from '../film';
import { refuse, web } from '../service';

/** Length of a live stream's list, from the current round on. Later ones exist already, so players can load ahead. */
const LISTED_ROUNDS = 8;
const QUALITIES = [
  { name: '480p', size: '854x480', bandwidth: 120_000 },
  { name: '720p', size: '1280x720', bandwidth: 200_000 },
];

const onAirSince = Date.now();

function file(name: string | undefined, ending: string) {
  const path = join(__dirname, '../public/media/rounds', `${name}${ending}`);
  // Names with dots or slashes could lead out of the folder.
  return /^[\w-]+$/.test(name ?? '') && existsSync(path) ? readFileSync(path) : refuse(404);
}

const playlist = (...lines: string[]) => ({
  type: 'application/vnd.apple.mpegurl',
  headers: { 'cache-control': 'no-store' },
  content: `${['#EXTM3U', '#EXT-X-VERSION:7', ...lines].join('\n')}\n`,
});

function listRounds(name: string, first: number, count: number) {
  // Refuses streams that do not exist.
  file(name, '.m4s');
  return [
    `#EXT-X-TARGETDURATION:${ROUND_SECONDS}`,
    `#EXT-X-MEDIA-SEQUENCE:${first}`,
    `#EXT-X-MAP:URI="/rounds/${name}/init.mp4"`,
    ...Array.from({ length: count }, (_, index) => `#EXTINF:${ROUND_SECONDS}.0,\n/rounds/${name}/${first + index}.m4s`),
  ];
}

web('GET /stream/:name/index.m3u8', ({ params: { name } }) => {
  const current = Math.floor((Date.now() - onAirSince) / (ROUND_SECONDS * 1000));
  return playlist(...listRounds(`${name}-480p`, current, LISTED_ROUNDS));
});

const filmIndex = QUALITIES.map(
  ({ name, size, bandwidth }) =>
    `#EXT-X-STREAM-INF:BANDWIDTH=${bandwidth},RESOLUTION=${size},CODECS="avc1.64001f,mp4a.40.2"\n${name}.m3u8`,
);

web('GET /films/:name/:quality.m3u8', ({ params: { name, quality } }) => {
  if (quality === 'index') return playlist(...filmIndex);
  const film = listRounds(`${name}-${quality}`, 0, FILM_SECONDS / ROUND_SECONDS);
  return playlist('#EXT-X-PLAYLIST-TYPE:VOD', ...film, '#EXT-X-ENDLIST');
});

web('GET /rounds/:name/init.mp4', ({ params }) => ({ type: 'video/mp4', content: file(params.name, '-init.mp4') }));

/** Positions of the MP4 file's boxes (sections) of one type. Each track has one, in the same order in all files. */
function boxes(content: Buffer, type: string) {
  const found: number[] = [];
  for (let at = content.indexOf(type); at >= 0; at = content.indexOf(type, at + type.length)) found.push(at);
  return found;
}

// Where a box holds these values, in bytes from the name of its type.
const TICKS_PER_SECOND_OFFSET = 16;
const START_TIME_OFFSET = 8;

// Repeats the same video segment with increasing timestamps, so that players see an endless stream.
web('GET /rounds/:name/:number.m4s', ({ params: { name, number } }) => {
  const init = file(name, '-init.mp4');
  const content = file(name, '.m4s');
  const ticksPerSecond = boxes(init, 'mdhd').map((at) => init.readUInt32BE(at + TICKS_PER_SECOND_OFFSET));
  for (const [track, at] of boxes(content, 'tfdt').entries()) {
    const later = BigInt(Number(number) * ROUND_SECONDS * ticksPerSecond[track]!);
    const startTime = content.readBigUInt64BE(at + START_TIME_OFFSET);
    content.writeBigUInt64BE(startTime + later, at + START_TIME_OFFSET);
  }
  return { type: 'video/mp4', content };
});
