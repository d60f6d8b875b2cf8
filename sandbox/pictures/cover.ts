import { random } from '../random';
import { scene } from './scene';

export const FONT = `font-family="'Noto Sans CJK TC','PingFang TC',sans-serif"`;
const INKS = ['#ffffff', '#ffe9b0', '#ffd5cc', '#d9f2ff'];

const text = (value: string) => value.replace(/&/g, '&amp;').replace(/</g, '&lt;');

/** A programme's picture with its title, 16:9; the title stays inside the middle part that a portrait frame cuts out. */
export function cover(seed: number, title: string, note: string) {
  const { pick } = random(seed * 7 + 1);
  const size = Math.min(74, 300 / Math.max(title.length, 4));
  return `${scene(seed)}<defs><linearGradient id="shade${seed}" x2="0" y2="1"><stop offset=".3" stop-opacity="0"/><stop offset="1" stop-opacity=".72"/></linearGradient></defs>
<rect width="800" height="450" fill="url(#shade${seed})"/>
<g text-anchor="middle" fill="${pick(INKS)}" ${FONT}><text x="400" y="352" font-size="${size}" font-weight="900" letter-spacing="4">${text(title)}</text>
<text x="400" y="392" font-size="17" letter-spacing="3" opacity=".85">${text(note)}</text></g>`;
}

/** A wide picture with a line of text at the left. */
export function banner(seed: number, title: string, note: string) {
  return `${scene(seed)}<defs><linearGradient id="shade${seed}"><stop stop-opacity=".55"/><stop offset=".75" stop-opacity="0"/></linearGradient></defs>
<rect width="800" height="450" fill="url(#shade${seed})"/>
<g fill="#fff" ${FONT}><text x="56" y="216" font-size="52" font-weight="900">${text(title)}</text><text x="58" y="264" font-size="24" opacity=".9">${text(note)}</text></g>`;
}

/** An advert whose words stay inside the middle that a whole phone screen cuts out. */
export function advert(seed: number, title: string, note: string) {
  return `${scene(seed, 'beach')}<rect width="800" height="450" opacity=".25"/>
<g text-anchor="middle" fill="#fff" ${FONT}><text x="400" y="190" font-size="${180 / title.length}" font-weight="900">${text(title)}</text>
<text x="400" y="224" font-size="${170 / Math.max(note.length, 10)}">${text(note)}</text></g>`;
}
