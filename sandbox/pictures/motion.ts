import type { Random } from '../random';

// Helpers for animated drawings. `time` runs from 0 to 1 and repeats seamlessly; 0 is the still picture.

/** Draws a subject; the `dice` decide its details. */
export type Draw = (dice: Random, time: number) => string;

export const WIDTH = 800;
export const HEIGHT = 450;

/** The lower edge of ground, sea and tables: below that of a landscape picture, since upright films show more. */
export const FLOOR = 620;
/** The part of a drawing that upright films show. */
export const UPRIGHT_VIEW = '236 -60 372 661';

export const repeat = (count: number, draw: (at: number) => string) =>
  Array.from({ length: count }, (_, index) => draw(index)).join('');

/** An oscillation between -1 and 1, repeated `times` per animation. */
export const swing = (time: number, times = 1) => Math.sin(2 * Math.PI * time * times);

/** The progress of a repeating movement, from 0 to 1. With negative `times`, it runs backwards. */
export const lap = (time: number, times = 1) => (((time * times) % 1) + 1) % 1;

/** A row of drawings that begins and ends out of sight. It moves by `steps` gaps per animation, left if negative. */
export const convoy = (time: number, gap: number, steps: number, draw: (x: number) => string) =>
  repeat(Math.ceil(WIDTH / gap) + 2, (place) => draw(Math.round((place - 1 + lap(time, steps)) * gap)));

export const moved = (x: number, y: number, drawing: string) =>
  `<g transform="translate(${x.toFixed(1)} ${y.toFixed(1)})">${drawing}</g>`;

export const turned = (degrees: number, x: number, y: number, drawing: string) =>
  `<g transform="rotate(${degrees.toFixed(2)} ${x} ${y})">${drawing}</g>`;

/** Steam that rises from a point. */
export const steam = (time: number, x: number, y: number, color = '#fff') =>
  repeat(4, (index) => {
    const way = lap(time * 2 + index / 4);
    const sway = 12 * swing(way, 1.5);
    return `<circle cx="${(x + sway).toFixed(1)}" cy="${(y - way * 130).toFixed(1)}" r="${(9 + way * 17).toFixed(1)}" fill="${color}" opacity="${(0.5 * Math.sin(Math.PI * way)).toFixed(2)}"/>`;
  });

export const gulls = (time: number, y = 70) =>
  convoy(time, 400, 1, (x) =>
    [0, 34, 72]
      .map((dx, index) => {
        const wing = (7 + 5 * swing(time + index / 5, 9)).toFixed(1);
        return `<path d="M${x + dx} ${y + ((index * 19) % 34)}q6-${wing} 12 0q6-${wing} 12 0" fill="none" stroke="#fff" stroke-width="2.6" stroke-linecap="round"/>`;
      })
      .join(''),
  );

const THIGH = 36;
const SHIN = 40;

/** Two walking legs; `step` from 0 to 1 is one full stride of both, `reach` the thighs' largest angle in radians. */
export function legs(step: number, width: number, reach = 0.6) {
  const leg = (phase: number) => {
    const thigh = reach * swing(phase);
    // The knee is bent most while the leg swings forward, and almost straight while it pushes back.
    const shin = thigh - reach * (0.75 + 0.7 * Math.cos(2 * Math.PI * phase));
    const kneeX = THIGH * Math.sin(thigh);
    const kneeY = THIGH * Math.cos(thigh);
    const footX = kneeX + SHIN * Math.sin(shin);
    const footY = kneeY + SHIN * Math.cos(shin);
    return `M0 0L${kneeX.toFixed(1)} ${kneeY.toFixed(1)}L${footX.toFixed(1)} ${footY.toFixed(1)}`;
  };
  return `<path d="${leg(step)}${leg(step + 0.5)}" fill="none" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;
}
