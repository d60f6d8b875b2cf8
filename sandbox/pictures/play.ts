import { person } from './portrait';
import { subject, type Subject } from './subject';

/** Two people of a short play who talk in turns, 16:9. Both stay in the middle that an upright frame cuts out. */
export function playScene(ID: number, setting: Subject, time = 0) {
  const turn = time * 2;
  const actor = (face: number, x: number, y: number, ownTime: number) =>
    `<g transform="translate(${x} ${y}) scale(1.38)">${person(face, ownTime)}</g>`;
  return `${subject(setting, ID, time)}<rect width="800" height="450" fill="#1b1430" opacity=".28"/>${actor(ID * 2 + 1, 324, 176, turn > 1 ? turn - 1 : 0)}${actor(ID * 2, 200, 184, turn < 1 ? turn : 0)}`;
}
