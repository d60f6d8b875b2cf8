import { random } from '../random';
import { FONT, text } from './lettering';
import { UPRIGHT_VIEW } from './motion';
import { playScene } from './play';
import type { Spot } from './product';
import { scene } from './scene';
import { subject, type Subject } from './subject';

const INKS = ['#ffffff', '#ffe9b0', '#ffd5cc', '#d9f2ff'];
const COVER_TITLE_WIDTH = 244;
const LAUNCH_TITLE_WIDTH = 320;

/**
 * The cover of a short play with its title, 16:9. The title stays visible when the app crops the cover to portrait
 * format, and above the app's own captions.
 */
export function cover(title: string, note: string, ID: number, settings: Subject[]) {
  const { pick } = random(ID * 7 + 1);
  const size = Math.min(56, COVER_TITLE_WIDTH / title.length);
  return `${playScene(ID, settings, 0)}<defs><linearGradient id="shade" x2="0" y2="1"><stop stop-opacity=".7"/><stop offset=".45" stop-opacity="0"/></linearGradient></defs>
<rect width="800" height="450" fill="url(#shade)"/>
<g text-anchor="middle" fill="${pick(INKS)}" ${FONT}><text x="400" y="106" font-size="${size}" font-weight="900" letter-spacing="2">${text(title)}</text>
<text x="400" y="138" font-size="15" letter-spacing="2" opacity=".85">${text(note)}</text></g>`;
}

/** A banner with a line of text on the left. */
export function banner(title: string, note: string, seed: number) {
  return `${scene(seed)}<defs><linearGradient id="shade"><stop stop-opacity=".55"/><stop offset=".75" stop-opacity="0"/></linearGradient></defs>
<rect width="800" height="450" fill="url(#shade)"/>
<g fill="#fff" ${FONT}><text x="56" y="216" font-size="52" font-weight="900">${text(title)}</text><text x="58" y="264" font-size="24" opacity=".9">${text(note)}</text></g>`;
}

const DUSK =
  '<defs><linearGradient id="dusk" x2="0" y2="1"><stop offset=".35" stop-color="#0c1a36" stop-opacity="0"/><stop offset="1" stop-color="#0c1a36" stop-opacity=".85"/></linearGradient></defs>';

const titleAndNote = (title: string, note: string, { x, y, size }: Spot) =>
  `<g fill="#fff" ${FONT}><text x="${x}" y="${y}" font-size="${size}" font-weight="900" letter-spacing="2">${text(title)}</text><text x="${x + 2}" y="${y + size * 0.86}" font-size="${size * 0.46}" letter-spacing="1" opacity=".92">${text(note)}</text></g>`;

/** An advert in the feed, 16:9. Its text stands at the shore, below the sun. */
export const advert = (title: string, note: string, seed: number) =>
  `${scene(seed, 'beach')}${DUSK}<rect width="800" height="450" fill="url(#dusk)"/>${titleAndNote(title, note, { x: 48, y: 366, size: 58 })}`;

/** An advert that fills a phone's screen, 390 by 844. Its beach is an empty one; the app's button stands below its text. */
export const launch = (title: string, note: string) =>
  `<svg width="390" height="844" viewBox="${UPRIGHT_VIEW}" preserveAspectRatio="xMidYMid slice">${subject('beach', 4)}</svg>${DUSK}<rect width="390" height="844" fill="url(#dusk)"/>${titleAndNote(title, note, { x: 30, y: 604, size: LAUNCH_TITLE_WIDTH / title.length })}`;
