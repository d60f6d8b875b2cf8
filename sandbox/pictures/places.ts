import type { Random } from '../random';
import { FONT } from './lettering';
import { convoy, type Draw, FLOOR, gulls, HEIGHT, lap, legs, moved, repeat, steam, swing, turned } from './motion';
import { scene } from './scene';

const COLORS = ['#e2574c', '#3f6fb5', '#2f8f83', '#f2a541', '#8a63c7'];

const ferry = (x: number, hull: string, time: number) =>
  `<g transform="translate(${x} 334) scale(.84)"><path d="M-190 98h400" stroke="#fff" stroke-width="5" stroke-dasharray="60 14" stroke-dashoffset="${(74 * lap(time, 4)).toFixed(1)}" opacity=".7"/><g transform="translate(0 ${(3 * swing(time, 2)).toFixed(1)}) rotate(${(1.2 * swing(time)).toFixed(2)})"><rect x="-14" y="-34" width="30" height="36" fill="#f7f3ea"/><rect x="-14" y="-34" width="30" height="9" fill="#23262b"/><rect x="-130" width="260" height="34" rx="12" fill="#f7f3ea"/><path d="M-156 32h312v34h-312z" fill="${hull}"/><path d="M-180 64h360l-30 32h-300z" fill="#23343a"/>${repeat(11, (index) => `<path d="M${index * 22 - 117} 9h14v15h-14z" fill="#35506b"/><path d="M${index * 26 - 139} 40h18v16h-18z" fill="#ffe9b0"/>`)}</g></g>`;

const runner = (x: number, color: string, time: number) => {
  const stride = swing(time + x / 70, 8);
  return moved(
    x + 14 * swing(time + x / 900),
    326 - 4 * Math.abs(stride),
    `<g stroke="#eec1a0">${legs(time * 8 + x / 70, 12)}</g><path d="M0 0l14 13M0 0l-8 16" fill="none" stroke="#22304a" stroke-width="18" stroke-linecap="round"/><g fill="none" stroke-linecap="round" stroke-linejoin="round"><path d="M12-48L0-4" stroke="${color}" stroke-width="26"/><path d="M14-46l18 ${(22 + 9 * stride).toFixed(1)} 22-12M8-48l-26 ${(8 - 9 * stride).toFixed(1)}-8 22" stroke="#eec1a0" stroke-width="9"/><circle cx="20" cy="-76" r="13" fill="#eec1a0"/><path d="M8-76q2-16 24-10" stroke="#2b2320" stroke-width="8"/></g>`,
  );
};

/** A person walking to the right, or to the left if `direction` is -1. */
const walker = (x: number, y: number, color: string, time: number, direction = 1) =>
  `<g transform="translate(${x} ${y}) scale(${direction} 1)"><g stroke="#2b3a4a">${legs(time * 6, 13, 0.42)}</g><path d="M0-56V0" stroke="${color}" stroke-width="34" stroke-linecap="round"/><path d="M2-52L${(10 + 12 * swing(time, 6)).toFixed(1)}-8" stroke="#eec1a0" stroke-width="9" stroke-linecap="round"/><circle cy="-94" r="16" fill="#eec1a0"/><path d="M-17-92q0-22 18-22t16 14q-16-2-18 4t-16 4z" fill="#2b2320"/></g>`;

/** A person in the foreground, seen from behind, with a rucksack or a phone held up as `gear`. */
const onlooker = (color: string, time: number, gear = '') =>
  `<g transform="translate(400 0)"><path d="M-58 ${FLOOR}V450q0-112 58-112t58 112V${FLOOR}z" fill="${color}"/><path d="M10 338q48 6 48 112V${FLOOR}H24z" opacity=".16"/>${turned(4 * swing(time), 0, 340, '<circle cy="306" r="31" fill="#2b2320"/>')}${gear}</g>`;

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
  `<path d="M0 398h800V${FLOOR}H0z" fill="#5b6470"/><path d="M0 350h800M0 374h800" stroke="#39424e" stroke-width="6"/>${repeat(10, (index) => `<path d="M${index * 86 + 8} 344v56" stroke="#39424e" stroke-width="8"/>`)}<path d="M590 398V214h-40" fill="none" stroke="#2b323d" stroke-width="8"/><path d="M532 214h36l8 22h-52z" fill="#ffe9a8"/>${onlooker('#e2574c', time, HELD_PHONE)}`;

