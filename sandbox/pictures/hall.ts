import type { PROGRAMMES } from '../hall/programmes';
import { random } from '../random';
import { FONT } from './lettering';
import { repeat } from './motion';
import { person, portrait } from './portrait';
import { scene } from './scene';
import { subject } from './subject';

const SERIF = `font-family="'Noto Serif CJK TC','Songti TC',serif"`;
const TINTS = ['#0b1230', '#2a0d18', '#06231f', '#1d1033', '#241505'];
const INKS = ['#ffffff', '#ffe9b0', '#fff4e6'];
const TITLE_WIDTH = 430;

/** The picture of a film or show, 16:9. Its corners stay empty for the app's badges and captions. */
export function programme(ID: number, { name, picture, categories, year }: (typeof PROGRAMMES)[number]) {
  const { pick, chance } = random(ID);
  const tint = pick(TINTS);
  const size = Math.min(96, TITLE_WIDTH / name.length);
  // The subject moves to the right, where the title leaves it room.
  return `<g transform="translate(0 -150) scale(1.4)">${subject(picture, ID)}</g><defs><linearGradient id="tint"><stop stop-color="${tint}" stop-opacity=".92"/><stop offset=".36" stop-color="${tint}" stop-opacity=".62"/><stop offset=".8" stop-color="${tint}" stop-opacity="0"/></linearGradient></defs>
<rect width="800" height="450" fill="url(#tint)"/><g fill="${pick(INKS)}">
<text x="48" y="216" font-size="${size}" font-weight="900" letter-spacing="4" ${chance(0.6) ? SERIF : FONT}>${name}</text>
<rect x="52" y="246" width="44" height="4"/><text x="110" y="257" font-size="24" letter-spacing="4" opacity=".85" ${FONT}>${[year, ...categories].join(' · ')}</text></g>`;
}

/** The banner on an actor's profile, which matches the portrait of the same number. */
export const star = (seed: number) =>
  `<g transform="translate(-70) scale(1.112)">${scene(seed, 'city')}</g><rect width="750" height="500" opacity=".3"/>
<clipPath id="round"><circle cx="100" cy="100" r="100"/></clipPath><circle cx="375" cy="220" r="146" fill="#fff" opacity=".85"/>
<g transform="translate(235 80) scale(1.4)" clip-path="url(#round)">${portrait(seed)}</g>`;

/** A contestant of the beauty contest on the stage, 400 by 400. */
export const contestant = (face: number) =>
  `<defs><radialGradient id="spot" cx=".5" cy=".3" r=".75"><stop stop-color="#ffd9a0"/><stop offset=".45" stop-color="#c9506b"/><stop offset="1" stop-color="#4a1233"/></radialGradient><linearGradient id="sash" x2="1"><stop stop-color="#ffe9b0"/><stop offset="1" stop-color="#d99a2b"/></linearGradient></defs>
<rect width="400" height="400" fill="url(#spot)"/><path d="M60 0L150 400H20zM340 0L250 400h130z" fill="#fff" opacity=".12"/>${repeat(18, (index) => `<circle cx="${(index * 97) % 400}" cy="${(index * 61) % 230}" r="${3 + (index % 5) * 3}" fill="#ffe9b0" opacity="${0.12 + (index % 4) * 0.08}"/>`)}
<g transform="translate(10 36) scale(1.9)">${person(face)}<path d="M50 166L66 153L146 200H112Z" fill="url(#sash)"/><path d="M76 43l-4-20 14 9 14-17 14 17 14-9-4 20q-24-9-48 0z" fill="url(#sash)" stroke="#b9771a"/><g fill="#fff"><circle cx="100" cy="15" r="3"/><circle cx="72" cy="23" r="2.5"/><circle cx="128" cy="23" r="2.5"/></g></g>`;
