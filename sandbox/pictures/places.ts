import type { Random } from '../random';
import { scene } from './scene';

export const list = (count: number, draw: (at: number) => string) =>
  Array.from({ length: count }, (_, at) => draw(at)).join('');

const COLORS = ['#e2574c', '#3f6fb5', '#2f8f83', '#f2a541', '#8a63c7'];

const ferry = (x: number, hull: string) =>
  `<g transform="translate(${x} 318)"><path d="M-190 98h400" stroke="#fff" stroke-width="5" stroke-dasharray="60 14" opacity=".7"/><rect x="-14" y="-34" width="30" height="36" fill="#f7f3ea"/><rect x="-14" y="-34" width="30" height="9" fill="#23262b"/><rect x="-130" width="260" height="34" rx="12" fill="#f7f3ea"/><path d="M-156 32h312v34h-312z" fill="${hull}"/><path d="M-180 64h360l-30 32h-300z" fill="#23343a"/>${list(11, (at) => `<path d="M${at * 22 - 117} 9h14v15h-14z" fill="#35506b"/><path d="M${at * 26 - 139} 40h18v16h-18z" fill="#ffe9b0"/>`)}</g>`;

const runner = (x: number, color: string) =>
  `<g transform="translate(${x} 330)" fill="none" stroke-linecap="round" stroke-linejoin="round"><path d="M0 0l28 26-8 44M0 0l-18 34-34 4" stroke="#eec1a0" stroke-width="12"/><path d="M0 0l14 13M0 0l-8 16" stroke="#22304a" stroke-width="18"/><path d="M12-48L0-4" stroke="${color}" stroke-width="26"/><path d="M14-46l18 22 22-12M8-48l-26 8-8 22" stroke="#eec1a0" stroke-width="9"/><circle cx="20" cy="-76" r="13" fill="#eec1a0"/><path d="M8-76q2-16 24-10" stroke="#2b2320" stroke-width="8"/></g>`;

