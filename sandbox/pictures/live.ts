import { random } from '../random';
import { moved, steam, swing } from './motion';
import { person } from './portrait';
import { backdrop, paintOf, type Thing, thingAlone, thingAt } from './product';
import { subject, type Subject } from './subject';

const ROOMS = [
  ['#f3e3d3', '#d9b99b', '#8a5f3c'],
  ['#dfe9f2', '#a9c0d6', '#4c637a'],
  ['#efe3f4', '#c6add6', '#6b4f7d'],
  ['#e1efe4', '#a8cbb2', '#4d7560'],
] as const;

interface Show {
  /** The number of the anchor's portrait. */
  face: number;
  /** What the screen behind the anchor shows; by default the product on sale. */
  onScreen?: Subject;
  /** The product on the table. */
  thing: Thing;
}

/** The picture of a live room's camera, 540 by 960. */
export function liveShow({ face, onScreen, thing }: Show, id: number, time = 0) {
  const [wall, frame, table] = random(id).pick(ROOMS);
  // The product on the screen mostly has another colour than that on the table.
  const screen = onScreen
    ? subject(onScreen, id, time)
    : `${backdrop(id, 800, 450)}${thingAt(thing, paintOf(id + 2), { x: 236, y: 74, size: 0.88 })}`;
  const goods = moved(0, -8 * Math.abs(swing(time)), thingAlone(thing, paintOf(id)));
  // The anchor sits at the left, above the app's chat. Below the products the table stays empty for names and buttons.
  return `<defs><radialGradient id="room" cx=".35" cy=".3" r=".9"><stop stop-color="#fff" stop-opacity=".55"/><stop offset=".5" stop-color="#fff" stop-opacity="0"/><stop offset="1" stop-color="#1b1430" stop-opacity=".5"/></radialGradient><linearGradient id="desk" x2="0" y2="1"><stop stop-color="#fff" stop-opacity=".25"/><stop offset=".2" stop-color="#fff" stop-opacity="0"/><stop offset="1" stop-color="#150d22" stop-opacity=".7"/></linearGradient></defs><rect width="540" height="960" fill="${wall}"/><rect width="540" height="960" fill="url(#room)"/>
<rect x="26" y="42" width="496" height="326" rx="18" fill="#1b1430" opacity=".22"/><rect x="22" y="34" width="496" height="326" rx="16" fill="${frame}"/><svg x="32" y="44" width="476" height="306" viewBox="20 50 552 354" preserveAspectRatio="xMidYMid slice">${screen}</svg>
<g transform="translate(-30 206) scale(2.2)">${person(face, time)}</g>
<path d="M0 640h540v320H0z" fill="${table}"/><path d="M0 640h540v320H0z" fill="url(#desk)"/><g transform="translate(268 470) scale(.7)">${goods}${thing === 'pot' ? steam(time, 200, 110) : ''}</g>`;
}
