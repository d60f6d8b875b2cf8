import type { Random } from '../random';
import { convoy, gulls, lap, legs, list, moved, steam, swing, turned } from './motion';
import { scene } from './scene';

const COLORS = ['#e2574c', '#3f6fb5', '#2f8f83', '#f2a541', '#8a63c7'];

const ferry = (x: number, hull: string, time: number) =>
  `<g transform="translate(${x} 318)"><path d="M-190 98h400" stroke="#fff" stroke-width="5" stroke-dasharray="60 14" stroke-dashoffset="${(74 * lap(time, 4)).toFixed(1)}" opacity=".7"/><g transform="translate(0 ${(3 * swing(time, 2)).toFixed(1)}) rotate(${(1.2 * swing(time)).toFixed(2)})"><rect x="-14" y="-34" width="30" height="36" fill="#f7f3ea"/><rect x="-14" y="-34" width="30" height="9" fill="#23262b"/><rect x="-130" width="260" height="34" rx="12" fill="#f7f3ea"/><path d="M-156 32h312v34h-312z" fill="${hull}"/><path d="M-180 64h360l-30 32h-300z" fill="#23343a"/>${list(11, (at) => `<path d="M${at * 22 - 117} 9h14v15h-14z" fill="#35506b"/><path d="M${at * 26 - 139} 40h18v16h-18z" fill="#ffe9b0"/>`)}</g></g>`;

const runner = (x: number, color: string, time: number) =>
  moved(
    x + 14 * swing(time + x / 900),
    326 - 4 * Math.abs(swing(time + x / 70, 8)),
    `<g stroke="#eec1a0">${legs(time * 8 + x / 70, 12)}</g><path d="M0 0l14 13M0 0l-8 16" fill="none" stroke="#22304a" stroke-width="18" stroke-linecap="round"/><g fill="none" stroke-linecap="round" stroke-linejoin="round"><path d="M12-48L0-4" stroke="${color}" stroke-width="26"/><path d="M14-46l18 ${(22 + 9 * swing(time + x / 70, 8)).toFixed(1)} 22-12M8-48l-26 ${(8 - 9 * swing(time + x / 70, 8)).toFixed(1)}-8 22" stroke="#eec1a0" stroke-width="9"/><circle cx="20" cy="-76" r="13" fill="#eec1a0"/><path d="M8-76q2-16 24-10" stroke="#2b2320" stroke-width="8"/></g>`,
  );

/** A person walking to the right, or to the left if `way` is -1. */
const walker = (x: number, y: number, color: string, time: number, way = 1) =>
  `<g transform="translate(${x} ${y}) scale(${way} 1)"><g stroke="#2b3a4a">${legs(time * 6, 13, 0.42)}</g><path d="M0-56V0" stroke="${color}" stroke-width="34" stroke-linecap="round"/><path d="M2-52L${(10 + 12 * swing(time, 6)).toFixed(1)}-8" stroke="#eec1a0" stroke-width="9" stroke-linecap="round"/><circle cy="-94" r="16" fill="#eec1a0"/><path d="M-17-92q0-22 18-22t16 14q-16-2-18 4t-16 4z" fill="#2b2320"/></g>`;

type Draw = (chances: Random, time: number) => string;

/** A person in the foreground, seen from behind, who may hold something up. */
const onlooker = (color: string, time: number, held = '') =>
  `<g transform="translate(400 0)"><path d="M-58 450q0-112 58-112t58 112z" fill="${color}"/>${turned(4 * swing(time), 0, 340, '<circle cy="306" r="31" fill="#2b2320"/>')}${held}</g>`;

const HELD_PHONE =
  '<path d="M44 380L70 300" stroke="#eec1a0" stroke-width="17" stroke-linecap="round"/><rect x="50" y="238" width="40" height="66" rx="7" fill="#1d222a"/><rect x="55" y="244" width="30" height="54" rx="4" fill="#9fd0f0"/>';
const RUCKSACK =
  '<rect x="-38" y="352" width="76" height="98" rx="20" fill="#f2a541"/><path d="M-38 392h76" stroke="#b8741c" stroke-width="6"/>';

const junk = (time: number) =>
  convoy(time, 400, 1, (x) =>
    moved(
      x,
      404 + 2 * swing(time, 3),
      `<path d="M-46 0h92l-14 18h-64z" fill="#5a3a28"/><path d="M-4-2V-70q40 10 42 60zM-10-4v-50q-24 14-26 46z" fill="#c8452f"/><path d="M-70 22h130" stroke="#fff" stroke-width="3" opacity=".5"/>`,
    ),
  );

