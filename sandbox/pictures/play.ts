import { person } from './portrait';
import { subject, type Subject } from './subject';

/** The camera shots of a short drama, each with its centre and zoom. */
const SHOTS = [
  { x: 400, y: 225, zoom: 1 },
  { x: 338, y: 280, zoom: 1.5 },
  { x: 462, y: 276, zoom: 1.5 },
  { x: 400, y: 340, zoom: 0.72 },
];

/**
 * A scene of a short drama, 16:9: two people who talk in turn. Both stay visible when cropped to portrait, and each
 * shot has a different background.
 */
export function playScene(ID: number, setting: Subject, time = 0) {
  const shot = Math.floor(time * SHOTS.length) % SHOTS.length;
  const { x, y, zoom } = SHOTS[shot]!;
  const isHerTurn = shot % 2 === 1;
  const actor = (face: number, left: number, top: number, speaks: boolean) =>
    `<g transform="translate(${left} ${top}) scale(1.38)">${person(face, speaks ? time : 0)}</g>`;
  return `${subject(setting, ID + shot, time)}<rect width="800" height="450" fill="#1b1430" opacity=".28"/>
<g transform="translate(400 ${zoom < 1 ? 370 : 225}) scale(${zoom}) translate(${-x} ${-y})">${actor(ID * 2 + 1, 324, 176, !isHerTurn)}${actor(ID * 2, 200, 184, isHerTurn)}</g>`;
}