/** Pictures as wide as a landscape, with what they show in the middle, so that an upright frame keeps it. */
export const PLACES = {
  harbour: ({ int }: Random) => scene(int(1, 9999), 'city'),
  peaks: ({ int }: Random) => scene(int(1, 9999), 'mountains'),
  beach: ({ int }: Random) => scene(int(1, 9999), 'beach'),
  forest: ({ int }: Random) => scene(int(1, 9999), 'forest'),

  ferry: ({ int, pick }: Random) => scene(int(1, 9999), 'city') + ferry(int(360, 440), pick(['#2f7d5b', '#c8452f'])),

  running: ({ int, pick }: Random) =>
    `${scene(int(1, 9999), 'city')}<rect y="384" width="800" height="66" fill="#b5533f"/><path d="M0 420h800" stroke="#fff" stroke-width="3"/>${list(5, (at) => runner(90 + at * 155 + int(-20, 20), pick(COLORS)))}`,

  train({ int, pick }: Random) {
    const color = pick(COLORS);
    const carriage = (at: number) =>
      `<g transform="translate(${at * 226 - 30} 262)"><path d="M0 0h${at === 2 ? '170q60 6 74 66' : '220v66'}H0z" fill="#f4f1ea"/><path d="M0 46h${at === 2 ? 238 : 220}v12H0z" fill="${color}"/>${list(5, (place) => `<rect x="${14 + place * 38}" y="13" width="28" height="22" rx="4" fill="#35506b"/>`)}</g>`;
    return `${scene(int(1, 9999), 'mountains')}<path d="M0 330h800v120${list(5, () => 'h-20v-40a60 52 0 0 0-120 0v40h-20')}z" fill="#6d5c55"/>${list(3, carriage)}`;
  },

  camp: ({ int, pick }: Random) =>
    `${scene(int(1, 9999), 'forest')}<path d="M400 250l150 170H250z" fill="${pick(['#f2a541', '#e2574c'])}"/><path d="M400 250l150 170H400z" opacity=".15"/><path d="M400 300l48 120h-96z" fill="#ffeebb"/><path d="M610 420q-34-30 0-70 34 40 0 70z" fill="#ff8a3c"/><path d="M580 426l60-10m-60 0 60 10" stroke="#5a3a28" stroke-width="8"/>`,

  ice: ({ int }: Random) =>
    `<rect width="800" height="450" fill="#cfe6f5"/><circle cx="${int(120, 680)}" cy="110" r="36" fill="#fff"/>${list(5, (at) => `<path d="M${at * 180 - 70} 300l70-${int(90, 170)} 50 40 30-20 70 ${180}z" fill="${at % 2 ? '#fff' : '#e6f2fa'}"/>`)}<rect y="290" width="800" height="160" fill="#2c5f8a"/>${list(12, () => `<path d="M${int(0, 760)} ${int(300, 440)}l26-9 44 5-18 13z" fill="#fff"/>`)}<path d="M370 270h90v56h-90zM404 230h8v40h-8z" fill="#fff" stroke="#9db1c5"/><path d="M378 282h74v12h-74z" fill="#35506b"/><path d="M260 322h290l-44 52H290z" fill="#d6402f"/>`,

  street({ int, pick }: Random) {
    const house = (at: number) => {
      const [top, color] = [int(20, 110), pick(COLORS)];
      const windows = list(6, (n) => `<rect x="${22 + (n % 3) * 42}" y="${top + 26 + Math.floor(n / 3) * 66}" width="30" height="44" fill="#4b6b85" stroke="#fff" stroke-width="4"/>`); // prettier-ignore
      const awning = list(8, (n) => `<path d="M${n * 20} 272h20v30a10 10 0 0 1-20 0z" fill="${n % 2 ? '#fff' : color}"/>`); // prettier-ignore
      const goods = list(6, (n) => `<circle cx="${28 + n * 21}" cy="372" r="11" fill="${pick(COLORS)}"/>`);
      return `<g transform="translate(${at * 160})"><rect y="${top}" width="160" height="400" fill="${pick(['#f3d9b1', '#e8b7a0', '#bcd6cd', '#dfe3ea', '#9fc0e0'])}"/>${windows}<rect x="12" y="290" width="136" height="112" fill="#4a382e"/>${goods}<rect x="12" y="376" width="136" height="26" fill="#b9895a"/>${awning}</g>`;
    };
    return `<rect width="800" height="450" fill="#cfe6f5"/>${list(5, house)}<rect y="402" width="800" height="48" fill="#8d939b"/>`;
  },

  market({ int, pick }: Random) {
    let level = int(300, 350);
    const candle = (at: number) => {
      const [from, to] = [level, (level = Math.min(390, Math.max(70, level - int(-34, 52))))];
      const [x, color] = [40 + at * 31, to < from ? '#38c793' : '#f85959'];
      return `<path d="M${x} ${Math.min(from, to) - int(6, 26)}V${Math.max(from, to) + int(6, 26)}" stroke="${color}" stroke-width="2"/><path d="M${x} ${from}V${to + 2}" stroke="${color}" stroke-width="17"/>`;
    };
    return `<rect width="800" height="450" fill="${pick(['#101b30', '#16252b', '#1d1b33'])}"/>${list(6, (at) => `<path d="M0 ${at * 75 + 40}h800" stroke="#fff" opacity=".1"/>`)}${list(24, candle)}`;
  },

  cinema: ({ int }: Random) =>
    `<rect width="800" height="450" fill="#140f1a"/><g transform="translate(160 26) scale(.6)"><svg width="800" height="450">${scene(int(1, 9999))}</svg></g>${list(2, (row) => list(11, (at) => `<circle cx="${at * 84 - row * 40 + 36}" cy="${340 + row * 52}" r="${int(0, 2) ? 19 : 0}" fill="#32283c"/><rect x="${at * 84 - row * 40}" y="${348 + row * 52}" width="72" height="70" rx="18" fill="${row ? '#8f2433' : '#661a26'}"/>`))}`,

  cat({ pick }: Random) {
    const fur = pick(['#f0a04b', '#8b929c', '#f4ead9']);
    return `<rect width="800" height="450" fill="${pick(['#cfe6df', '#fbe3d6', '#dcd9f0'])}"/><rect y="380" width="800" height="70" fill="#b9895a"/><g fill="${fur}"><path d="M470 372q90 0 70-90" fill="none" stroke="${fur}" stroke-width="24" stroke-linecap="round"/><path d="M310 388q-10-150 90-170 100 20 90 170z"/><path d="M322 150l4-86 60 44h28l60-44 4 86z"/><ellipse cx="400" cy="172" rx="88" ry="72"/></g><ellipse cx="400" cy="326" rx="44" ry="60" fill="#fff" opacity=".6"/><path d="M336 88l28 22-26 14zM464 88l-28 22 26 14zM391 186h18l-9 11z" fill="#ee8f95"/><g fill="#2a2424"><ellipse cx="366" cy="164" rx="9" ry="13"/><ellipse cx="434" cy="164" rx="9" ry="13"/></g><path d="M382 206q10 8 18-8 8 16 18 8M350 192l-58-8m58 20-56 8M450 192l58-8m-58 20 56 8" fill="none" stroke="#2a2424" stroke-width="3" stroke-linecap="round"/>`;
  },

  climbing: ({ int, pick }: Random) =>
    `<rect width="800" height="450" fill="#e4ded3"/><path d="M0 0h240l110 450H0zM800 0H620L520 450h280z" fill="${pick(['#9fb7c9', '#c9b29f'])}"/>${list(46, () => `<ellipse cx="${int(0, 800)}" cy="${int(0, 450)}" rx="${int(9, 20)}" ry="${int(7, 13)}" fill="${pick(COLORS)}"/>`)}<g fill="none" stroke-linecap="round" stroke-linejoin="round"><path d="M400 0v260" stroke="#f2c14e" stroke-width="4"/><path d="M385 185l-44-20-6-56M415 185l34-46 8-60" stroke="#eec1a0" stroke-width="15"/><path d="M392 268l-52 22 8 60M408 268l24 56 14 62" stroke="#22304a" stroke-width="23"/><path d="M400 196v50" stroke="${pick(COLORS)}" stroke-width="52"/></g><circle cx="400" cy="148" r="23" fill="#2b2320"/>`,
};