const promenade = (time: number) =>
  `<path d="M0 398h800v52H0z" fill="#5b6470"/><path d="M0 350h800M0 374h800" stroke="#39424e" stroke-width="6"/>${list(10, (at) => `<path d="M${at * 86 + 8} 344v56" stroke="#39424e" stroke-width="8"/>`)}<path d="M590 398V214h-40" fill="none" stroke="#2b323d" stroke-width="8"/><path d="M532 214h36l8 22h-52z" fill="#ffe9a8"/>${onlooker('#e2574c', time, HELD_PHONE)}`;

const fireworks = ({ int, pick }: Random, time: number) =>
  list(4, (at) => {
    const [x, y, color] = [
      250 + at * 100 + int(-20, 20),
      int(60, 170),
      pick(['#ffd27a', '#ff8fa8', '#9fe0ff', '#c6ff9f']),
    ];
    const burst = lap(time * 2 + at / 4 + 0.35);
    const rays = list(12, (ray) =>
      turned(
        ray * 30,
        0,
        0,
        `<path d="M0 ${(-16 - 40 * burst).toFixed(1)}v-18"/><circle cy="${(-44 - 46 * burst).toFixed(1)}" r="3" fill="${color}"/>`,
      ),
    );
    return moved(
      x,
      y,
      `<g stroke="${color}" stroke-width="4" stroke-linecap="round" opacity="${(1 - burst ** 2).toFixed(2)}">${rays}</g>`,
    );
  });

const lighthouse = (time: number) =>
  `<path d="M250 450q20-90 120-96 140-4 190 96z" fill="#4a4f58"/><path d="M376 130h48l16 226h-80z" fill="#fff"/><path d="M372 182h57l4 50h-64zM366 282h71l4 50h-78z" fill="#d6402f"/><rect x="372" y="94" width="56" height="38" fill="#ffe9a8"/><path d="M366 96l34-30 34 30z" fill="#d6402f"/><path d="M362 130h76v9h-76z" fill="#2b323d"/><path d="M400 112L${(700 + 70 * swing(time)).toFixed(0)} 60v90zM400 112L${(100 + 70 * swing(time)).toFixed(0)} 70v80z" fill="#fff3b0" opacity=".35"/>`;

const parasol = (time: number, color: string) =>
  `<path d="M400 420L${(420 + 3 * swing(time, 2)).toFixed(1)} 236" stroke="#f4f1ea" stroke-width="8"/>${turned(6 + 2 * swing(time, 2), 420, 236, `<path d="M300 262a120 86 0 0 1 240 0z" fill="${color}"/><path d="M372 262a48 86 0 0 1 96 0z" fill="#fff" opacity=".85"/>`)}<path d="M286 414l110-34 26 18-110 36z" fill="#f2c14e"/><path d="M300 410l110-34" stroke="#fff" stroke-width="5"/>`;

const surfboard = (time: number) =>
  turned(
    2 * swing(time),
    450,
    430,
    '<path d="M440 430q-44-130 14-230 50 100 22 230z" fill="#f2836b"/><path d="M456 204v224" stroke="#fff" stroke-width="9"/>',
  );

const tent =
  '<path d="M320 420l80-110 90 110z" fill="#e2574c"/><path d="M400 310l90 110h-56z" fill="#b8432f"/><path d="M376 420l24-56 20 56z" fill="#3a2320"/>';

const signpost =
  '<path d="M400 430V236" stroke="#6b4a30" stroke-width="13"/><path d="M330 250h120l24 18-24 18H330zM474 300H362l-22 17 22 17h112z" fill="#c99a5f"/><path d="M346 268h84M376 317h80" stroke="#6b4a30" stroke-width="6" stroke-dasharray="16 7"/>';

/** Picks one of several foregrounds, so that pictures of the same place differ. */
const before = ({ pick }: Random, ...choices: (() => string)[]) => pick(choices)();

