// Creates the camera's filters and their previews: node tools/filters.mjs (needs ffmpeg). A filter is a strip of pixels
// with the result for each shade of grey, from black to white.
import { execFileSync } from 'node:child_process';
import { writeFileSync } from 'node:fs';

const FOLDER = 'src/pages/broadcast/assets/filters';
const STEPS = 32;

/** The colours into which each filter turns black, middle grey and white. */
const FILTERS = {
  biaozhun: ['#000000', '#8e8a86', '#ffffff'],
  white: ['#141414', '#b0aeb0', '#ffffff'],
  bailan: ['#101820', '#9aa8b4', '#f8ffff'],
  chaotuo: ['#282830', '#8c9494', '#e8f0ea'],
  chunzhen: ['#181410', '#a8a094', '#fffff6'],
  fennen: ['#200c14', '#b88898', '#fff4f8'],
  huaijiu: ['#38240c', '#987c50', '#f0dcb0'],
  landiao: ['#000c30', '#5878b0', '#dcecff'],
  langman: ['#200830', '#a078b0', '#fff0ff'],
  qingliang: ['#00081c', '#84a0b4', '#fffff0'],
  qingxin: ['#04180c', '#80a890', '#f4fff8'],
  rixi: ['#28343c', '#98acac', '#fafaf0'],
  weimei: ['#1c1430', '#a498b4', '#fff8f4'],
  xiangfen: ['#280c20', '#ac8c88', '#fff0dc'],
  yinghong: ['#280408', '#c07880', '#fff0f0'],
  yuanqi: ['#100400', '#b89064', '#fffce8'],
  yunshang: ['#303040', '#a4a4bc', '#f8f4ff'],
};

const channelsOf = (colour) => [...Buffer.from(colour.slice(1), 'hex')];

/** Applies a filter to a colour; the curve of each channel is the parabola through the filter's three colours. */
function filtered(channels, filter) {
  const [black, grey, white] = filter.map(channelsOf);
  return channels.map((value, index) => {
    const x = value / 255;
    const y = black[index] * (1 - x) * (1 - 2 * x) + grey[index] * 4 * x * (1 - x) + white[index] * x * (2 * x - 1);
    return Math.min(Math.max(Math.round(y), 0), 255);
  });
}

const PORTRAIT = `<svg xmlns="http://www.w3.org/2000/svg" width="144" height="144" viewBox="0 0 48 48">
  <path d="M0 0h48v48H0z" fill="#8fa6b2"/>
  <path d="M0 34q12-9 24-3t24-4v21H0z" fill="#6f8a6c"/>
  <path d="M12 22a12 13 0 0 1 24 0v17H12z" fill="#40302c"/>
  <path d="M8 48q1-11 16-11t16 11z" fill="#a85a58"/>
  <path d="M16 22q7-2 10-7 2 5 6 7 0 8-5 10v5q-3 3-6 0v-5q-5-2-5-10z" fill="#d8a888"/>
  <path d="M20.5 24v.5m7-.5v.5M22 28q2 1.5 4 0" fill="none" stroke="#40302c" stroke-width="1.2" stroke-linecap="round"/>
</svg>
`;

writeFileSync(`${FOLDER}/original.svg`, PORTRAIT);
for (const [name, filter] of Object.entries(FILTERS)) {
  const recolour = (colour) => `#${Buffer.from(filtered(channelsOf(colour), filter)).toString('hex')}`;
  writeFileSync(`${FOLDER}/${name}.svg`, PORTRAIT.replace(/#\w{6}/g, recolour));

  const greys = Array.from({ length: STEPS }, (_, index) => Array(3).fill((index * 255) / (STEPS - 1)));
  const input = Buffer.from(greys.flatMap((grey) => filtered(grey, filter)));
  const format = ['-f', 'rawvideo', '-pix_fmt', 'rgb24', '-s', `${STEPS}x1`];
  execFileSync('ffmpeg', ['-v', 'error', '-y', ...format, '-i', '-', `${FOLDER}/filter_${name}.png`], { input });
}
