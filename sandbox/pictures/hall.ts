import type { PROGRAMMES } from '../hall/programmes';
import { random } from '../random';
import { FONT } from './lettering';
import { portrait } from './portrait';
import { scene } from './scene';
import { subject } from './subject';

const SERIF = `font-family="'Noto Serif CJK TC','Songti TC',serif"`;
const TINTS = ['#0b1230', '#2a0d18', '#06231f', '#1d1033', '#241505'];
const INKS = ['#ffffff', '#ffe9b0', '#fff4e6'];

/** The picture of a film or show, 16:9. Its corners stay empty for the app's badges and captions. */
export function programme(ID: number, { name, picture, categories, year }: (typeof PROGRAMMES)[number]) {
  const { pick, chance } = random(ID);
  const tint = pick(TINTS);
  const size = Math.min(104, 470 / name.length);
  return `${subject(picture, ID)}<defs><linearGradient id="tint"><stop stop-color="${tint}" stop-opacity=".85"/><stop offset=".8" stop-color="${tint}" stop-opacity="0"/></linearGradient></defs>
<rect width="800" height="450" fill="url(#tint)"/><g fill="${pick(INKS)}">
<text x="48" y="216" font-size="${size}" font-weight="900" letter-spacing="4" ${chance(0.6) ? SERIF : FONT}>${name}</text>
<rect x="52" y="246" width="44" height="4"/><text x="110" y="257" font-size="24" letter-spacing="4" opacity=".85" ${FONT}>${[year, ...categories].join(' · ')}</text></g>`;
}

/** The banner on an actor's profile, which matches the portrait of the same number. */
export const star = (seed: number) =>
  `<g transform="translate(-70) scale(1.112)">${scene(seed, 'city')}</g><rect width="750" height="500" opacity=".3"/>
<clipPath id="round"><circle cx="100" cy="100" r="100"/></clipPath><circle cx="375" cy="220" r="146" fill="#fff" opacity=".85"/>
<g transform="translate(235 80) scale(1.4)" clip-path="url(#round)">${portrait(seed)}</g>`;
