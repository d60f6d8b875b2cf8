// Makes the sandbox's videos from its own drawings: node --import tsx tools/media.mjs [PART…]
// - films: streams for the screening hall, the news and television
// - takes, plays: clips for short videos and short plays
// - lives: streams of the shop services' lives, and clips of their recordings
// - products: videos of products
// - player: for its tests, a film with a clock in the picture, as a file and as a stream with subtitles; a melody
// Needs ffmpeg with librsvg and libx264. H.264 with AAC is what browsers and both kinds of phone decode.
import { execFileSync, spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdirSync, mkdtempSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import sharp from 'sharp';

const require = createRequire(import.meta.url);
const { createPeople } = require('../sandbox/account/people.ts');
const { NEWS_VIDEOS, TAKES } = require('../sandbox/content/texts/videos.ts');
const { CLIP_SECONDS, FILM_SECONDS, PLAY_CLIPS, ROUND_SECONDS, takeName } = require('../sandbox/film.ts');
const { PROGRAMMES } = require('../sandbox/hall/programmes.ts');
const { FIRST_LIVE, LIVES, showOf, STATUS } = require('../sandbox/live/samples.ts');
const { FIRST_PRODUCT } = require('../sandbox/mall/products.ts');
const { LINES: PRODUCT_LINES } = require('../sandbox/mall/range.ts');
const { liveShow } = require('../sandbox/pictures/live.ts');
const { UPRIGHT_VIEW } = require('../sandbox/pictures/motion.ts');
const { playScene } = require('../sandbox/pictures/play.ts');
const { backdrop, paintNames, paintOf, thingAlone } = require('../sandbox/pictures/product.ts');
const { scene } = require('../sandbox/pictures/scene.ts');
const { filmedNumber, subject } = require('../sandbox/pictures/subject.ts');
const { FIRST_PLAY_ID, PLAYS } = require('../sandbox/shortVideo/plays.ts');
const { ON_AIR } = require('../sandbox/tv/records.ts');

const MEDIA = 'sandbox/public/media';
const FPS = 24;
const TEST_FILM_SCENES = [3, 8, 12, 21, 5, 17];
const QUALITIES = [
  { name: '480p', size: [854, 480], bandwidth: 150_000 },
  { name: '720p', size: [1280, 720], bandwidth: 250_000 },
  { name: '1080p', size: [1920, 1080], bandwidth: 400_000 },
];
const LANDSCAPE_VIEW = '0 0 800 450';
const SUBTITLES = [
  '天還沒亮，我們就出發了',
  '這一趟，要把山與海都走一遍',
  '風從遠方吹來，帶著鹹鹹的味道',
  '路上的人不多，腳步也慢了下來',
  '有些風景，只有停下來才看得見',
  '光線一點一點爬過屋頂',
  '當地人說，這裡的四季各有顏色',
  '我們在水邊坐了很久',
  '誰也沒有先開口',
  '走得再遠，總有一盞燈在等你',
  '旅程到這裡告一段落',
  '下一站，我們再見',
];

const scratch = mkdtempSync(join(tmpdir(), 'media-'));
const argsOf = (...options) => ['-v', 'error', '-y', ...options.flat(Infinity).map(String)];
const ffmpeg = (...options) => execFileSync('ffmpeg', argsOf(options));

/** An input that shows one drawing for a time; the drawing is rendered once. */
function still(name, [width, height], viewBox, drawing, seconds) {
  const svg = join(scratch, `${name}.svg`);
  const png = join(scratch, `${name}.png`);
  const frame = `width="${width}" height="${height}" viewBox="${viewBox}"`;
  writeFileSync(svg, `<svg xmlns="http://www.w3.org/2000/svg" ${frame}>${drawing}</svg>`);
  ffmpeg('-i', svg, png);
  const repeat = `loop=${seconds * FPS - 1}:1,settb=1/${FPS},setpts=N,fps=${FPS}`;
  return { input: ['-i', png], repeat };
}

/** H.264 needs even sizes. */
const even = (size) => Math.round(size / 2) * 2;

const landscape = (seed, height, seconds) =>
  still(`scene-${seed}`, [even((height * 16) / 9), height], LANDSCAPE_VIEW, scene(seed), seconds);

/** Plays two notes a second; the seed determines the tune. */
function tune(seed, seconds) {
  const step = `mod(floor(t*2)*${(seed % 3) + 2}+floor(t/2)*${seed},7)`;
  // The scale is pentatonic: five steps to the twelve semitones of an octave, from middle C (262 Hz) on.
  const pitch = `262*pow(2,floor(${step}*12/5)/12)`;
  // Each note fades out; its first 5 ms fade in, against clicks.
  const sound = `0.12*sin(2*PI*${pitch}*mod(t,0.5))*exp(-9*mod(t,0.5))*min(1,200*mod(t,0.5))`;
  return ['-f', 'lavfi', '-i', `aevalsrc='${sound}':s=22050:d=${seconds}`];
}

const H264 = ['-c:v', 'libx264', '-profile:v', 'high', '-preset', 'medium', '-pix_fmt', 'yuv420p', '-sc_threshold', 0];
const stillsVideo = ({ crf, keySeconds }) => [H264, '-crf', crf, '-g', keySeconds * FPS, '-r', FPS];
const AAC = ['-c:a', 'aac', '-b:a', '16k'];
const SMALL_AAC = ['-c:a', 'aac', '-ar', 16000, '-b:a', '10k'];
const FAST_START = ['-movflags', '+faststart'];

const hls = (folder, name, segmentSeconds) => [
  ['-f', 'hls', '-hls_time', segmentSeconds, '-hls_playlist_type', 'vod', '-hls_segment_type', 'fmp4'],
  ['-hls_fmp4_init_filename', `${name}-init.mp4`, '-hls_segment_filename', `${folder}/${name}-%d.m4s`],
  `${folder}/${name}.m3u8`,
];

/** A product in one colour after the other, its own first, while the camera moves in on it. */
function makeProductVideo(thing, id, [width, height]) {
  const seconds = 2;
  const first = paintNames.indexOf(paintOf(id));
  const views = [0, 1, 2, 3].map((at) => {
    const paint = paintNames[(first + at) % paintNames.length];
    const drawing = `${backdrop(id + at, 711)}<g transform="translate(156 8)">${thingAlone(thing, paint)}</g>`;
    return still(`${thing}-${paint}`, [width * 2, height * 2], '0 0 711 400', drawing, seconds);
  });
  const zooms = views.map(({ repeat }, index) => {
    const zoom = `zoompan=z='1+0.12*on/${seconds * FPS}':x='(iw-iw/zoom)/2':y='(ih-ih/zoom)/2':d=1:fps=${FPS}:s=${width}x${height}`;
    return `[${index}]${repeat},${zoom}[view${index}]`;
  });
  const whole = `${views.map((_, index) => `[view${index}]`).join('')}concat=${views.length}`;
  const inputs = views.map(({ input }) => input);
  const file = `${MEDIA}/products/${thing}`;
  const sound = tune(thing.length, views.length * seconds);
  const video = stillsVideo({ crf: 28, keySeconds: 4 });
  ffmpeg(inputs, sound, '-filter_complex', [...zooms, whole].join(';'), video, AAC, FAST_START, `${file}.mp4`);
  ffmpeg('-i', `${file}.mp4`, '-frames:v', 1, '-q:v', 4, `${file}.jpg`);
}

/** The length of the test film's segments, each of which has to begin with a key frame. */
const SEGMENT_SECONDS = 5;

/** Pans over one scene after another, with the quality and the time written into the picture. */
function makeTestFilm({ name, size: [width, height] }, output) {
  const seconds = FILM_SECONDS / TEST_FILM_SCENES.length;
  const views = TEST_FILM_SCENES.map((seed) => landscape(seed, even(height * 1.28), seconds));
  const pans = views.map(({ repeat }, index) => {
    const way = index % 2 ? `(1-t/${seconds})` : `t/${seconds}`;
    return `[${index}]${repeat},crop=${width}:${height}:(iw-ow)*${way}:(ih-oh)*0.7[pan${index}]`;
  });
  // Unescaped: %{pts:gmtime:0:%M\:%S}, where the last colon is a part of the time's format.
  const clock = String.raw`%{pts\:gmtime\:0\:%M\\\:%S}`;
  const mark = `drawtext=text='${name.toUpperCase()}  ${clock}':fontcolor=white@0.7:fontsize=h/30:x=(w-tw)/2:y=h/24`;
  const whole = `${views.map((_, index) => `[pan${index}]`).join('')}concat=${views.length},${mark}`;
  const inputs = views.map(({ input }) => input);
  const video = stillsVideo({ crf: 37, keySeconds: SEGMENT_SECONDS });
  ffmpeg(inputs, tune(1, FILM_SECONDS), '-filter_complex', [...pans, whole].join(';'), video, AAC, output);
}

function makeSubtitles() {
  const time = (seconds, mark) => new Date(seconds * 1000).toISOString().slice(11, 23).replace('.', mark);
  const cue = (line, at, mark) => `${at + 1}\n${time(at * 5 + 0.5, mark)} --> ${time(at * 5 + 4.5, mark)}\n${line}\n`;
  const cues = (mark) => SUBTITLES.map((line, index) => cue(line, index, mark)).join('\n');
  writeFileSync(`${MEDIA}/film/subtitles.srt`, cues(','));
  writeFileSync(`${MEDIA}/film/subtitles.vtt`, `WEBVTT\n\n${cues('.')}`);
}

function makeIndex() {
  const entries = QUALITIES.map(
    ({ name, size, bandwidth }) =>
      `#EXT-X-STREAM-INF:BANDWIDTH=${bandwidth},RESOLUTION=${size.join('x')},CODECS="avc1.640028,mp4a.40.2"\n${name}.m3u8\n`,
  );
  writeFileSync(`${MEDIA}/film/index.m3u8`, `#EXTM3U\n${entries.join('')}`);
}

/** Frame rate of rounds: low, as every frame is rendered separately. */
const ROUND_FPS = 12;
const WIDE = [1280, 720];
const UPRIGHT = [480, 854];

/** Renders one round of a drawing, which gets a `time` from 0 to 1. In `outputs`, ffmpeg's options, input 1 is sound. */
async function filmRound([width, height], viewBox, draw, sound, outputs) {
  const frame = `width="${width}" height="${height}" viewBox="${viewBox}" preserveAspectRatio="xMidYMid slice"`;
  const input = ['-f', 'rawvideo', '-pix_fmt', 'rgb24', '-s', `${width}x${height}`, '-r', ROUND_FPS, '-i', 'pipe:0'];
  const encoder = spawn('ffmpeg', argsOf(input, sound, outputs), { stdio: ['pipe', 'inherit', 'inherit'] });
  const closed = once(encoder, 'close');
  const count = ROUND_SECONDS * ROUND_FPS;
  for (let at = 0; at < count; at++) {
    const svg = `<svg xmlns="http://www.w3.org/2000/svg" ${frame}>${draw(at / count)}</svg>`;
    const pixels = await sharp(Buffer.from(svg)).removeAlpha().raw().toBuffer();
    if (!encoder.stdin.write(pixels)) await once(encoder.stdin, 'drain');
  }
  encoder.stdin.end();
  const [status] = await closed;
  if (status) throw new Error(`ffmpeg ended with ${status}`);
}

const roundVideo = ({ crf, bFrames }) => [
  [H264, '-tune', 'animation', '-crf', crf],
  ['-bf', bFrames, '-g', ROUND_SECONDS * ROUND_FPS],
];

/** Creates a round as the only segment of an endless stream, see sandbox/live/stream.ts. */
async function makeStream(name, size, viewBox, draw, qualities) {
  const folder = `${MEDIA}/rounds`;
  // The sound is a little shorter than the picture, so that it never overlaps the next round.
  const sound = tune(name.length + name.charCodeAt(0), ROUND_SECONDS - 0.05);
  const outputs = qualities.map((quality) => [
    ['-map', '0:v', '-map', '1:a', '-s', quality.size.join('x'), roundVideo({ crf: 36, bFrames: 0 }), SMALL_AAC],
    // Longer than the round, so that there is a single segment.
    hls(folder, `${name}-${quality.name}`, ROUND_SECONDS * 2),
  ]);
  await filmRound(size, viewBox, draw, sound, outputs);
  for (const quality of qualities) {
    const file = `${folder}/${name}-${quality.name}`;
    renameSync(`${file}-0.m4s`, `${file}.m4s`);
    rmSync(`${file}.m3u8`);
  }
}

/** Creates a video that repeats a round, and its first frame as a cover. */
async function makeClip(name, size, viewBox, draw) {
  const round = join(scratch, `${name}.mp4`);
  const file = `${MEDIA}/${name}`;
  await filmRound(size, viewBox, draw, [], [roundVideo({ crf: 35, bFrames: 3 }), round]);
  const repeats = ['-stream_loop', CLIP_SECONDS / ROUND_SECONDS - 1, '-i', round];
  const sound = tune(name.length + Number(/\d+/.exec(name) ?? 0), CLIP_SECONDS);
  ffmpeg(repeats, sound, ['-c:v', 'copy'], SMALL_AAC, FAST_START, `${file}.mp4`);
  ffmpeg('-i', `${file}.mp4`, '-frames:v', 1, '-q:v', 7, `${file}.jpg`);
}

const LIVE_VIEW = '0 0 540 960';
const filmed = new Set([
  ...PROGRAMMES.map(({ picture }) => picture),
  ...NEWS_VIDEOS.map(([shows]) => shows),
  ...ON_AIR,
]);
const people = createPeople('');

const parts = {
  films: () =>
    [...filmed].map((name) => () => {
      const draw = (time) => subject(name, filmedNumber(name), time);
      // The sandbox streams films without 1080p, see sandbox/live/stream.ts.
      const qualities = QUALITIES.filter((quality) => quality.name !== '1080p');
      return makeStream(name, WIDE, LANDSCAPE_VIEW, draw, qualities);
    }),
  takes: () =>
    TAKES.map(({ shows, number, isWide }, index) => () => {
      const [size, view] = isWide ? [[960, 540], LANDSCAPE_VIEW] : [[720, 1280], UPRIGHT_VIEW];
      return makeClip(takeName(index), size, view, (time) => subject(shows, number, time));
    }),
  plays: () =>
    PLAYS.flatMap(({ settings }, index) => {
      const ID = FIRST_PLAY_ID + index;
      return Array.from({ length: PLAY_CLIPS }, (_, episode) => () => {
        const draw = (time) => playScene(ID, settings, episode, time);
        return makeClip(`play-${ID}-${episode}`, UPRIGHT, UPRIGHT_VIEW, draw);
      });
    }),
  lives: () =>
    LIVES.flatMap(([, status], index) => {
      const id = FIRST_LIVE + index;
      const draw = (time) => liveShow(showOf(id, people), id, time);
      if (status === STATUS.replay) return () => makeClip(`live-${id}`, UPRIGHT, LIVE_VIEW, draw);
      if (status !== STATUS.living) return [];
      return () => makeStream(`live-${id}`, UPRIGHT, LIVE_VIEW, draw, [{ name: '480p', size: UPRIGHT }]);
    }),
  products: () =>
    PRODUCT_LINES.flatMap(({ thing, hasVideo }, index) =>
      hasVideo ? () => makeProductVideo(thing, FIRST_PRODUCT + index, [960, 540]) : [],
    ),
  player: () => [
    () => makeTestFilm({ name: '360p', size: [640, 360] }, [...FAST_START, `${MEDIA}/film.mp4`]),
    ...QUALITIES.map((quality) => () => makeTestFilm(quality, hls(`${MEDIA}/film`, quality.name, SEGMENT_SECONDS))),
    () => ffmpeg(tune(4, 8), AAC, `${MEDIA}/melody.m4a`),
    makeIndex,
    makeSubtitles,
  ],
};

const asked = process.argv.slice(2);
for (const folder of ['film', 'products', 'rounds']) mkdirSync(`${MEDIA}/${folder}`, { recursive: true });
const jobs = (asked.length ? asked : Object.keys(parts)).flatMap((part) => parts[part]());
const work = async () => {
  for (let job = jobs.shift(); job; job = jobs.shift()) await job();
};
await Promise.all([work(), work(), work(), work()]);
rmSync(scratch, { recursive: true });
