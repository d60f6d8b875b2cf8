import { random } from '../random';
import { moved, steam, swing } from './motion';
import { person } from './portrait';
import { backdrop, paintOf, type Thing, thingAlone } from './product';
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
  /** The picture on the screen behind the anchor; defaults to the product on sale. */
  shows?: Subject;
  /** The product on the table. */
  thing: Thing;
}

/** The picture of a live room's camera, 540 by 960. */
export function liveShow({ face, shows, thing }: Show, number: number, time = 0) {
  const [wall, frame, table] = random(number).pick(ROOMS);
  const screen = shows
    ? subject(shows, number, time)
    : `${backdrop(number, 800, 450)}<g transform="translate(236 74) scale(.88)">${thingAlone(thing, paintOf(number + 2))}</g>`;
  const onTable = `<g transform="translate(190 602) scale(.85)">${moved(0, -10 * Math.abs(swing(time)), thingAlone(thing, paintOf(number)))}${thing === 'pot' ? steam(time, 200, 110) : ''}</g><g transform="translate(6 612) scale(.5)">${thingAlone(shows ? 'mug' : thing, paintOf(number + 5))}</g>`;
  // The anchor sits at the left, above the app's chat, so that the middle of the screen is free beside the head.
  return `<rect width="540" height="960" fill="${wall}"/>
<rect x="22" y="34" width="496" height="326" rx="16" fill="${frame}"/><svg x="32" y="44" width="476" height="306" viewBox="20 50 552 354" preserveAspectRatio="xMidYMid slice">${screen}</svg>
<g transform="translate(-30 206) scale(2.2)">${person(face, time)}</g>
<path d="M0 640h540v320H0z" fill="${table}"/><path d="M0 640h540v14H0z" fill="#fff" opacity=".3"/>${onTable}`;
}
