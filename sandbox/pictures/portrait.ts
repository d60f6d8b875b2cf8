import { random } from '../random';
import { lap, moved, swing, turned } from './motion';

const SKINS = ['#f6d3b8', '#eec1a0', '#fadfca', '#dda67f', '#f2caa9'];
const HAIRS = ['#2b2320', '#1c1a1f', '#4a3228', '#6b4630', '#39302e', '#8b6a4f'];
const CLOTHES = ['#e2574c', '#3f6fb5', '#2f8f83', '#f2a541', '#6a5acd', '#37474f', '#d98ca3', '#f4f1ea'];
const WALLS = [
  ['#ffd9c7', '#f7a48b'],
  ['#cfe6f5', '#88b9dc'],
  ['#d8efdc', '#92c7a0'],
  ['#fbe8b8', '#f0c46a'],
  ['#e3dbf5', '#ab9ada'],
  ['#e8e6e1', '#b9b4ab'],
];

/** The hair behind and in front of a head centred at 100, 88. */
type Haircut = [behind: string, front: string];

const WOMEN: Haircut[] = [
  [
    'M48 92Q44 34 100 34T152 92L156 150Q130 164 100 160T44 150Z',
    'M54 84Q56 44 100 42T146 84Q128 78 116 60Q92 82 54 84Z',
  ],
  [
    'M50 90Q46 36 100 36T150 90L148 122Q140 130 134 122H66Q60 130 52 122Z',
    'M55 86Q56 46 100 44T145 86Q140 74 134 70H66Q60 74 55 86Z',
  ],
  ['M84 30a18 16 0 1 1 32 0z', 'M55 84Q54 42 100 40T145 84Q136 58 100 56T55 84Z'],
  [
    'M46 100Q40 32 100 32T154 100Q166 140 148 170H52Q34 140 46 100Z',
    'M55 88Q56 44 100 42T145 88Q142 66 100 50Q62 64 55 88Z',
  ],
];

const MEN: Haircut[] = [
  ['', 'M56 82Q50 40 100 38T144 82L138 70Q118 72 104 62Q84 74 62 70Z'],
  ['', 'M54 80Q44 34 92 36Q150 26 146 82Q140 62 122 60Q84 66 66 60Q56 68 54 80Z'],
  ['', 'M55 84Q48 46 74 40Q96 26 124 36Q152 44 145 84Q142 70 130 66Q110 60 98 66Q78 60 66 66Q58 72 55 84Z'],
];

/** A person's head and shoulders, 200 by 200. Even numbers are women, odd ones men. The mouth moves with `time`. */
export function person(seed: number, time = 0) {
  const { pick, chance, int } = random(seed * 17 + 3);
  const [skin, hair, cloth] = [pick(SKINS), pick(HAIRS), pick(CLOTHES)];
  const [behind, front] = pick(seed % 2 ? MEN : WOMEN);
  const smile = int(4, 9);
  const glasses = `<g fill="none" stroke="#3b3b3b" stroke-width="2.4"><circle cx="83" cy="94" r="11.5"/><circle cx="117" cy="94" r="11.5"/><path d="M94.500 93q5.500-4 11 0"/></g>`;
  const earrings =
    seed % 2 ? '' : `<g fill="#e9b949"><circle cx="54" cy="108" r="4"/><circle cx="146" cy="108" r="4"/></g>`;
  const collar = chance(0.5)
    ? `<path d="M80 150L100 176L120 150L130 158L108 190H92L70 158Z" fill="#fff" opacity=".9"/>`
    : `<path d="M76 150Q100 178 124 150" fill="none" stroke="#000" stroke-opacity=".15" stroke-width="5"/>`;
  const lids = lap(time, 2) > 0.4 && lap(time, 2) < 0.45 ? 0.8 : 5.4;
  const open = 9 * Math.abs(swing(time, 7) * swing(time, 2));
  const mouth = `<path d="M88 118q12 ${(smile + open).toFixed(1)} 24 0${open > 1 ? 'q-12-3-24 0z' : ''}" fill="${open > 1 ? '#8d3b35' : 'none'}" stroke="#b4554c" stroke-width="3.2"/>`;
  const head = `<path d="M84 124V150Q100 168 116 150V124Z" fill="${skin}"/><path d="M84 134Q100 150 116 132V140Q100 156 84 142Z" fill="#000" opacity=".1"/>
<ellipse cx="55" cy="95" rx="7" ry="11" fill="${skin}"/><ellipse cx="145" cy="95" rx="7" ry="11" fill="${skin}"/>
<path d="M56 84Q56 46 100 46T144 84Q146 136 100 142Q54 136 56 84Z" fill="${skin}"/>
<path d="${front}" fill="${hair}"/>
<g fill="#2a2424"><ellipse cx="83" cy="95" rx="4.4" ry="${lids}"/><ellipse cx="117" cy="95" rx="4.4" ry="${lids}"/></g>
<g fill="#fff"><circle cx="84.6" cy="93" r="1.5"/><circle cx="118.6" cy="93" r="1.5"/></g>
<g fill="none" stroke-linecap="round"><path d="M75 83q8-5 15-1M110 82q7-4 15 1" stroke="${hair}" stroke-width="3"/><path d="M99 100q-3 8 2 9" stroke="#000" stroke-opacity=".18" stroke-width="2.4"/>${mouth}</g>
${earrings}<g fill="#f08a7c" opacity=".28"><circle cx="70" cy="110" r="8"/><circle cx="130" cy="110" r="8"/></g>${chance(0.3) ? glasses : ''}`;
  const nod = (drawing: string) => moved(0, 2 * swing(time, 4), turned(3 * swing(time), 100, 150, drawing));
  return `${nod(`<path d="${behind}" fill="${hair}"/>`)}<path d="M26 200Q28 158 76 150H124Q172 158 174 200Z" fill="${cloth}"/>${collar}${nod(head)}`;
}

/** The square portrait of a person with a background. */
export function portrait(seed: number) {
  const { pick, int } = random(seed * 19 + 5);
  const [wallLight, wallDark] = pick(WALLS);
  const id = `wall${seed}`;
  return `<defs><linearGradient id="${id}" x2="1" y2="1"><stop stop-color="${wallLight}"/><stop offset="1" stop-color="${wallDark}"/></linearGradient></defs>
<rect width="200" height="200" fill="url(#${id})"/><circle cx="${int(20, 180)}" cy="${int(20, 70)}" r="${int(30, 60)}" fill="#fff" opacity=".25"/>${person(seed)}`;
}