/** Drawings of places. The subject is in the middle, so that it stays visible when cropped to portrait format. */
export const PLACES = {
  harbour: (chances, time) =>
    `${scene(chances.int(1, 9999), 'city')}${gulls(time)}${before(
      chances,
      () => junk(time),
      () => promenade(time),
      () => fireworks(chances, time) + junk(time),
    )}`,

  lighthouse: ({ int }, time) => `${scene(int(1, 9999), 'beach')}${gulls(time)}${lighthouse(time)}`,

  peaks: (chances, time) =>
    `${scene(chances.int(1, 9999), 'mountains')}${gulls(time, 110)}${convoy(time, 800, -1, (x) =>
      moved(
        x,
        286,
        `<g fill="#fff" opacity=".5"><ellipse rx="150" ry="13"/><ellipse cx="70" cy="-10" rx="90" ry="13"/><ellipse cx="330" cy="34" rx="120" ry="10"/></g>`,
      ),
    )}${before(
      chances,
      () => onlooker('#2f8f83', time, RUCKSACK),
      () => signpost,
      () => tent,
      () => onlooker('#3f6fb5', time, HELD_PHONE),
    )}`,

  beach: (chances, time) =>
    `${scene(chances.int(1, 9999), 'beach')}${gulls(time)}${convoy(time, 400, -1, (x) =>
      moved(
        x,
        300 + 2 * swing(time, 3),
        `<path d="M-22 0h44l-8 9h-28z" fill="#fff"/><path d="M0-3v-52l26 48zM-4-6v-40l-18 38z" fill="#fffdf4"/>`,
      ),
    )}<path d="M0 ${(402 + 9 * swing(time, 2)).toFixed(1)}Q220 ${(354 + 9 * swing(time, 2)).toFixed(1)} 430 ${(394 + 9 * swing(time, 2)).toFixed(1)}T800 ${(374 + 9 * swing(time, 2)).toFixed(1)}" fill="none" stroke="#fff" stroke-width="9" opacity=".75"/>${before(
      chances,
      () => parasol(time, chances.pick(COLORS)),
      () => surfboard(time),
      () => onlooker('#f2a541', time),
      () => '',
    )}`,

  forest: (chances, time) =>
    `${scene(chances.int(1, 9999), 'forest')}${gulls(time)}${before(
      chances,
      () => signpost,
      () => onlooker('#c8452f', time, RUCKSACK),
      () => '<path d="M350 450q30-70 60-100t30-60q-16 40 10 80t80 80z" fill="#e8d3a4"/>',
    )}${list(16, () => {
      const [x, start, size] = [chances.int(0, 800), chances.int(0, 450), chances.int(5, 9)];
      const y = (start + 450 * lap(time)) % 450;
      const leaf = `<path d="M0 0q${size}-${size} ${size * 2} 0-${size} ${size}-${size * 2} 0z" fill="${chances.int(0, 1) ? '#f2b84b' : '#e88a3c'}"/>`;
      return moved(x + 22 * swing(time + start / 450, 2), y, turned(60 * swing(time + start / 450, 2), 0, 0, leaf));
    })}`,

  ferry: ({ int, pick }, time) =>
    scene(int(1, 9999), 'city') + gulls(time) + ferry(int(360, 440), pick(['#2f7d5b', '#c8452f']), time),

  running: ({ int, pick }, time) =>
    `${scene(int(1, 9999), 'city')}${convoy(time, 266, -4, (x) => `<path d="M${x} 384V250h44" fill="none" stroke="#39424e" stroke-width="7"/><path d="M${x + 32} 250h26v9h-26z" fill="#fff3b0"/>`)}<rect y="384" width="800" height="66" fill="#b5533f"/><path d="M0 420h800" stroke="#fff" stroke-width="3" stroke-dasharray="90 43" stroke-dashoffset="${(133 * lap(time, 8)).toFixed(1)}"/>${list(5, (at) => runner(90 + at * 155 + int(-20, 20), pick(COLORS), time))}`,

  train({ int, pick }, time) {
    const color = pick(COLORS);
    const carriage = (at: number) =>
      `<g transform="translate(${at * 226 - 30} ${(262 + 1.2 * swing(time, 12)).toFixed(1)})"><path d="M0 0h${at === 2 ? '170q60 6 74 66' : '220v66'}H0z" fill="#f4f1ea"/><path d="M0 46h${at === 2 ? 238 : 220}v12H0z" fill="${color}"/>${list(5, (place) => `<rect x="${14 + place * 38}" y="13" width="28" height="22" rx="4" fill="#35506b"/>`)}</g>`;
    // The camera follows the train, so the bridge moves instead.
    const bridge = `<path d="M0 330h960v120${list(6, () => 'h-20v-40a60 52 0 0 0-120 0v40h-20')}z" fill="#6d5c55"/>`;
    return `${scene(int(1, 9999), 'mountains')}${moved(-160 * lap(time, 5), 0, bridge)}${list(3, carriage)}`;
  },

  camp: ({ int, pick }, time) =>
    `${scene(int(1, 9999), 'forest')}<path d="M400 250l150 170H250z" fill="${pick(['#f2a541', '#e2574c'])}"/><path d="M400 250l150 170H400z" opacity=".15"/><path d="M400 300l48 120h-96z" fill="#ffeebb"/>${steam(time, 486, 350)}<g transform="translate(-124 0)"><path d="M610 420q-34-30 0-${(70 + 14 * swing(time, 9)).toFixed(1)} 34 40 0 ${(70 + 14 * swing(time, 9)).toFixed(1)}z" fill="#ff8a3c"/><path d="M610 420q-16-16 0-${(36 + 9 * swing(time, 13)).toFixed(1)} 16 20 0 ${(36 + 9 * swing(time, 13)).toFixed(1)}z" fill="#ffe08a"/><path d="M580 426l60-10m-60 0 60 10" stroke="#5a3a28" stroke-width="8"/></g>`,

  ice: ({ int }, time) =>
    `<rect width="800" height="450" fill="#cfe6f5"/><circle cx="${int(120, 680)}" cy="110" r="36" fill="#fff"/>${list(5, (at) => `<path d="M${at * 180 - 70} 300l70-${int(90, 170)} 50 40 30-20 70 ${180}z" fill="${at % 2 ? '#fff' : '#e6f2fa'}"/>`)}<rect y="290" width="800" height="160" fill="#2c5f8a"/>${moved(
      18 * swing(time),
      0,
      list(12, () => `<path d="M${int(0, 760)} ${int(300, 440)}l26-9 44 5-18 13z" fill="#fff"/>`),
    )}${turned(1.6 * swing(time, 2), 370, 350, `<path d="M370 270h90v56h-90zM404 230h8v40h-8z" fill="#fff" stroke="#9db1c5"/><path d="M378 282h74v12h-74z" fill="#35506b"/><path d="M260 322h290l-44 52H290z" fill="#d6402f"/>${steam(time, 408, 226, '#7f93a6')}`)}${list(36, () => `<circle cx="${int(0, 800)}" cy="${((int(0, 450) + 450 * lap(time)) % 450).toFixed(1)}" r="${int(2, 4)}" fill="#fff"/>`)}`,

  street({ int, pick }, time) {
    const house = (at: number) => {
      const [top, color] = [int(20, 110), pick(COLORS)];
      const windows = list(6, (n) => `<rect x="${22 + (n % 3) * 42}" y="${top + 26 + Math.floor(n / 3) * 66}" width="30" height="44" fill="#4b6b85" stroke="#fff" stroke-width="4"/>`); // prettier-ignore
      const awning = list(8, (n) => `<path d="M${n * 20} 272h20v30a10 10 0 0 1-20 0z" fill="${n % 2 ? '#fff' : color}"/>`); // prettier-ignore
      const goods = list(6, (n) => `<circle cx="${28 + n * 21}" cy="372" r="11" fill="${pick(COLORS)}"/>`);
      return `<g transform="translate(${at * 160})"><rect y="${top}" width="160" height="400" fill="${pick(['#f3d9b1', '#e8b7a0', '#bcd6cd', '#dfe3ea', '#9fc0e0'])}"/>${windows}<rect x="12" y="290" width="136" height="112" fill="#4a382e"/>${goods}<rect x="12" y="376" width="136" height="26" fill="#b9895a"/>${awning}</g>`;
    };
    const [near, far] = [pick(COLORS), pick(COLORS)];
    return `<rect width="800" height="450" fill="#cfe6f5"/>${list(5, house)}<rect y="402" width="800" height="48" fill="#8d939b"/>${convoy(time, 420, -1, (x) => walker(x, 340, far, time, -1))}${convoy(time, 400, 1, (x) => walker(x + 190, 364, near, time))}`;
  },

  market({ int, pick }, time) {
    let level = int(300, 350);
    // The price chart starts half drawn and continues from there.
    const shown = 11 + 13 * lap(time + 0.999);
    const candle = (at: number) => {
      const [from, to] = [level, (level = Math.min(390, Math.max(70, level - int(-34, 52))))];
      const [high, low] = [int(6, 26), int(6, 26)];
      if (at > shown) return '';
      const [x, color] = [40 + at * 31, to < from ? '#38c793' : '#f85959'];
      return `<path d="M${x} ${Math.min(from, to) - high}V${Math.max(from, to) + low}" stroke="${color}" stroke-width="2"/><path d="M${x} ${from}V${to + 2}" stroke="${color}" stroke-width="17"/>`;
    };
    return `<rect width="800" height="450" fill="${pick(['#101b30', '#16252b', '#1d1b33'])}"/>${list(6, (at) => `<path d="M0 ${at * 75 + 40}h800" stroke="#fff" opacity=".1"/>`)}${list(24, candle)}`;
  },

  cinema: ({ int }, time) =>
    `<rect width="800" height="450" fill="#140f1a"/><g transform="translate(160 26) scale(.6)"><svg width="800" height="450" viewBox="${(40 + 40 * swing(time)).toFixed(1)} 22 720 405">${scene(int(1, 9999))}${gulls(time, 90)}</svg></g><path d="M400 450L160 296V26h480v270z" fill="#fff" opacity="${(0.05 + 0.03 * swing(time, 7)).toFixed(3)}"/>${list(2, (row) => list(11, (at) => `<circle cx="${at * 84 - row * 40 + 36}" cy="${(340 + row * 52 + 2 * swing(time + at / 11, 2)).toFixed(1)}" r="${int(0, 2) ? 19 : 0}" fill="#32283c"/><rect x="${at * 84 - row * 40}" y="${348 + row * 52}" width="72" height="70" rx="18" fill="${row ? '#8f2433' : '#661a26'}"/>`))}`,

  cat({ pick }, time) {
    const fur = pick(['#f0a04b', '#8b929c', '#f4ead9']);
    const wall = pick(['#cfe6df', '#fbe3d6', '#dcd9f0']);
    const lids = lap(time, 2) > 0.5 && lap(time, 2) < 0.56 ? 1.5 : 13;
    const tail = `<path d="M470 372q90 ${(10 * swing(time, 3)).toFixed(1)} ${(70 + 26 * swing(time, 3)).toFixed(1)}-90" fill="none" stroke="${fur}" stroke-width="24" stroke-linecap="round"/>`;
    const head = `<path d="M322 150l4-86 60 44h28l60-44 4 86z" fill="${fur}"/><ellipse cx="400" cy="172" rx="88" ry="72" fill="${fur}"/><path d="M336 88l28 22-26 14zM464 88l-28 22 26 14zM391 186h18l-9 11z" fill="#ee8f95"/><g fill="#2a2424"><ellipse cx="366" cy="164" rx="9" ry="${lids}"/><ellipse cx="434" cy="164" rx="9" ry="${lids}"/></g><path d="M382 206q10 8 18-8 8 16 18 8M350 192l-58-8m58 20-56 8M450 192l58-8m-58 20 56 8" fill="none" stroke="#2a2424" stroke-width="3" stroke-linecap="round"/>`;
    return `<rect width="800" height="450" fill="${wall}"/><rect y="380" width="800" height="70" fill="#b9895a"/>${tail}<path d="M310 388q-10-150 90-170 100 20 90 170z" fill="${fur}"/><ellipse cx="400" cy="326" rx="44" ry="60" fill="#fff" opacity=".6"/>${turned(6 * swing(time), 400, 236, head)}`;
  },

  climbing: ({ int, pick }, time) =>
    `<rect width="800" height="450" fill="#e4ded3"/><path d="M0 0h240l110 450H0zM800 0H620L520 450h280z" fill="${pick(['#9fb7c9', '#c9b29f'])}"/>${list(46, () => `<ellipse cx="${int(0, 800)}" cy="${((int(0, 450) + 450 * lap(time)) % 450).toFixed(1)}" rx="${int(9, 20)}" ry="${int(7, 13)}" fill="${pick(COLORS)}"/>`)}${moved(7 * swing(time, 4), 0, `<g fill="none" stroke-linecap="round" stroke-linejoin="round"><path d="M400 0v260" stroke="#f2c14e" stroke-width="4"/><path d="M385 185l-44-20-6-${(56 + 22 * swing(time, 4)).toFixed(1)}M415 185l34-${(46 - 16 * swing(time, 4)).toFixed(1)} 8-60" stroke="#eec1a0" stroke-width="15"/><path d="M392 268l-52 ${(22 - 14 * swing(time, 4)).toFixed(1)} 8 60M408 268l24 ${(56 + 14 * swing(time, 4)).toFixed(1)} 14 62" stroke="#22304a" stroke-width="23"/><path d="M400 196v50" stroke="${pick(COLORS)}" stroke-width="52"/></g><circle cx="400" cy="148" r="23" fill="#2b2320"/>`)}`,
} satisfies Record<string, Draw>;
