import { FLOOR } from './motion';
import { person } from './portrait';
import { type PaintName, thingAt } from './product';
import { subject, type Subject } from './subject';

/** What a short play shows: both, her, or him. */
const SHOTS = [
  [
    { isHer: false, x: 352, y: 166, size: 1.12 },
    { isHer: true, x: 236, y: 182, size: 1.12 },
  ],
  [{ isHer: true, x: 262, y: 86, size: 1.5 }],
  [{ isHer: false, x: 262, y: 86, size: 1.5 }],
];

const mug = (x: number, paint: PaintName) => thingAt('mug', paint, { x, y: 322, size: 0.3 });

const TABLE = `<defs><linearGradient id="table" x2="0" y2="1"><stop stop-color="#8a5a3c"/><stop offset="1" stop-color="#3a2218"/></linearGradient></defs><path d="M-10 388h820V${FLOOR}H-10z" fill="url(#table)"/><path d="M-10 388h820v6H-10z" fill="#f3c795" opacity=".8"/>${mug(262, 'white')}${mug(432, 'red')}`;

/**
 * A scene of a short play, 16:9: the actors sit in front of a blurred setting. Their faces stay whole when it is cropped
 * to portrait.
 */
export function playScene(ID: number, settings: Subject[], episode: number, time = 0) {
  const shot = SHOTS[episode % SHOTS.length]!;
  const actors = shot.map(({ isHer, x, y, size }, index) => {
    // They speak in turn.
    const speaks = shot.length === 1 || Math.floor(time * 4) % 2 === index;
    // `person` draws women for even numbers.
    const face = ID * 2 + (isHer ? 0 : 1);
    return `<g transform="translate(${x} ${y}) scale(${size})">${person(face, speaks ? time : 0)}</g>`;
  });
  return `<defs><filter id="far"><feGaussianBlur stdDeviation="3.5"/></filter></defs><g filter="url(#far)" transform="translate(-80 -78) scale(1.2)">${subject(settings[episode % settings.length]!, ID + episode)}</g><rect y="-100" width="800" height="740" fill="#1b1430" opacity=".2"/>${actors.join('')}${TABLE}`;
}
