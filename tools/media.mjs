// Makes the sandbox's film, clips and live pictures from its own drawings: node --import tsx tools/media.mjs
// Needs ffmpeg with librsvg and libx264. H.264 with AAC is what browsers and both kinds of phone decode.
import { execFileSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

const require = createRequire(import.meta.url);
const { CLIP_SECONDS, FILM_SECONDS, PORTRAIT_CLIPS } = require('../sandbox/film.ts');
const { LINES: PRODUCTS } = require('../sandbox/mall/range.ts');
const { backdrop, thingAlone } = require('../sandbox/pictures/product.ts');
const { scene } = require('../sandbox/pictures/scene.ts');

const MEDIA = 'sandbox/public/media';
const FPS = 24;
const FILM_SCENES = [3, 8, 12, 21, 5, 17];
const CLIP_SCENES = [1, 2, 4, 6, 9, 14];
const QUALITIES = [
  { name: '480p', width: 854, height: 480, bandwidth: 150_000 },
  { name: '720p', width: 1280, height: 720, bandwidth: 250_000 },
  { name: '1080p', width: 1920, height: 1080, bandwidth: 400_000 },
];
const LINES = [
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
  const [svg, png] = [join(scratch, `${name}.svg`), join(scratch, `${name}.png`)];
  const frame = `width="${width}" height="${height}" viewBox="${viewBox}"`;
  writeFileSync(svg, `<svg xmlns="http://www.w3.org/2000/svg" ${frame}>${drawing}</svg>`);
  ffmpeg('-i', svg, png);
  const repeat = `loop=${seconds * FPS - 1}:1,settb=1/${FPS},setpts=N,fps=${FPS}`;
  return { input: ['-i', png], repeat };
}

const landscape = (seed, height, seconds) =>
  still(`scene-${seed}`, [Math.round((height * 8) / 9) * 2, height], '0 0 800 450', scene(seed), seconds);

function birds(width, seconds) {
  const bird = ([x, y]) => `M${x} ${y}q6-7 12 0q6-7 12 0`;
  const flock = [[2, 30], [34, 12], [44, 44], [72, 26]].map(bird).join(''); // prettier-ignore
  const drawing = `<path d="${flock}" fill="none" stroke="#fff" stroke-width="2.4" stroke-linecap="round"/>`;
  return still('birds', [width, width / 2], '0 0 100 50', drawing, seconds);
}

/** Plucked notes of a five-note scale; the seed picks the tune. */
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
const FILE = ['-movflags', '+faststart'];

const hls = (folder, name, seconds) =>
  [
    ['-f', 'hls', '-hls_time', seconds, '-hls_playlist_type', 'vod', '-hls_segment_type', 'fmp4'],
    ['-hls_fmp4_init_filename', `${name}-init.mp4`, '-hls_segment_filename', `${folder}/${name}-%d.m4s`],
    `${folder}/${name}.m3u8`,
  ].flat();

/** The camera swings over a landscape and back while birds pass, so the end meets the beginning. */
function swing(seed, [width, height]) {
  const view = landscape(seed, Math.round(height * 0.56) * 2, CLIP_SECONDS);
  const flock = birds(120, CLIP_SECONDS);
  const phase = `2*PI*t/${CLIP_SECONDS}`;
  const graph = [
    `[0]${view.repeat},crop=${width}:${height}:(iw-ow)/2+min(150\\,(iw-ow)/2)*sin(${phase}):(ih-oh)/2[view]`,
    `[1]${flock.repeat}[flock]`,
    `[view][flock]overlay=(W+w)*t/${CLIP_SECONDS}-w:H/5+20*sin(2*${phase})`,
  ];
  return { inputs: [view.input, flock.input], filter: ['-filter_complex', graph.join(';')] };
}

function makeClip(name, seed, size) {
  const { inputs, filter } = swing(seed, size);
  ffmpeg(inputs, tune(seed, CLIP_SECONDS), filter, h264(4, 30), AAC, FILE, `${MEDIA}/${name}.mp4`);
  ffmpeg('-i', `${MEDIA}/${name}.mp4`, '-frames:v', 1, '-q:v', 7, `${MEDIA}/${name}.jpg`);
}

/** A thing of the shop in one colour after the other, while the camera moves in on it. */
function makeProductVideo(thing, [width, height]) {
  const seconds = 2;
  const views = ['grey', 'blue', 'red', 'green'].map((paint, at) => {
    const drawing = `${backdrop(at + 1, 711)}<g transform="translate(156 8)">${thingAlone(thing, paint)}</g>`;
    return still(`${thing}-${paint}`, [width * 2, height * 2], '0 0 711 400', drawing, seconds);
  });
  const zooms = views.map(({ repeat }, at) => {
    const zoom = `zoompan=z='1+0.12*on/${seconds * FPS}':x='(iw-iw/zoom)/2':y='(ih-ih/zoom)/2':d=1:fps=${FPS}:s=${width}x${height}`;
    return `[${at}]${repeat},${zoom}[view${at}]`;
  });
  const whole = `${views.map((_, at) => `[view${at}]`).join('')}concat=${views.length}`;
  const inputs = views.map(({ input }) => input);
  const file = `${MEDIA}/products/${thing}`;
  const sound = tune(thing.length, views.length * seconds);
  ffmpeg(inputs, sound, '-filter_complex', [...zooms, whole].join(';'), h264(4, 28), AAC, FILE, `${file}.mp4`);
  ffmpeg('-i', `${file}.mp4`, '-frames:v', 1, '-q:v', 4, `${file}.jpg`);
}

/** The parts that the sandbox sends round and round as a live stream. */
function makeStream(shape, seed, size) {
  const { inputs, filter } = swing(seed, size);
  ffmpeg(inputs, filter, h264(2, 30), '-bf', 0, hls(`${MEDIA}/live`, shape, 2));
  rmSync(`${MEDIA}/live/${shape}.m3u8`);
}

/** One pan after the other, with the quality and the time written into the picture. */
function makeFilm({ name, width, height }, output) {
  const seconds = FILM_SECONDS / FILM_SCENES.length;
  const views = FILM_SCENES.map((seed) => landscape(seed, Math.round(height * 0.64) * 2, seconds));
  const pans = views.map(({ repeat }, at) => {
    const way = at % 2 ? `(1-t/${seconds})` : `t/${seconds}`;
    return `[${at}]${repeat},crop=${width}:${height}:(iw-ow)*${way}:(ih-oh)*0.7[pan${at}]`;
  });
  const clock = `%{pts\\:gmtime\\:0\\:%M\\\\\\:%S}`;
  const mark = `drawtext=text='${name.toUpperCase()}  ${clock}':fontcolor=white@0.7:fontsize=h/30:x=(w-tw)/2:y=h/24`;
  const whole = `${views.map((_, at) => `[pan${at}]`).join('')}concat=${views.length},${mark}`;
  const inputs = views.map(({ input }) => input);
  ffmpeg(inputs, tune(1, FILM_SECONDS), '-filter_complex', [...pans, whole].join(';'), h264(5, 32), AAC, output);
}

function makeSubtitles() {
  const time = (seconds, mark) => new Date(seconds * 1000).toISOString().slice(11, 23).replace('.', mark);
  const cue = (line, at, mark) => `${at + 1}\n${time(at * 5 + 0.5, mark)} --> ${time(at * 5 + 4.5, mark)}\n${line}\n`;
  const cues = (mark) => LINES.map((line, at) => cue(line, at, mark)).join('\n');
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

rmSync(MEDIA, { recursive: true, force: true });
for (const folder of ['film', 'live', 'products']) mkdirSync(`${MEDIA}/${folder}`, { recursive: true });

PORTRAIT_CLIPS.forEach((name, at) => makeClip(name, CLIP_SCENES[at], [540, 960]));
makeClip('wide', 7, [960, 540]);
PRODUCTS.filter(({ hasVideo }) => hasVideo).forEach(({ thing }) => makeProductVideo(thing, [960, 540]));
makeStream('portrait', 10, [540, 960]);
makeStream('landscape', 11, [960, 540]);
makeFilm({ name: '360p', width: 640, height: 360 }, [...FILE, `${MEDIA}/film.mp4`]);
for (const quality of QUALITIES) makeFilm(quality, hls(`${MEDIA}/film`, quality.name, 5));
ffmpeg(tune(4, 8), AAC, `${MEDIA}/melody.m4a`);
makeIndex();
makeSubtitles();
rmSync(scratch, { recursive: true });
