// Makes the sandbox's films, clips and live pictures from its own drawings: node --import tsx tools/media.mjs [PART…]
// Parts: films, takes, plays, lives, products, player. Needs ffmpeg with librsvg and libx264. H.264 with AAC is what
// browsers and both kinds of phone decode.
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
const FILM_SCENES = [3, 8, 12, 21, 5, 17];
const QUALITIES = [
  { name: '480p', width: 854, height: 480, bandwidth: 150_000 },
  { name: '720p', width: 1280, height: 720, bandwidth: 250_000 },
  { name: '1080p', width: 1920, height: 1080, bandwidth: 400_000 },
];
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
const ffmpeg = (...args) => execFileSync('ffmpeg', ['-v', 'error', '-y', ...args.flat(2).map(String)]);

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
  still(`scene-${seed}`, [even((height * 16) / 9), height], '0 0 800 450', scene(seed), seconds);

/** Plays notes of a pentatonic scale; the seed determines the tune. */
function tune(seed, seconds) {
  const step = `mod(floor(t*2)*${(seed % 3) + 2}+floor(t/2)*${seed},7)`;
  const pitch = `262*pow(2,floor(${step}*12/5)/12)`;
  const sound = `0.12*sin(2*PI*${pitch}*mod(t,0.5))*exp(-9*mod(t,0.5))*min(1,200*mod(t,0.5))`;
  return ['-f', 'lavfi', '-i', `aevalsrc='${sound}':s=22050:d=${seconds}`];
}

const h264 = (keySeconds, crf) => [
  ['-c:v', 'libx264', '-profile:v', 'high', '-preset', 'medium', '-crf', crf, '-pix_fmt', 'yuv420p'],
  ['-g', keySeconds * FPS, '-sc_threshold', 0, '-r', FPS],
];
const AAC = ['-c:a', 'aac', '-b:a', '16k'];
const SMALL_AAC = ['-c:a', 'aac', '-ar', 16000, '-b:a', '10k'];
const FAST_START = ['-movflags', '+faststart'];

const hls = (folder, name, seconds) =>
  [
    ['-f', 'hls', '-hls_time', seconds, '-hls_playlist_type', 'vod', '-hls_segment_type', 'fmp4'],
    ['-hls_fmp4_init_filename', `${name}-init.mp4`, '-hls_segment_filename', `${folder}/${name}-%d.m4s`],
    `${folder}/${name}.m3u8`,
  ].flat();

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
  ffmpeg(inputs, sound, '-filter_complex', [...zooms, whole].join(';'), h264(4, 28), AAC, FAST_START, `${file}.mp4`);
  ffmpeg('-i', `${file}.mp4`, '-frames:v', 1, '-q:v', 4, `${file}.jpg`);
}

/** Pans over one scene after another, with the quality and the time written into the picture. */
function makeFilm({ name, width, height }, output) {
  const seconds = FILM_SECONDS / FILM_SCENES.length;
  const views = FILM_SCENES.map((seed) => landscape(seed, even(height * 1.28), seconds));
  const pans = views.map(({ repeat }, index) => {
    const way = index % 2 ? `(1-t/${seconds})` : `t/${seconds}`;
    return `[${index}]${repeat},crop=${width}:${height}:(iw-ow)*${way}:(ih-oh)*0.7[pan${index}]`;
  });
  const clock = `%{pts\\:gmtime\\:0\\:%M\\\\\\:%S}`;
  const mark = `drawtext=text='${name.toUpperCase()}  ${clock}':fontcolor=white@0.7:fontsize=h/30:x=(w-tw)/2:y=h/24`;
  const whole = `${views.map((_, index) => `[pan${index}]`).join('')}concat=${views.length},${mark}`;
  const inputs = views.map(({ input }) => input);
  ffmpeg(inputs, tune(1, FILM_SECONDS), '-filter_complex', [...pans, whole].join(';'), h264(5, 37), AAC, output);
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
    ({ name, width, height, bandwidth }) =>
      `#EXT-X-STREAM-INF:BANDWIDTH=${bandwidth},RESOLUTION=${width}x${height},CODECS="avc1.640028,mp4a.40.2"\n${name}.m3u8\n`,
  );
  writeFileSync(`${MEDIA}/film/index.m3u8`, `#EXTM3U\n${entries.join('')}`);
}

/** Frame rate of looping videos: low, as every frame is rendered separately. */
const ROUND_FPS = 12;
const WIDE = [1280, 720];
const UPRIGHT = [480, 854];

