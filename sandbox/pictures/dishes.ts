import type { Random } from '../random';
import { type Draw, moved, repeat, steam, swing, turned } from './motion';

// Dishes seen from above, centred at 0, 0 and about 200 wide.

const plate = (rim: string, ground: string) =>
  `<circle cx="6" cy="12" r="104" fill="#000" opacity=".16"/><circle r="100" fill="${rim}"/><circle r="92" fill="${ground}"/>`;

const bowl = (rim: string, soup: string) => `${plate(rim, '#f7f3ea')}<circle r="80" fill="${soup}"/>`;

/** Repeats a drawing in a circle around the centre. */
const ring = (count: number, radius: number, thing: string, start = 0) =>
  repeat(count, (index) =>
    turned(start + (360 / count) * index, 0, 0, `<g transform="translate(0 ${-radius})">${thing}</g>`),
  );

const scattered = ({ int, pick }: Random, count: number, colors: string[], size: number) =>
  repeat(
    count,
    () => `<circle cx="${int(-56, 56)}" cy="${int(-50, 50)}" r="${int(size - 1, size + 2)}" fill="${pick(colors)}"/>`,
  );

const EGG = `<ellipse rx="27" ry="33" fill="#fffdf6"/><circle cy="3" r="16" fill="#f59b1d"/><circle cx="-4" cy="-2" r="5" fill="#ffd27a"/>`;
const LEAF = `<path d="M0-26q22 8 15 32-14 16-30 0-7-24 15-32z" fill="#4f9a4e"/><path d="M0-20V30" stroke="#cfe8b8" stroke-width="7" stroke-linecap="round"/>`;
const DUMPLING = `<ellipse rx="23" ry="19" fill="#fbf3ea" stroke="#e3cfc0" stroke-width="2"/><path d="M-17 2q17-26 34 0M-9-8l4 9M0-11v10M9-8l-4 9" fill="none" stroke="#d9bfae" stroke-width="3"/><ellipse cy="8" rx="12" ry="6" fill="#f3a58f" opacity=".55"/>`;
const SAUSAGE = `<rect x="-9" y="-15" width="18" height="30" rx="9" fill="#a8322c"/><path d="M-4-9h8M-4 0h8M-4 9h8" stroke="#e9a79b" stroke-width="3"/>`;
const BUN = `<circle r="35" fill="#d98a35"/><circle r="29" fill="#f3b552"/><path d="M-22-12L12 24M-10-22L24 12M-24 8L8-24M-12 24L24-8" stroke="#d98a35" stroke-width="4"/>`;

const DISHES = {
  noodles: ({ int }, time) =>
    `${bowl('#3f5f7d', '#b9572f')}<g fill="none" stroke="#ffe9b8" stroke-width="5" stroke-linecap="round">${repeat(9, (index) => `<path d="M-58 ${index * 9 - 34}q${int(16, 40)} ${(int(-18, 18) + 5 * swing(time + index / 9, 2)).toFixed(1)} 58 0t58 0"/>`)}</g>${moved(-34, -28, EGG)}${moved(40, -30, LEAF)}${moved(34, 34, SAUSAGE)}`,

  wontons: (_, time) =>
    `${bowl('#c9463a', '#edc373')}${turned(4 * swing(time), 0, 0, ring(6, 46, `<path d="M-22 6q-8-22 10-24 10-12 22 0 18 4 8 24-20 14-40 0z" fill="#fff3da" stroke="#e4c795" stroke-width="2"/><circle cy="-3" r="9" fill="#f0a08a"/>`))}${LEAF}${repeat(7, (index) => `<circle cx="${index * 15 - 46}" cy="${((index * 29) % 60) - 30}" r="4" fill="#6fae4f"/>`)}`,

  fishSoup: (dice, time) =>
    `${bowl('#dfe6ea', '#fdfaf0')}${moved(0, 2 * swing(time, 2), `<path d="M-62 6q40-44 92-8l28-18-6 28 8 24-32-12q-50 26-90-14z" fill="#c9a06a"/><path d="M-36-8q10 12 0 26M-10-16q10 16 0 36M12-10q8 10 0 24" fill="none" stroke="#8d6a3e" stroke-width="4"/><circle cx="-46" cy="2" r="4" fill="#2a2424"/>`)}${ring(3, 56, '<rect x="-13" y="-10" width="26" height="21" rx="4" fill="#fff" stroke="#e2dccb" stroke-width="2"/>', 140)}${scattered(dice, 12, ['#6fae4f', '#e8b04a'], 4)}`,

  eggs: (_, time) => `${plate('#8fb2b8', '#f7f3ea')}${ring(5, 48, turned(3 * swing(time, 2), 0, 0, EGG), 20)}${LEAF}`,

  claypot: (dice) =>
    `<circle cx="6" cy="12" r="108" fill="#000" opacity=".18"/><path d="M-128-14h256v28h-256z" fill="#4a3b33"/><circle r="102" fill="#5d4a40"/><circle r="88" fill="#e9b86a"/><circle r="80" fill="#fff8e6"/>${scattered(dice, 40, ['#fffdf6', '#f0e2c0'], 5)}${ring(7, 44, SAUSAGE, 12)}${moved(0, 4, LEAF)}`,

  dumplings: (_, time) =>
    `<circle cx="6" cy="12" r="108" fill="#000" opacity=".18"/><circle r="104" fill="#b07a3f"/><circle r="94" fill="#e2b676"/>${repeat(7, (index) => `<path d="M-90 ${index * 26 - 78}h180" stroke="#c9975a" stroke-width="4"/>`)}${ring(6, 54, DUMPLING)}${moved(0, 1.5 * swing(time, 2), DUMPLING)}`,

  tomatoEggs: (dice) =>
    `${plate('#e2604f', '#fbf6ea')}${ring(9, 42, '<path d="M-20 4q4-24 22-20 22 4 16 22-16 14-38-2z" fill="#f8cf52"/>')}${ring(7, 26, '<path d="M-15 0a15 15 0 0 0 30 0z" fill="#e0442f"/><path d="M-9 2a9 8 0 0 0 18 0z" fill="#f58a6a"/>', 20)}${scattered(dice, 14, ['#5f9f48'], 4)}`,

  greens: () =>
    `${plate('#3f7d6a', '#f7f3ea')}${repeat(7, (index) => moved(index * 20 - 60, (index % 2) * 10 - 6, `<g transform="scale(1.5)">${LEAF}</g>`))}${repeat(9, (index) => `<circle cx="${index * 13 - 52}" cy="${((index * 17) % 40) - 18}" r="5" fill="#f6e3b4"/>`)}`,

  buns: () => `${plate('#e7b9a8', '#fffaf2')}${ring(3, 40, BUN)}`,

  congee: (dice) =>
    `${bowl('#7a8f6a', '#fffdf6')}${moved(-16, -6, '<path d="M-30-8h52l10 10-52 16z" fill="#d9a05a"/><path d="M-24 0h48M-20 8h36" stroke="#f3cf95" stroke-width="3"/>')}${moved(32, 26, '<ellipse rx="18" ry="13" fill="#5a4a3f"/><ellipse rx="10" ry="7" fill="#2f3b33"/>')}${scattered(dice, 12, ['#6fae4f', '#f0e2c0'], 4)}`,

  steamedFish: (dice) =>
    `<ellipse cx="6" cy="12" rx="134" ry="76" fill="#000" opacity=".16"/><ellipse rx="132" ry="74" fill="#3d74b8"/><ellipse rx="122" ry="66" fill="#fbfaf5"/><ellipse rx="104" ry="50" fill="#b98443" opacity=".5"/><path d="M-94 4q60-58 140-10l40-30-10 36 12 34-42-18q-80 40-140-12z" fill="#a9b8c2"/><path d="M-52-22l14 44M-22-28l14 56M8-26l12 48" stroke="#7e8f9b" stroke-width="5"/><circle cx="-72" cy="-2" r="5" fill="#1d222a"/>${scattered(dice, 16, ['#5f9f48', '#8cc06a', '#e0442f'], 4)}`,
} satisfies Record<string, Draw>;