const fireworks = ({ int, pick }: Random, time: number) =>
  repeat(4, (index) => {
    const x = 250 + index * 100 + int(-20, 20);
    const y = int(60, 170);
    const color = pick(['#ffd27a', '#ff8fa8', '#9fe0ff', '#c6ff9f']);
    const burst = lap(time * 2 + index / 4 + 0.35);
    const rays = repeat(12, (ray) =>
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
  `<path d="M250 450q20-90 120-96 140-4 190 96l60 170H180z" fill="#4a4f58"/><path d="M376 130h48l16 226h-80z" fill="#fff"/><path d="M372 182h57l4 50h-64zM366 282h71l4 50h-78z" fill="#d6402f"/><rect x="372" y="94" width="56" height="38" fill="#ffe9a8"/><path d="M366 96l34-30 34 30z" fill="#d6402f"/><path d="M362 130h76v9h-76z" fill="#2b323d"/><path d="M400 112L${(700 + 70 * swing(time)).toFixed(0)} 60v90zM400 112L${(100 + 70 * swing(time)).toFixed(0)} 70v80z" fill="#fff3b0" opacity=".35"/>`;

const parasol = (time: number, color: string) =>
  `<path d="M400 420L${(420 + 3 * swing(time, 2)).toFixed(1)} 236" stroke="#f4f1ea" stroke-width="8"/>${turned(6 + 2 * swing(time, 2), 420, 236, `<path d="M300 262a120 86 0 0 1 240 0z" fill="${color}"/><path d="M372 262a48 86 0 0 1 96 0z" fill="#fff" opacity=".85"/>`)}<path d="M286 414l110-34 26 18-110 36z" fill="#f2c14e"/><path d="M300 410l110-34" stroke="#fff" stroke-width="5"/>`;

const surfboard = (time: number) =>
  turned(
    2 * swing(time),
    450,
    430,
    '<path d="M440 430q-44-130 14-230 50 100 22 230z" fill="#f2836b"/><path d="M456 204v224" stroke="#fff" stroke-width="9"/>',
  );

const TENT =
  '<path d="M320 420l80-110 90 110z" fill="#e2574c"/><path d="M400 310l90 110h-56z" fill="#b8432f"/><path d="M376 420l24-56 20 56z" fill="#3a2320"/>';

const SIGNPOST =
  '<path d="M400 430V236" stroke="#6b4a30" stroke-width="13"/><path d="M330 250h120l24 18-24 18H330zM474 300H362l-22 17 22 17h112z" fill="#c99a5f"/><path d="M346 268h84M376 317h80" stroke="#6b4a30" stroke-width="6" stroke-dasharray="16 7"/>';

const LAKE_BANK = `<path d="M0 418q190-26 400-10t400-8V${FLOOR}H0z" fill="#1c2f33"/><path d="M0 418q190-26 400-10t400-8v7q-190-8-400 8T0 425z" fill="#fff" opacity=".22"/>`;

/** How far down something is that falls again and again from `height`. */
const fallen = (start: number, time: number, height = HEIGHT) => (start + height * lap(time)) % height;

/** Picks one of several foregrounds, so that pictures of the same place differ. */
const foreground = ({ pick }: Random, ...choices: (() => string)[]) => pick(choices)();

/** Drawings of places. The subject is in the middle, so that it stays visible when cropped to portrait format. */
export const PLACES = {
  harbour: (dice, time) =>
    `${scene(dice.int(1, 9999), 'city')}${gulls(time)}${foreground(
      dice,
      () => junk(time),
      () => promenade(time),
      () => fireworks(dice, time) + junk(time),
    )}`,

  lighthouse: ({ int }, time) => `${scene(int(1, 9999), 'beach')}${gulls(time)}${lighthouse(time)}`,

  peaks: (dice, time) =>
    `${scene(dice.int(1, 9999), 'mountains')}${gulls(time, 110)}${convoy(time, 800, -1, (x) =>
      moved(
        x,
        286,
        `<g fill="#fff" opacity=".5"><ellipse rx="150" ry="13"/><ellipse cx="70" cy="-10" rx="90" ry="13"/><ellipse cx="330" cy="34" rx="120" ry="10"/></g>`,
      ),
    )}${LAKE_BANK}${foreground(
      dice,
      () => onlooker('#2f8f83', time, RUCKSACK),
      () => SIGNPOST,
      () => TENT,
      () => onlooker('#3f6fb5', time, HELD_PHONE),
    )}`,

  beach: (dice, time) =>
    `${scene(dice.int(1, 9999), 'beach')}${gulls(time)}${convoy(time, 400, -1, (x) =>
      moved(
        x,
        300 + 2 * swing(time, 3),
        `<path d="M-22 0h44l-8 9h-28z" fill="#fff"/><path d="M0-3v-52l26 48zM-4-6v-40l-18 38z" fill="#fffdf4"/>`,
      ),
    )}${moved(0, 9 * swing(time, 2), '<path d="M0 402Q220 354 430 394T800 374" fill="none" stroke="#fff" stroke-width="9" opacity=".75"/>')}${foreground(
      dice,
      () => parasol(time, dice.pick(COLORS)),
      () => surfboard(time),
      () => onlooker('#f2a541', time),
      () => '',
    )}`,

  forest: (dice, time) =>
    `${scene(dice.int(1, 9999), 'forest')}${gulls(time)}${foreground(
      dice,
      () => SIGNPOST,
      () => onlooker('#c8452f', time, RUCKSACK),
      () => '<path d="M350 450q30-70 60-100t30-60q-16 40 10 80t80 80z" fill="#e8d3a4"/>',
    )}${repeat(16, () => {
      const x = dice.int(0, 800);
      const start = dice.int(0, HEIGHT);
      const size = dice.int(5, 9);
      const leaf = `<path d="M0 0q${size}-${size} ${size * 2} 0-${size} ${size}-${size * 2} 0z" fill="${dice.int(0, 1) ? '#f2b84b' : '#e88a3c'}"/>`;
      const sway = swing(time + start / HEIGHT, 2);
      return moved(x + 22 * sway, fallen(start, time), turned(60 * sway, 0, 0, leaf));
    })}`,

  ferry: ({ int, pick }, time) =>
    scene(int(1, 9999), 'city') + gulls(time) + ferry(int(360, 440), pick(['#2f7d5b', '#c8452f']), time),

  running: ({ int, pick }, time) =>
    `${scene(int(1, 9999), 'city')}${convoy(time, 266, -4, (x) => `<path d="M${x} 384V250h44" fill="none" stroke="#39424e" stroke-width="7"/><path d="M${x + 32} 250h26v9h-26z" fill="#fff3b0"/>`)}<path d="M0 384h800V${FLOOR}H0z" fill="#b5533f"/><path d="M0 384h800v5H0z" fill="#fff" opacity=".5"/><path d="M0 480h800M0 548h800" stroke="#fff" stroke-width="4" opacity=".5"/><path d="M0 420h800" stroke="#fff" stroke-width="3" stroke-dasharray="90 43" stroke-dashoffset="${(133 * lap(time, 8)).toFixed(1)}"/>${repeat(5, (index) => runner(90 + index * 155 + int(-20, 20), pick(COLORS), time))}`,

  train({ int, pick }, time) {
    const color = pick(COLORS);
    const front = 2;
    const carriage = (at: number) =>
      `<g transform="translate(${at * 226 - 30} ${(262 + 1.2 * swing(time, 12)).toFixed(1)})"><path d="M0 0h${at === front ? '170q60 6 74 66' : '220v66'}H0z" fill="#f4f1ea"/><path d="M0 46h${at === front ? 238 : 220}v12H0z" fill="${color}"/>${repeat(5, (place) => `<rect x="${14 + place * 38}" y="13" width="28" height="22" rx="4" fill="#35506b"/>`)}</g>`;
    // The camera follows the train, so the bridge moves instead.
    const bridge = `<path d="M0 330h960v120${repeat(6, () => 'h-20v-40a60 52 0 0 0-120 0v40h-20')}z" fill="#6d5c55"/>`;
    return `${scene(int(1, 9999), 'mountains')}${moved(-160 * lap(time, 5), 0, bridge)}${repeat(front + 1, carriage)}`;
  },

  camp({ int, pick }, time) {
    const flame = (70 + 14 * swing(time, 9)).toFixed(1);
    const core = (36 + 9 * swing(time, 13)).toFixed(1);
    return `${scene(int(1, 9999), 'forest')}<path d="M400 250l150 170H250z" fill="${pick(['#f2a541', '#e2574c'])}"/><path d="M400 250l150 170H400z" opacity=".15"/><path d="M400 300l48 120h-96z" fill="#ffeebb"/>${steam(time, 486, 350)}<g transform="translate(-124 0)"><path d="M610 420q-34-30 0-${flame} 34 40 0 ${flame}z" fill="#ff8a3c"/><path d="M610 420q-16-16 0-${core} 16 20 0 ${core}z" fill="#ffe08a"/><path d="M580 426l60-10m-60 0 60 10" stroke="#5a3a28" stroke-width="8"/></g>`;
  },

  ice: ({ int }, time) =>
    `${scene(int(1, 9999), 'mountains')}<path d="M0 362q90-14 190-4t230-6 190 8 190-6v26H0z" fill="#f4f9fc"/><path d="M0 374q90-8 190 0t230-3 190 4 190-4v9H0z" fill="#9fc3d8"/>${moved(
      16 * swing(time),
      0,
      repeat(14, (index) => {
        const x = (index * 61) % 800;
        const y = 394 + ((index * 23) % 50);
        return `<path d="M${x} ${y}l${26 + (index % 4) * 8}-9 40 5-16 12z" fill="#f4f9fc"/><path d="M${x} ${y}l50 8-6 5z" fill="#8db4cc"/>`;
      }),
    )}${turned(
      1.6 * swing(time, 2),
      400,
      410,
      `<g transform="translate(-64 -4) scale(1.16)"><path d="M362 270h92v56h-92z" fill="#fff"/><path d="M362 270h30v56h-30z" fill="#cfdbe6"/><path d="M400 222h8v48h-8zM384 240h40v4h-40z" fill="#5d7388"/><path d="M370 282h76v12h-76z" fill="#2b4560"/><path d="M436 248h14v22h-14z" fill="#f2a541"/><path d="M252 322h304l-42 54H286z" fill="#d6402f"/><path d="M270 346h266l-22 30H286z" fill="#96281d"/><path d="M252 322h304l-4 6H256z" fill="#ff8f78"/>${steam(time, 443, 240, '#e9eef2')}</g>`,
    )}${repeat(40, () => `<circle cx="${int(0, 800)}" cy="${fallen(int(0, HEIGHT), time).toFixed(1)}" r="${int(1, 4)}" fill="#fff" opacity=".85"/>`)}`,

  street({ int, pick }, time) {
    const [[sky, glow], isEvening] = pick([
      [['#8fc4e4', '#fdf3df'], false],
      [['#3a3f78', '#f0a487'], true],
      [['#f2a988', '#ffe9c9'], false],
    ] as const);
    const signs = ['茶餐廳', '海味', '藥材', '文具', '雲吞麵', '書店', '花店', '冰室'];
    const house = (at: number) => {
      const top = int(-90, 30);
      const color = pick(COLORS);
      const pane = () => (isEvening && int(0, 2) ? '#ffd98a' : pick(['#42617c', '#557791', '#38556e']));
      const windows = repeat(12, (n) => {
        const x = 20 + (n % 3) * 44;
        const y = top + 22 + Math.floor(n / 3) * 62;
        return `<path d="M${x - 3} ${y - 3}h38v52h-38z" fill="#fff" opacity=".8"/><path d="M${x} ${y}h32v44h-32z" fill="${pane()}"/><path d="M${x} ${y}h32L${x} ${y + 30}z" fill="#fff" opacity=".16"/><path d="M${x - 6} ${y + 46}h44v5h-44z" opacity=".28"/>`;
      });
      const awning = repeat(8, (n) => `<path d="M${n * 20} 262h20v36a10 10 0 0 1-20 0z" fill="${n % 2 ? '#fff8ec' : color}"/>`); // prettier-ignore
      const goods = repeat(12, (n) => `<circle cx="${24 + (n % 6) * 22}" cy="${n < 6 ? 362 : 378}" r="12" fill="${pick(['#e2574c', '#f2a541', '#8bb84a', '#f6d365'])}"/>`); // prettier-ignore
      const sign = signs[(int(0, signs.length - 1) + at) % signs.length]!;
      const board = `<path d="M126 ${236 - sign.length * 34}h34v${sign.length * 34 + 10}h-34z" fill="${pick(['#b3262b', '#1d6b5f', '#23386b'])}"/><g fill="#ffe9b0" font-size="27" font-weight="900" text-anchor="middle" ${FONT}>${repeat(sign.length, (n) => `<text x="143" y="${266 - (sign.length - n) * 34}">${sign[n]}</text>`)}</g>`;
      return `<g transform="translate(${at * 160})"><rect y="${top}" width="160" height="470" fill="${pick(['#f0d2a6', '#e2a78d', '#a9cbc0', '#d5dae3', '#8fb4d9'])}"/><path d="M0 ${top}h160v10H0z" fill="#fff" opacity=".5"/>${windows}<path d="M0 ${top}h26v470H0z" opacity=".1"/><rect y="284" width="160" height="120" fill="#3a2b26"/><path d="M14 300h132v40H14z" fill="#ffcf87" opacity=".75"/>${goods}<path d="M10 380h140v24H10z" fill="#a8774a"/><path d="M0 298h160v12H0z" opacity=".3"/>${awning}${board}</g>`;
    };
    const near = pick(COLORS);
    const far = pick(COLORS);
    return `<defs><linearGradient id="air" x2="0" y2="1"><stop stop-color="${sky}"/><stop offset="1" stop-color="${glow}"/></linearGradient><linearGradient id="dusk" x2="1" y2="1"><stop stop-color="${glow}" stop-opacity=".42"/><stop offset=".55" stop-color="${glow}" stop-opacity="0"/><stop offset="1" stop-color="#1c2145" stop-opacity="${isEvening ? 0.5 : 0.22}"/></linearGradient><linearGradient id="road" x2="0" y2="1"><stop stop-color="#5f6470"/><stop offset="1" stop-color="#9aa0a8"/></linearGradient></defs><rect y="-100" width="800" height="550" fill="url(#air)"/>${repeat(5, house)}<path d="M0 402h800V${FLOOR}H0z" fill="url(#road)"/><path d="M0 500h800" stroke="#fff" stroke-width="7" stroke-dasharray="70 50" opacity=".7"/><path d="M0 402h800v6H0z" fill="#d9dde2"/>${convoy(time, 420, -1, (x) => walker(x, 340, far, time, -1))}${convoy(time, 400, 1, (x) => walker(x + 190, 364, near, time))}<rect y="-100" width="800" height="720" fill="url(#dusk)"/>`;
  },

  market({ int, pick }, time) {
    let level = int(300, 350);
    const candles = Array.from({ length: 24 }, () => {
      const from = level;
      level = Math.min(390, Math.max(70, level - int(-34, 52)));
      return { from, to: level, high: int(6, 26), low: int(6, 26) };
    });
    // The still picture, at time 0, shows the whole price chart; a film then draws its second half anew.
    const shown = candles.slice(0, 12 + Math.floor(13 * lap(time - 0.001)));
    const chart = shown.map(({ from, to, high, low }, index) => {
      const x = 40 + index * 31;
      const color = to < from ? '#38c793' : '#f85959';
      return `<path d="M${x} ${Math.min(from, to) - high}V${Math.max(from, to) + low}" stroke="${color}" stroke-width="2"/><path d="M${x} ${from}V${to + 2}" stroke="${color}" stroke-width="17"/><path d="M${x - 8} 430v-${Math.abs(to - from) + 8}h16v${Math.abs(to - from) + 8}z" fill="${color}" opacity=".35"/>`;
    });
    const trend = shown.map((_, index) => {
      const last = shown.slice(Math.max(0, index - 3), index + 1);
      return `${40 + index * 31} ${(last.reduce((sum, { to }) => sum + to, 0) / last.length).toFixed(0)}`;
    });
    return `<defs><radialGradient id="glow" cy=".2" r=".9"><stop stop-color="${pick(['#27406e', '#1f4a4f', '#3a3468'])}"/><stop offset="1" stop-color="#0c1220"/></radialGradient><linearGradient id="trend" x2="0" y2="1"><stop stop-color="#ffd27a" stop-opacity=".4"/><stop offset="1" stop-color="#ffd27a" stop-opacity="0"/></linearGradient></defs><rect width="800" height="450" fill="url(#glow)"/>${repeat(6, (index) => `<path d="M0 ${index * 75 + 40}h800" stroke="#fff" opacity=".08"/>`)}<path d="M40 450L${trend.join('L')}V450z" fill="url(#trend)"/>${chart.join('')}<path d="M${trend.join('L')}" fill="none" stroke="#ffd27a" stroke-width="4" stroke-linejoin="round"/>`;
  },

  cinema: ({ int }, time) =>
    `<rect width="800" height="450" fill="#140f1a"/><g transform="translate(160 26) scale(.6)"><svg width="800" height="450" viewBox="${(40 + 40 * swing(time)).toFixed(1)} 22 720 405">${scene(int(1, 9999))}${gulls(time, 90)}</svg></g><path d="M400 450L160 296V26h480v270z" fill="#fff" opacity="${(0.05 + 0.03 * swing(time, 7)).toFixed(3)}"/>${repeat(2, (row) => repeat(11, (index) => `<circle cx="${index * 84 - row * 40 + 36}" cy="${(340 + row * 52 + 2 * swing(time + index / 11, 2)).toFixed(1)}" r="${int(0, 2) ? 19 : 0}" fill="#32283c"/><rect x="${index * 84 - row * 40}" y="${348 + row * 52}" width="72" height="70" rx="18" fill="${row ? '#8f2433' : '#661a26'}"/>`))}`,

  cat({ int, pick }, time) {
    const [fur, shade, belly] = pick([
      ['#f0a04b', '#c9722a', '#fff1dc'],
      ['#8f98a5', '#5f6875', '#eef1f4'],
      ['#f3e3cb', '#cfae86', '#fffdf8'],
    ]);
    const isBlinking = lap(time, 2) > 0.5 && lap(time, 2) < 0.56;
    const eyeHeight = isBlinking ? 1.5 : 15;
    const tail = `<path d="M466 376q96 ${(8 * swing(time, 3)).toFixed(1)} ${(74 + 26 * swing(time, 3)).toFixed(1)}-96" fill="none" stroke="${shade}" stroke-width="27" stroke-linecap="round"/><path d="M466 372q92 ${(8 * swing(time, 3)).toFixed(1)} ${(70 + 26 * swing(time, 3)).toFixed(1)}-92" fill="none" stroke="${fur}" stroke-width="18" stroke-linecap="round"/>`;
    const eye = (x: number) =>
      `<ellipse cx="${x}" cy="166" rx="15" ry="${eyeHeight}" fill="#7fae4e"/><ellipse cx="${x}" cy="166" rx="8" ry="${eyeHeight * 0.86}" fill="#1d1a1a"/><circle cx="${x - 4}" cy="160" r="${isBlinking ? 0 : 3.6}" fill="#fff"/>`;
    const head = `<path d="M318 156l2-100 66 50h28l66-50 2 100z" fill="${fur}"/><path d="M332 84l32 24-27 18zM468 84l-32 24 27 18z" fill="#ee9a9a"/><ellipse cx="400" cy="174" rx="92" ry="74" fill="${fur}"/><path d="M326 214q74 62 148 0-22 34-74 34t-74-34z" fill="${shade}" opacity=".5"/><ellipse cx="400" cy="206" rx="46" ry="32" fill="${belly}"/><path d="M400 104v28M376 106l6 22M424 106l-6 22M312 168l24 4M314 190l22-2M488 168l-24 4M486 190l-22-2" stroke="${shade}" stroke-width="9" stroke-linecap="round"/>${eye(362)}${eye(438)}<path d="M390 190h20l-10 11z" fill="#e0737c"/><path d="M382 209q10 9 18-8 8 17 18 8M352 204l-70-10m70 20-66 12M448 204l70-10m-70 20 66 12" fill="none" stroke="#3a2f2b" stroke-width="2.6" stroke-linecap="round"/>`;
    return `<defs><linearGradient id="wall" x2="1" y2="1"><stop stop-color="#f7e6d2"/><stop offset="1" stop-color="#c99e83"/></linearGradient><linearGradient id="fur" x2="1"><stop stop-color="#fff" stop-opacity=".28"/><stop offset=".5" stop-color="#fff" stop-opacity="0"/><stop offset="1" stop-color="${shade}" stop-opacity=".8"/></linearGradient></defs><rect y="-100" width="800" height="600" fill="url(#wall)"/><path d="M178 18h444v362H178z" fill="#fffaf1"/><svg x="192" y="32" width="416" height="348" viewBox="170 60 400 335">${scene(int(1, 9999), 'city')}</svg><path d="M394 32h12v348h-12zM192 186h416v9H192z" fill="#fffaf1"/><path d="M110 18q44 180-20 362h90q30-180 2-362zM690 18q-44 180 20 362h-90q-30-180-2-362z" fill="#fff" opacity=".5"/><path d="M0 380h800V${FLOOR}H0z" fill="#b07f52"/><path d="M0 450h800v6H0z" opacity=".2"/><path d="M0 380h800v9H0z" fill="#e3b98a"/><ellipse cx="420" cy="398" rx="130" ry="13" fill="#3a2010" opacity=".3"/>${tail}<path d="M306 394q-12-156 94-176 106 20 94 176z" fill="${fur}"/><path d="M306 394q-12-156 94-176 106 20 94 176z" fill="url(#fur)"/><ellipse cx="396" cy="318" rx="42" ry="58" fill="${belly}" opacity=".9"/><path d="M352 394q-4-26 20-26t22 26zM406 394q-2-26 22-26t20 26z" fill="${belly}"/>${turned(5 * swing(time), 400, 236, head)}`;
  },

  climbing: ({ int, pick }, time) =>
    `<defs><linearGradient id="wall" x2="1" y2="1"><stop stop-color="#f6efe2"/><stop offset="1" stop-color="#a99c8c"/></linearGradient></defs><rect y="-100" width="800" height="740" fill="url(#wall)"/><path d="M0-100h216l175 720H0z" fill="${pick(['#7f9db3', '#b3957d'])}"/><path d="M216-100l175 720h-60L126-100z" opacity=".14"/><path d="M800-100H642L482 620h318z" fill="#5f7385"/><path d="M642-100L482 620h50L712-100z" fill="#fff" opacity=".16"/>${repeat(
      46,
      () => {
        const x = int(0, 800);
        const y = fallen(int(0, 700), time, 700) - 80;
        const rx = int(9, 20);
        return `<ellipse cx="${x + 4}" cy="${(y + 6).toFixed(1)}" rx="${rx}" ry="${(rx * 0.7).toFixed(1)}" opacity=".22"/><ellipse cx="${x}" cy="${y.toFixed(1)}" rx="${rx}" ry="${(rx * 0.7).toFixed(1)}" fill="${pick(COLORS)}"/><ellipse cx="${x - 3}" cy="${(y - rx * 0.2).toFixed(1)}" rx="${(rx * 0.5).toFixed(1)}" ry="${(rx * 0.26).toFixed(1)}" fill="#fff" opacity=".35"/>`;
      },
    )}${moved(7 * swing(time, 4), 0, `<g fill="none" stroke-linecap="round" stroke-linejoin="round"><path d="M400-100v360" stroke="#f2c14e" stroke-width="4"/><path d="M385 185l-44-20-6-${(56 + 22 * swing(time, 4)).toFixed(1)}M415 185l34-${(46 - 16 * swing(time, 4)).toFixed(1)} 8-60" stroke="#dba583" stroke-width="15"/><path d="M392 268l-52 ${(22 - 14 * swing(time, 4)).toFixed(1)} 8 60M408 268l24 ${(56 + 14 * swing(time, 4)).toFixed(1)} 14 62" stroke="#22304a" stroke-width="23"/><path d="M400 196v50" stroke="${pick(COLORS)}" stroke-width="52"/><path d="M416 190v56" stroke="#000" stroke-width="20" opacity=".14"/><path d="M374 262h52" stroke="#f4f1ea" stroke-width="8"/></g><path d="M376 150q-4-30 24-30t25 28q0 24-25 24t-24-22z" fill="#2b2320"/><path d="M414 164q22 10 18 40" fill="none" stroke="#2b2320" stroke-width="11" stroke-linecap="round"/>`)}`,
} satisfies Record<string, Draw>;
