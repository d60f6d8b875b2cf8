import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { CLIP_SECONDS } from '../film';
import { refuse, web } from '../service';

const PART_SECONDS = 2;
const PARTS = CLIP_SECONDS / PART_SECONDS;
const LISTED_PARTS = 8;

const onAirSince = Date.now();

function file(shape: string | undefined, part: number | 'init') {
  if (shape !== 'portrait' && shape !== 'landscape') refuse(404);
  const name = part === 'init' ? `${shape}-init.mp4` : `${shape}-${part}.m4s`;
  return readFileSync(join(__dirname, '../public/media/live', name));
}

/** Where a part tells the time at which it begins. */
const clockAt = (part: Buffer) => part.indexOf('tfdt') + 8;

web('GET /stream/:shape/index.m3u8', () => {
  const first = Math.floor((Date.now() - onAirSince) / 1000 / PART_SECONDS);
  const lines = [
    '#EXTM3U',
    '#EXT-X-VERSION:7',
    `#EXT-X-TARGETDURATION:${PART_SECONDS}`,
    `#EXT-X-MEDIA-SEQUENCE:${first}`,
    '#EXT-X-MAP:URI="init.mp4"',
    ...Array.from({ length: LISTED_PARTS }, (_, at) => `#EXTINF:${PART_SECONDS}.0,\n${first + at}.m4s`),
  ];
  return {
    type: 'application/vnd.apple.mpegurl',
    headers: { 'cache-control': 'no-store' },
    content: `${lines.join('\n')}\n`,
  };
});

web('GET /stream/:shape/init.mp4', ({ params }) => ({ type: 'video/mp4', content: file(params.shape, 'init') }));

// The few parts go round, each time with a later clock, so players see one stream without an end.
web('GET /stream/:shape/:number.m4s', ({ params: { shape, number } }) => {
  const [second, content] = [file(shape, 1), file(shape, Number(number) % PARTS)];
  const ticksOfPart = second.readBigUInt64BE(clockAt(second));
  content.writeBigUInt64BE(ticksOfPart * BigInt(Number(number)), clockAt(content));
  return { type: 'video/mp4', content };
});
