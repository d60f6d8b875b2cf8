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
    'M46 92Q42 33 100 33T154 92L152 126Q142 142 126 130H74Q58 142 48 126Z',
    'M55 86Q56 46 100 44T145 86Q140 74 134 70H66Q60 74 55 86Z',
  ],
  ['M78 44a22 19 0 1 1 44 0z', 'M55 84Q54 42 100 40T145 84Q136 58 100 56T55 84Z'],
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

/** Light from the left on skin and clothes of any colour. */
const LIGHT =
  '<defs><linearGradient id="skin" y2=".5"><stop stop-color="#fff" stop-opacity=".26"/><stop offset=".45" stop-color="#fff" stop-opacity="0"/><stop offset=".6" stop-color="#6b2a1e" stop-opacity="0"/><stop offset="1" stop-color="#6b2a1e" stop-opacity=".26"/></linearGradient><linearGradient id="cloth" y2="1"><stop stop-color="#fff" stop-opacity=".22"/><stop offset=".5" stop-color="#fff" stop-opacity="0"/><stop offset="1" stop-color="#0b1024" stop-opacity=".34"/></linearGradient></defs>';

/** A person's head and shoulders, 200 by 200. Even numbers are women, odd ones men. The mouth moves with `time`. */
export function person(seed: number, time = 0) {
  const { pick, chance, int } = random(seed * 17 + 3);
  const skin = pick(SKINS);
  const hair = pick(HAIRS);
  const cloth = pick(CLOTHES);
  const isMan = seed % 2 === 1;
  const [behind, front] = pick(isMan ? MEN : WOMEN);
  const smile = int(5, 9);
  const glasses = `<g fill="#fff" fill-opacity=".12" stroke="#3b3b3b" stroke-width="2.2"><rect x="70" y="83" width="26" height="23" rx="10"/><rect x="104" y="83" width="26" height="23" rx="10"/><path d="M96 92q4-3 8 0" fill="none"/></g>`;
  const earrings = isMan
    ? ''
    : `<g fill="#e9b949"><circle cx="54" cy="109" r="3.6"/><circle cx="146" cy="109" r="3.6"/></g>`;
  const collar = chance(0.5)
    ? `<path d="M80 150L100 176L120 150L130 158L108 190H92L70 158Z" fill="#fff" opacity=".92"/><path d="M92 190L100 176L108 190V200H92Z" opacity=".12"/>`
    : `<path d="M76 150Q100 178 124 150" fill="none" stroke="#000" stroke-opacity=".16" stroke-width="5"/>`;
  const hasGlasses = chance(0.3);
  const isBlinking = lap(time, 2) > 0.4 && lap(time, 2) < 0.45;
  const eye = (x: number) =>
    isBlinking
      ? `<path d="M${x - 8} 96q8 5 16 0" fill="none" stroke="#2a2424" stroke-width="2.6" stroke-linecap="round"/>`
      : `<ellipse cx="${x}" cy="95.5" rx="8.2" ry="6.2" fill="#fff"/><circle cx="${x}" cy="95" r="5" fill="#4a2f22"/><circle cx="${x}" cy="95" r="2.6" fill="#140d0b"/><circle cx="${x + 1.8}" cy="92.8" r="1.7" fill="#fff"/><path d="M${x - 8.5} 94q8-9 17-1" fill="none" stroke="#2a2020" stroke-width="2.6" stroke-linecap="round"/>`;
  const lashes =
    isMan || isBlinking
      ? ''
      : `<path d="M74.5 94l-4-3M125.5 93l4-3" stroke="#2a2020" stroke-width="2.2" stroke-linecap="round"/>`;
  const opening = 9 * Math.abs(swing(time, 7) * swing(time, 2));
  const depth = (smile + opening).toFixed(1);
  const lips = isMan ? '#a8584c' : '#c8434f';
  const mouth =
    opening > 1
      ? `<path d="M88 119q12-3 24 0q-2 ${depth}-12 ${depth}t-12-${depth}z" fill="#7b2a2a" stroke="${lips}" stroke-width="2.4" stroke-linejoin="round"/><path d="M91 119.5q9-2 18 0v2.5H91z" fill="#fff"/>`
      : `<path d="M87 118q13 ${smile + 2} 26 0q-13 ${(smile * 2.2).toFixed(1)}-26 0z" fill="${lips}"/><path d="M85 117.5q15 ${smile + 1} 30 0" fill="none" stroke="#7c3530" stroke-width="1.8" stroke-linecap="round"/>`;
  const face = 'M56 84Q56 46 100 46T144 84Q146 136 100 142Q54 136 56 84Z';
  const head = `<path d="M84 124V150Q100 168 116 150V124Z" fill="${skin}"/><path d="M84 130Q100 152 116 128V142Q100 158 84 146Z" opacity=".16"/>
<ellipse cx="55" cy="95" rx="7" ry="11" fill="${skin}"/><ellipse cx="145" cy="95" rx="7" ry="11" fill="${skin}"/><ellipse cx="146" cy="96" rx="4" ry="7" opacity=".12"/>
<path d="${face}" fill="${skin}"/><path d="${face}" fill="url(#skin)"/><g fill="#f0705f" opacity=".2"><circle cx="71" cy="111" r="9"/><circle cx="129" cy="111" r="9"/></g>
<path d="${front}" fill="${hair}" transform="translate(0 3)" opacity=".22"/><path d="${front}" fill="${hair}"/><path d="M68 60Q84 47 108 48" fill="none" stroke="#fff" stroke-opacity=".2" stroke-width="6" stroke-linecap="round"/>
${eye(83)}${eye(117)}${lashes}<path d="M73 84q9-7 18-2l-1 3q-8-3-17-1zM127 84q-9-7-18-2l1 3q8-3 17-1z" fill="${hair}"/>
<path d="M101 98q-4 9-3 11 3 2 6 0" fill="none" stroke="#7a3f2c" stroke-opacity=".4" stroke-width="2.2" stroke-linecap="round"/>${mouth}${earrings}${hasGlasses ? glasses : ''}`;
  const nod = (drawing: string) => moved(0, 2 * swing(time, 4), turned(3 * swing(time), 100, 150, drawing));
  const body = 'M26 200Q28 158 76 150H124Q172 158 174 200Z';
  return `${LIGHT}${nod(`<path d="${behind}" fill="${hair}"/><path d="${behind}" opacity=".2"/>`)}<path d="${body}" fill="${cloth}"/><path d="${body}" fill="url(#cloth)"/>${collar}${nod(head)}`;
}

/** The square portrait of a person with a background. */
export function portrait(seed: number) {
  const { pick, int } = random(seed * 19 + 5);
  const [wallLight, wallDark] = pick(WALLS);
  return `<defs><linearGradient id="wall" x2="1" y2="1"><stop stop-color="${wallLight}"/><stop offset="1" stop-color="${wallDark}"/></linearGradient></defs>
<rect width="200" height="200" fill="url(#wall)"/><circle cx="${int(20, 180)}" cy="${int(20, 70)}" r="${int(30, 60)}" fill="#fff" opacity=".25"/>${person(seed)}`;
}
