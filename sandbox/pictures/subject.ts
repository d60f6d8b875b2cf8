import { random } from '../random';
import { meal, SERVED_DISHES } from './dishes';
import { type Draw, FLOOR, lap, moved, repeat, steam, swing, turned } from './motion';
import { PLACES } from './places';
import { person } from './portrait';
import { backdrop, paintOf, type Thing, thingAlone } from './product';
import { scene } from './scene';

/** A product filmed by a slightly moving camera; `more` is drawn over it. */
const onDisplay =
  (thing: Thing, more: (time: number) => string = () => ''): Draw =>
  ({ int }, time) => {
    const number = int(1, 9999);
    const zoom = 1.125 * (1 + 0.05 * (1 - Math.cos(2 * Math.PI * time)));
    // The product's foot, at 200, 320 in its drawing, stays at 400, 360.
    return `${backdrop(number, 800, 450)}<g transform="translate(${(400 - 200 * zoom).toFixed(1)} ${(360 - 320 * zoom).toFixed(1)}) scale(${zoom.toFixed(4)})">${turned(3 * swing(time), 200, 320, thingAlone(thing, paintOf(number)))}${more(time)}</g>`;
  };

const SUBJECTS = {
  ...PLACES,
  ...SERVED_DISHES,
  camera: onDisplay('camera'),
  craft: onDisplay('backpack'),
  headphones: onDisplay('headphones'),
  phone: onDisplay('phone'),
  plant: onDisplay('plant'),
  tea: onDisplay('teapot', (time) => steam(time, 200, 110)),

  food: meal,
  sport({ pick, int }, time) {
    const [home, away] = pick([
      ['#f85959', '#3d74b8'],
      ['#f2c14e', '#2f9484'],
      ['#ffffff', '#6a4c93'],
    ]);
    const player = (x: number, y: number, color: string) => {
      const step = 12 * swing(time + x / 300, 8);
      return `<g transform="translate(${(x + 34 * swing(time + x / 500)).toFixed(1)} ${y}) scale(${(y / 215).toFixed(2)})"><path d="M-4 56l70 10 14 12-90-12z" opacity=".22"/><path d="M-9 8l${(-8 + step).toFixed(1)} 44M9 8l${(14 - step).toFixed(1)} 38" stroke="#e0ab86" stroke-width="7" stroke-linecap="round"/><path d="M-13 2h28l6 18h-14l-6-8-6 8h-14z" fill="#fff"/><path d="M-12-24h24l4 30h-32z" fill="${color}"/><path d="M4-24h8l4 30H4z" opacity=".18"/><path d="M-11-20l-14 18M11-20l16 10" stroke="#e0ab86" stroke-width="6" stroke-linecap="round"/><circle cy="-34" r="9" fill="#e9b995"/><path d="M-9-35q0-11 10-10t8 8q-8-4-18 2z" fill="#2b2320"/></g>`;
    };
    const crowd = repeat(420, (index) => `<circle cx="${(index * 37) % 800}" cy="${22 + ((index * 53) % 122)}" r="${int(3, 5)}" fill="${pick(['#c99f80', home, away, '#b9c6da', '#6f86a8'])}" opacity="${(0.3 + ((index * 53) % 122) / 220).toFixed(2)}"/>`); // prettier-ignore
    const lamp = (x: number) =>
      `<circle cx="${x}" cy="20" r="190" fill="url(#flood)"/>${repeat(8, (index) => `<circle cx="${x - 33 + (index % 4) * 22}" cy="${14 + Math.floor(index / 4) * 16}" r="7" fill="#fff"/>`)}`;
    return `<defs><linearGradient id="pitch" x2="0" y2="1"><stop stop-color="#1d6e3c"/><stop offset="1" stop-color="#3fae62"/></linearGradient><radialGradient id="flood"><stop stop-color="#fff" stop-opacity=".75"/><stop offset="1" stop-color="#dff0ff" stop-opacity="0"/></radialGradient></defs><rect width="800" height="160" fill="#141f38"/>${crowd}<rect y="150" width="800" height="300" fill="url(#pitch)"/>${repeat(6, (index) => `<path d="M${index * 150 + 20} 150h66l${(index - 2.5) * 50 + 60} 300h-130z" fill="#fff" opacity=".07"/>`)}
<path d="M0 140h800v14H0z" fill="#f4f6f9"/><path d="M0 150h800v12H0z" opacity=".2"/><g fill="none" stroke="#fff" stroke-width="4" opacity=".8"><path d="M0 214h800"/><ellipse cx="400" cy="330" rx="190" ry="70"/></g><path d="M316 214v-66h168v66" fill="none" stroke="#fff" stroke-width="7"/><path d="M320 152h160M320 168h160M320 184h160M320 200h160M340 150v62M364 150v62M388 150v62M412 150v62M436 150v62M460 150v62" stroke="#fff" opacity=".35"/>
${lamp(110)}${lamp(690)}${repeat(5, (index) => player(100 + index * 152 + int(-24, 24), 236 + ((index * 67) % 130), index % 2 ? home : away))}${moved(150 * swing(time), -40 * Math.abs(swing(time, 2)), `<circle cx="${int(350, 450)}" cy="${int(360, 392)}" r="13" fill="#fff" stroke="#222" stroke-width="2.5"/>`)}`;
  },

  tech({ pick, int }, time) {
    const [wall, desk, glow] = pick([
      ['#1f2a44', '#141c2f', '#5ad1ff'],
      ['#e8edf3', '#cfd8e3', '#3d74b8'],
      ['#2a2140', '#1b152c', '#c58bff'],
    ]);
    const bars = repeat(
      9,
      (index) =>
        `<rect x="${262 + index * 31}" y="${(300 - int(30, 150) + 22 * swing(time + index / 9, 2)).toFixed(1)}" width="18" height="200" fill="${glow}" opacity=".8"/>`,
    );
    return `<rect width="800" height="450" fill="${wall}"/><rect y="350" width="800" height="100" fill="${desk}"/><ellipse cx="400" cy="200" rx="330" ry="190" fill="${glow}" opacity=".1"/>
<path d="M372 330h56l14 34h-84z" fill="#8d99a8"/><rect x="222" y="92" width="356" height="244" rx="14" fill="#2b323d"/><rect x="234" y="104" width="332" height="208" rx="5" fill="#0e1626"/>
<clipPath id="screen"><rect x="234" y="104" width="332" height="208"/></clipPath><g clip-path="url(#screen)">${bars}</g><path d="M250 ${int(150, 230)}q80 ${(int(-70, 30) + 30 * swing(time)).toFixed(1)} 150 -20t150 -30" fill="none" stroke="#fff" stroke-width="4"/>
<rect x="640" y="230" width="76" height="132" rx="12" fill="#2b323d"/><rect x="646" y="238" width="64" height="116" rx="7" fill="${glow}" opacity=".85"/><rect x="70" y="318" width="96" height="44" rx="22" fill="#dfe5ec"/><circle cx="92" cy="340" r="10" fill="${glow}"/>`;
  },

  stage({ pick, int }, time) {
    const [back, beam, curtain] = pick([
      ['#2a1035', '#ff8fc7', '#7c1d3f'],
      ['#0f1e3d', '#7fd0ff', '#1d3c7c'],
      ['#33160c', '#ffc46b', '#7c3a1d'],
    ]);
    const beams = repeat(
      5,
      (index) =>
        `<path d="M${120 + index * 140}-80l${(int(-120, 0) + 60 * swing(time + index / 5)).toFixed(1)} 440h${int(90, 150)}z" fill="${beam}" opacity=".22"/>`,
    );
    const singer = (x: number, size: number) =>
      `<g transform="translate(${x} ${(330 - 9 * Math.abs(swing(time + x / 900, 6))).toFixed(1)}) rotate(${(4 * swing(time + x / 900, 3)).toFixed(1)}) scale(${size})" fill="#140b18"><circle cy="-112" r="17"/><path d="M-22-92h44l10 92h-64z"/><path d="M18-84l26-22 6 8-26 26z"/></g>`;
    return `<rect y="-100" width="800" height="600" fill="${back}"/>${beams}<path d="M0-100h110V0q-10 190-50 340H0zM800 0H690q10 190 50 340h60z" fill="${curtain}"/><path d="M0 330h800V${FLOOR}H0z" fill="#120a14"/><ellipse cx="400" cy="344" rx="300" ry="22" fill="${beam}" opacity=".4"/>
${singer(400, 1.25)}${singer(270, 0.95)}${singer(540, 0.95)}${repeat(26, (index) => `<circle cx="${index * 32}" cy="${(int(410, 436) - 7 * Math.abs(swing(time + index / 7, 6))).toFixed(1)}" r="22" fill="#08050a"/>`)}`;
  },

  books({ pick, int }, time) {
    const colors = ['#b8483c', '#3d5f7d', '#d9a441', '#4f7d63', '#7b5a86', '#e8dcc6', '#2f3b4a', '#c77f56'];
    const [wood, dark] = pick([
      ['#8a5f3c', '#5f3f26'],
      ['#e9e4da', '#c9c1b2'],
      ['#3d3a45', '#28262e'],
    ]);
    const shelf = (y: number) => {
      let books = '';
      for (let x = 24; x < 770;) {
        const width = int(18, 42);
        const height = int(92, 128);
        const color = pick(colors);
        books += `<rect x="${x}" y="${y - height}" width="${width}" height="${height}" rx="2" fill="${color}"/><path d="M${x + 4} ${y - height + 16}h${width - 8}M${x + 4} ${y - 18}h${width - 8}" stroke="#fff" stroke-width="3" opacity=".5"/>`;
        x += width + (int(0, 9) ? 1 : 44);
      }
      return `${books}<rect y="${y}" width="800" height="14" fill="${wood}"/>`;
    };
    const reach = 30 * swing(time);
    const reader = `<path d="M340 450q0-120 60-120t60 120z" fill="#3f6fb5"/><path d="M444 360L${(500 + reach).toFixed(1)} 270" stroke="#3f6fb5" stroke-width="26" stroke-linecap="round"/><circle cx="${(506 + reach).toFixed(1)}" cy="258" r="13" fill="#eec1a0"/>${turned(7 * swing(time), 400, 330, '<circle cx="400" cy="290" r="40" fill="#2b2320"/>')}`;
    return `<rect width="800" height="450" fill="${dark}"/>${shelf(136)}${shelf(286)}${shelf(436)}${reader}`;
  },

  road({ pick, int }, time) {
    const [car, dark] = pick([
      ['#e5483d', '#a42a24'],
      ['#2f6f8f', '#1b475e'],
      ['#f2c14e', '#c48a1f'],
    ]);
    const wheel = (x: number) =>
      `<circle cx="${x}" cy="104" r="26" fill="#15181d"/><circle cx="${x}" cy="104" r="16" fill="#cfd6dd"/>${turned(360 * lap(time, 6), x, 104, `<path d="M${x - 15} 104h30M${x} 89v30M${x - 10} 94l20 20M${x + 10} 94l-20 20" stroke="#77838f" stroke-width="4"/>`)}`;
    return `<defs><linearGradient id="tarmac" x2="0" y2="1"><stop stop-color="#6b7280"/><stop offset="1" stop-color="#2c323c"/></linearGradient><linearGradient id="paint" x2="0" y2="1"><stop stop-color="#fff" stop-opacity=".55"/><stop offset=".4" stop-color="#fff" stop-opacity="0"/><stop offset="1" stop-color="${dark}"/></linearGradient></defs>${scene(int(1, 9999), pick(['mountains', 'beach', 'forest']))}<path d="M0 312q400-26 800 0V${FLOOR}H0z" fill="url(#tarmac)"/><path d="M0 312q400-26 800 0v7q-400-26-800 0z" fill="#e9edf1"/>
<path d="M0 398h800" stroke="#fff" stroke-width="8" opacity=".9" stroke-dasharray="90 80" stroke-dashoffset="${(170 * lap(time, 8)).toFixed(1)}"/>
<g transform="translate(${int(210, 250)} ${(212 + 1.5 * swing(time, 14)).toFixed(1)}) scale(1.2)"><ellipse cx="130" cy="126" rx="156" ry="11" opacity=".4"/><path d="M-6 96q0-36 50-42 42-46 104-46 56 0 84 44 42 6 46 42v14q0 6-8 6H2q-8 0-8-8z" fill="${car}"/><path d="M-6 96q0-36 50-42 42-46 104-46 56 0 84 44 42 6 46 42v14q0 6-8 6H2q-8 0-8-8z" fill="url(#paint)"/><path d="M62 54q30-34 72-35v35zM144 19q44 2 68 35h-68z" fill="#1f3446"/><path d="M84 54l26-32 12-3-26 35zM168 54l14-27 10 6-10 21z" fill="#fff" opacity=".28"/><path d="M139 58v46M150 68h14" stroke="${dark}" stroke-width="3"/><path d="M-4 88h18v10H-6zM262 78h14l3 12h-17z" fill="#fff3c4"/>${wheel(58)}${wheel(212)}</g>`;
  },

  health({ pick, int }, time) {
    const rise = swing(time, 0.5) ** 2;
    const arm = (side: number) =>
      `M${34 * side} 194l${54 * side} ${(70 - 110 * rise).toFixed(1)} ${(-52 + 34 * rise) * side} ${(38 - 108 * rise).toFixed(1)}`;
    const [wall, mat, top] = pick([
      ['#dff0ea', '#6cb8a5', '#f2836b'],
      ['#fbeee2', '#e0a370', '#4c7fa8'],
      ['#e6e9f7', '#8d97d6', '#f0b24a'],
    ]);
    return `<rect y="-100" width="800" height="500" fill="${wall}"/><path d="M70 36h200v236H70z" fill="#fff"/><svg x="80" y="46" width="180" height="216" viewBox="${int(180, 420)} 60 300 360">${scene(int(1, 9999), 'forest')}</svg><path d="M166 46h8v216h-8zM80 150h180v8H80z" fill="#fff"/><path d="M80 330l140 0 120 120H150z" fill="#fff" opacity=".4"/><path d="M0 330h800V${FLOOR}H0z" fill="${wall}"/><path d="M0 330h800V${FLOOR}H0z" fill="#fff" opacity=".6"/>
<path d="M160 392h480l40 26H120z" fill="${mat}"/><g transform="translate(410 0)"><circle cy="150" r="28" fill="#eec1a0"/><path d="M-30 146q2-34 30-34t30 34q-30-16-60 0z" fill="#2b2320"/><path d="M-16 154q6 5 11 0M5 154q6 5 11 0M-7 165q7 6 14 0" fill="none" stroke="#7a4a3c" stroke-width="2.6" stroke-linecap="round"/><path d="M-34 186q34-16 68 0l10 110h-88z" fill="${top}"/><path d="${arm(-1)}${arm(1)}" fill="none" stroke="#eec1a0" stroke-width="17" stroke-linecap="round" stroke-linejoin="round"/><path d="M-44 300q-90 20-110 74 90 22 154-14 64 36 154 14-20-54-110-74z" fill="#3b4a63"/></g>
<g transform="translate(690 250)"><path d="M-26 60h52l-7 74h-38z" fill="#fff"/><path d="M0 62q-60-30-52-96 50 20 52 96 2-90 54-110 4 80-54 110z" fill="#4c9a6b"/></g>`;
  },

  /** A newsreader in the studio, whose portrait number no user has. */
  studio: ({ int }, time) =>
    `<rect width="800" height="450" fill="#16233f"/><svg x="40" y="30" width="720" height="300" viewBox="0 40 800 333">${scene(int(1, 9999), 'city')}</svg><rect x="40" y="30" width="720" height="300" fill="#16233f" opacity=".35"/><g transform="translate(260 78) scale(1.4)">${person(10028, time)}</g><path d="M90 346h620l60 104H30z" fill="#c9302c"/><path d="M90 346h620l8 14H82z" fill="#fff" opacity=".8"/><rect x="560" y="52" width="170" height="38" rx="6" fill="#c9302c"/><path d="M580 71h${(60 + 50 * lap(time)).toFixed(0)}" stroke="#fff" stroke-width="8" stroke-linecap="round"/>`,

  savings({ pick, int }, time) {
    const [wall, table] = pick([
      ['#fdf1d9', '#d9a441'],
      ['#e3f1ea', '#6cb8a5'],
      ['#e8ecf8', '#8d97d6'],
    ]);
    const coin = (y: number) =>
      `<path d="M-46 ${y}v12a46 13 0 0 0 92 0v-12z" fill="#d99a2b"/><ellipse cy="${y}" rx="46" ry="13" fill="#f7cf5b"/><ellipse cy="${y}" rx="30" ry="7" fill="#e9b53f"/>`;
    const stack = (at: number) => {
      const height = 2 + at * 2 + int(0, 1);
      const top = 372 - height * 13;
      const leaf = turned(
        5 * swing(time + at / 4),
        0,
        top,
        `<path d="M0 ${top}v-${30 + at * 12}" stroke="#3f8f5c" stroke-width="6"/><path d="M0 ${top - 22 - at * 12}q-40 4-44-30 40-4 44 30zq34 0 42-34-38-4-42 34z" fill="#4fae72"/>`,
      );
      return `<g transform="translate(${190 + at * 140} 0)"><ellipse cy="390" rx="58" ry="12" opacity=".15"/>${repeat(height, (place) => coin(372 - place * 13))}${leaf}</g>`;
    };
    return `<rect width="800" height="450" fill="${wall}"/><circle cx="${int(560, 700)}" cy="96" r="44" fill="#fff" opacity=".8"/><rect y="372" width="800" height="78" fill="${table}"/>${repeat(4, stack)}`;
  },

  /** A printed report with a bar chart and a line chart. */
  figures({ pick, int }, time) {
    const [paper, column, curve] = pick([
      ['#eef4fb', '#8db6e3', '#f2836b'],
      ['#f7f1ea', '#e7b98a', '#2f9484'],
      ['#f2eef8', '#b9a5dc', '#3d74b8'],
    ]);
    const heights = Array.from({ length: 7 }, () => int(90, 230));
    const line = heights.map(
      (height, index) => `${150 + index * 84} ${(330 - height * 0.8 + 8 * swing(time + index / 7)).toFixed(1)}`,
    );
    return `<rect width="800" height="450" fill="${paper}"/><rect x="70" y="44" width="660" height="362" rx="18" fill="#fff"/>${repeat(4, (index) => `<path d="M104 ${130 + index * 70}h592" stroke="#dfe5ec" stroke-width="2"/>`)}${heights.map((height, index) => `<rect x="${126 + index * 84}" y="${370 - height}" width="48" height="${height}" rx="6" fill="${column}"/>`).join('')}<path d="M${line.join('L')}" fill="none" stroke="${curve}" stroke-width="7" stroke-linecap="round" stroke-linejoin="round"/><path d="M104 370h592" stroke="#8d99a8" stroke-width="4"/><rect x="104" y="66" width="170" height="16" rx="8" fill="#8d99a8" opacity=".6"/>`;
  },
} satisfies Record<string, Draw>;

export type Subject = keyof typeof SUBJECTS;
const subjectNames = Object.keys(SUBJECTS) as Subject[];

/** The number of the picture that a subject's film animates. If the numbers change, run tools/media.mjs. */
export const filmedNumber = (name: Subject) => subjectNames.indexOf(name) + 1;

const OWN_LIGHT = new Set([...Object.keys(PLACES), 'road', 'sport', 'stage', 'tech']);

/** Light from the upper left and darker corners, for subjects without a light of their own. */
const LAMP =
  '<defs><radialGradient id="lamp" cx=".34" cy=".16" r=".95"><stop stop-color="#fff6e0" stop-opacity=".4"/><stop offset=".45" stop-color="#fff6e0" stop-opacity="0"/><stop offset="1" stop-color="#1a1030" stop-opacity=".42"/></radialGradient></defs><rect y="-100" width="800" height="740" fill="url(#lamp)"/>';

/** A picture of a subject in landscape format. Films consist of its frames for each `time`. */
export const subject = (name: Subject, seed: number, time = 0) =>
  SUBJECTS[name](random(seed * 41 + 11), time) + (OWN_LIGHT.has(name) ? '' : LAMP);
