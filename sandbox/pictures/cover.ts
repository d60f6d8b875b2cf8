import { random } from '../random';
import { FONT, text } from './lettering';
import { playScene } from './play';
import { scene } from './scene';
import type { Subject } from './subject';

const INKS = ['#ffffff', '#ffe9b0', '#ffd5cc', '#d9f2ff'];

/**
 * The cover of a short drama with its title, 16:9. The title stays visible when the app crops the cover to portrait
 * format, and above the app's own captions.
 */
export function cover(seed: number, title: string, note: string, setting: Subject) {
  const { pick } = random(seed * 7 + 1);
  const size = Math.min(56, 244 / Math.max(title.length, 4));
  return `${playScene(seed, setting)}<defs><linearGradient id="shade${seed}" x2="0" y2="1"><stop stop-opacity=".7"/><stop offset=".45" stop-opacity="0"/></linearGradient></defs>
<rect width="800" height="450" fill="url(#shade${seed})"/>
<g text-anchor="middle" fill="${pick(INKS)}" ${FONT}><text x="400" y="106" font-size="${size}" font-weight="900" letter-spacing="2">${text(title)}</text>
<text x="400" y="138" font-size="15" letter-spacing="2" opacity=".85">${text(note)}</text></g>`;
}

/** A banner with a line of text on the left. */
export function banner(seed: number, title: string, note: string) {
  return `${scene(seed)}<defs><linearGradient id="shade${seed}"><stop stop-opacity=".55"/><stop offset=".75" stop-opacity="0"/></linearGradient></defs>
<rect width="800" height="450" fill="url(#shade${seed})"/>
<g fill="#fff" ${FONT}><text x="56" y="216" font-size="52" font-weight="900">${text(title)}</text><text x="58" y="264" font-size="24" opacity=".9">${text(note)}</text></g>`;
}

/** An advert whose text stays visible when it is cropped to a phone's screen. */
export function advert(seed: number, title: string, note: string) {
  return `${scene(seed, 'beach')}<rect width="800" height="450" opacity=".25"/>
<g text-anchor="middle" fill="#fff" ${FONT}><text x="400" y="190" font-size="${180 / title.length}" font-weight="900">${text(title)}</text>
<text x="400" y="224" font-size="${170 / Math.max(note.length, 10)}">${text(note)}</text></g>`;
}