type Dish = keyof typeof DISHES;
const dishNames = Object.keys(DISHES) as Dish[];

const TABLES = [
  ['#c98f5e', '#b67c4c'],
  ['#e9dccb', '#dccbb5'],
  ['#5b4a42', '#4c3d36'],
  ['#9fb7b0', '#8ea8a0'],
  ['#d9b3a4', '#c99f8f'],
];

const tabletop = ({ pick }: Random) => {
  const [wood, gap] = pick(TABLES);
  return `<rect y="-100" width="800" height="740" fill="${wood}"/>${repeat(8, (index) => `<rect y="${index * 96 - 36}" width="800" height="3" fill="${gap}"/>`)}`;
};

const chopsticks = (x: number, time: number) =>
  turned(
    3 * swing(time),
    x,
    400,
    `<path d="M${x} 60l18 340M${x + 26} 56l14 344" stroke="#6b3f22" stroke-width="8" stroke-linecap="round"/>`,
  );

const cup = (x: number, y: number) =>
  `<circle cx="${x + 5}" cy="${y + 8}" r="44" fill="#000" opacity=".15"/><circle cx="${x}" cy="${y}" r="42" fill="#f7f3ea"/><circle cx="${x}" cy="${y}" r="33" fill="#b9703a"/><path d="M${x - 20} ${y - 12}q14-14 30-8" fill="none" stroke="#fff" stroke-width="4" opacity=".5"/>`;

const placed = (x: number, y: number, size: number, drawing: string) =>
  `<g transform="translate(${x} ${y}) scale(${size})">${drawing}</g>`;

/** A dish on a laid table. */
const served =
  (dish: Draw): Draw =>
  (dice, time) =>
    `${tabletop(dice)}${cup(dice.int(90, 130), dice.int(90, 350))}${chopsticks(dice.int(640, 690), time)}${placed(400, 226, 1.5 + 0.03 * swing(time), dish(dice, time))}${steam(time, 370, 220)}${steam(time + 0.1, 440, 250)}`;

export const SERVED_DISHES = Object.fromEntries(
  Object.entries(DISHES).map(([name, dish]) => [name, served(dish)]),
) as Record<Dish, Draw>;

/** A table with several different dishes. */
export function meal(dice: Random, time: number) {
  const first = dice.int(0, dishNames.length - 1);
  // A step of 3 never repeats a dish, because their number is not divisible by 3.
  const dishAt = (at: number) => DISHES[dishNames[(first + at * 3) % dishNames.length]!](dice, time);
  const places = [
    [400, 236, 1.2],
    [150, 130, 0.95],
    [640, 120, 0.95],
    [170, 358, 0.88],
    [650, 350, 0.95],
    [400, 22, 0.72],
  ] as const;
  return `${tabletop(dice)}${places.map(([x, y, size], index) => placed(x, y, size, dishAt(index))).join('')}${cup(285, 402)}${steam(time, 390, 220)}${steam(time + 0.15, 640, 140)}`;
}