/** Renders one loop of a drawing, which gets a `time` from 0 to 1. In `outputs`, ffmpeg's options, input 1 is sound. */
async function filmRound([width, height], viewBox, draw, sound, outputs) {
  const frame = `width="${width}" height="${height}" viewBox="${viewBox}" preserveAspectRatio="xMidYMid slice"`;
  const input = ['-f', 'rawvideo', '-pix_fmt', 'rgb24', '-s', `${width}x${height}`, '-r', ROUND_FPS, '-i', 'pipe:0'];
  const args = ['-v', 'error', '-y', ...input, ...sound, ...outputs].flat(Infinity).map(String);
  const encoder = spawn('ffmpeg', args, { stdio: ['pipe', 'inherit', 'inherit'] });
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

const roundVideo = (crf, betweens) => [
  ['-c:v', 'libx264', '-profile:v', 'high', '-preset', 'medium', '-tune', 'animation', '-crf', crf],
  ['-pix_fmt', 'yuv420p', '-bf', betweens, '-g', ROUND_SECONDS * ROUND_FPS, '-sc_threshold', 0],
];

/** Creates a loop as the only segment of an endless stream, see sandbox/live/stream.ts. */
async function makeRounds(name, size, viewBox, draw, qualities) {
  const folder = `${MEDIA}/rounds`;
  // The sound is a little shorter than the picture, so that it never overlaps the next loop.
  const sound = tune(name.length + name.charCodeAt(0), ROUND_SECONDS - 0.05);
  const outputs = qualities.map((quality) => [
    ['-map', '0:v', '-map', '1:a', '-s', `${quality.width}x${quality.height}`, roundVideo(36, 0), SMALL_AAC],
    hls(folder, `${name}-${quality.name}`, ROUND_SECONDS * 2),
  ]);
  await filmRound(size, viewBox, draw, sound, outputs);
  for (const quality of qualities) {
    const file = `${folder}/${name}-${quality.name}`;
    renameSync(`${file}-0.m4s`, `${file}.m4s`);
    rmSync(`${file}.m3u8`);
  }
}

/** Creates a video that repeats the loop, and its first frame as a cover. */
async function makeClip(name, [width, height], viewBox, draw) {
  const round = join(scratch, `${name}.mp4`);
  const file = `${MEDIA}/${name}`;
  await filmRound([width, height], viewBox, draw, [], [roundVideo(35, 3), round]);
  const repeats = ['-stream_loop', CLIP_SECONDS / ROUND_SECONDS - 1, '-i', round];
  const sound = tune(name.length + Number(/\d+/.exec(name) ?? 0), CLIP_SECONDS);
  ffmpeg(repeats, sound, ['-c:v', 'copy'], SMALL_AAC, FAST_START, `${file}.mp4`);
  ffmpeg('-i', `${file}.mp4`, '-frames:v', 1, '-q:v', 7, `${file}.jpg`);
}

const LANDSCAPE = '0 0 800 450';
const LIVE_VIEW = '0 0 540 960';
/** Videos for the screening hall, the news and television. */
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
      const qualities = QUALITIES.filter((quality) => quality.name !== '1080p');
      return makeRounds(name, WIDE, LANDSCAPE, draw, qualities);
    }),
  takes: () =>
    TAKES.map(({ shows, number, isWide }, index) => () => {
      const [size, view] = isWide ? [[960, 540], LANDSCAPE] : [[720, 1280], UPRIGHT_VIEW];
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
      return () => makeRounds(`live-${id}`, UPRIGHT, LIVE_VIEW, draw, [{ name: '480p', width: 480, height: 854 }]);
    }),
  products: () =>
    PRODUCT_LINES.flatMap(({ thing, hasVideo }, index) =>
      hasVideo ? () => makeProductVideo(thing, FIRST_PRODUCT + index, [960, 540]) : [],
    ),
  /** For the player's tests: a film with a clock in the picture, as a file and as a stream with subtitles; a melody. */
  player: () => [
    () => makeFilm({ name: '360p', width: 640, height: 360 }, [...FAST_START, `${MEDIA}/film.mp4`]),
    ...QUALITIES.map((quality) => () => makeFilm(quality, hls(`${MEDIA}/film`, quality.name, 5))),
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
// Only `filmRound` gains from several jobs at once, as `ffmpeg` blocks all of them.
await Promise.all([work(), work(), work(), work()]);
rmSync(scratch, { recursive: true });
