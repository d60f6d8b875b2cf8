import { random } from '../random';

type Paint = { main: string; dark: string; light: string; accent: string };

const PAINTS = {
  red: { main: '#e2604f', dark: '#b8432f', light: '#f59a88', accent: '#fff1ea' },
  blue: { main: '#3d74b8', dark: '#28548c', light: '#7fabe0', accent: '#eef5ff' },
  green: { main: '#2f9484', dark: '#1d6b5f', light: '#7cc7b8', accent: '#eafaf6' },
  yellow: { main: '#efb04a', dark: '#c98624', light: '#fbd48d', accent: '#fff8e8' },
  grey: { main: '#45505c', dark: '#2a323b', light: '#7d8a99', accent: '#f2f4f6' },
  pink: { main: '#c98fa8', dark: '#a1657f', light: '#ecc3d3', accent: '#fff3f8' },
  white: { main: '#f1ece2', dark: '#cfc6b4', light: '#ffffff', accent: '#8a6f4d' },
} satisfies Record<string, Paint>;

export type PaintName = keyof typeof PAINTS;
export const paintNames = Object.keys(PAINTS) as PaintName[];

const BACKDROPS = [
  ['#fbf1e3', '#ecc9a4', '#d9ad83'],
  ['#eaf3f7', '#b4cfdd', '#93b3c5'],
  ['#fbeaea', '#e9b9bb', '#d39a9f'],
  ['#eef5ea', '#bcd4b8', '#9cbb9a'],
  ['#f1eefa', '#c6bde3', '#a89dcc'],
];

/** Drawings of the products, 400 by 400, each standing at a height of 320. */
const THINGS = {
  mug: ({ main, dark, light, accent }) =>
    `<path d="M262 178h26a46 46 0 0 1 0 92h-30" fill="none" stroke="${dark}" stroke-width="20"/><path d="M120 140h150v140a40 40 0 0 1-40 40h-70a40 40 0 0 1-40-40z" fill="${main}"/><path d="M120 140h34v180a40 40 0 0 1-34-40z" fill="${light}" opacity=".6"/><ellipse cx="195" cy="140" rx="75" ry="16" fill="${dark}"/><ellipse cx="195" cy="143" rx="62" ry="11" fill="#5a3a28"/><circle cx="195" cy="226" r="24" fill="${accent}"/><path d="M170 112q-14-18 0-34t0-34M212 112q-14-18 0-34t0-34" stroke="#fff" stroke-width="6" fill="none" opacity=".8" stroke-linecap="round"/>`,
  headphones: ({ main, dark, light }) =>
    `<path d="M104 232V200a96 96 0 0 1 192 0v32" fill="none" stroke="${dark}" stroke-width="18"/><path d="M104 200a96 96 0 0 1 192 0" fill="none" stroke="${light}" stroke-width="5" opacity=".7"/><rect x="78" y="210" width="54" height="110" rx="26" fill="${main}"/><rect x="268" y="210" width="54" height="110" rx="26" fill="${main}"/><rect x="118" y="222" width="22" height="86" rx="11" fill="#2b2b30"/><rect x="260" y="222" width="22" height="86" rx="11" fill="#2b2b30"/><rect x="90" y="226" width="10" height="60" rx="5" fill="${light}" opacity=".7"/>`,
  sneaker: ({ main, dark, light, accent }) =>
    `<path d="M62 278q-2-60 10-92l62-4q22 44 64 48 58 6 108 22 34 12 34 46z" fill="${main}"/><path d="M62 278q-2-60 10-92l30-2q-10 40 4 96z" fill="${dark}"/><path d="M58 280h284q6 40-26 40H82q-26 0-24-40z" fill="#fff"/><path d="M62 300h278" stroke="${dark}" stroke-width="4" opacity=".5"/><path d="M142 214l38 38M168 222l34 30M196 232l28 24" stroke="${accent}" stroke-width="8" stroke-linecap="round"/><path d="M230 278q30-38 98-20" fill="none" stroke="${light}" stroke-width="9"/>`,
  backpack: ({ main, dark, light, accent }) =>
    `<path d="M168 96a32 32 0 0 1 64 0v20h-64z" fill="none" stroke="${dark}" stroke-width="12"/><rect x="92" y="190" width="216" height="112" rx="30" fill="${dark}"/><path d="M110 170a90 74 0 0 1 180 0v126a24 24 0 0 1-24 24H134a24 24 0 0 1-24-24z" fill="${main}"/><path d="M124 172a76 62 0 0 1 50-58v190h-40q-10 0-10-12z" fill="${light}" opacity=".45"/><rect x="140" y="216" width="120" height="84" rx="14" fill="${dark}"/><path d="M140 238h120" stroke="${accent}" stroke-width="5"/><rect x="192" y="232" width="16" height="30" rx="5" fill="${accent}"/><path d="M134 172h132" stroke="${accent}" stroke-width="4" stroke-dasharray="9 6"/>`,
  lamp: ({ main, dark, light, accent }) =>
    `<path d="M200 176l-90 110h180z" fill="#ffe9a8" opacity=".55"/><path d="M150 84h100l42 96H108z" fill="${main}"/><path d="M150 84h26l-26 96h-42z" fill="${light}" opacity=".6"/><ellipse cx="200" cy="180" rx="92" ry="13" fill="${accent}"/><rect x="194" y="190" width="12" height="112" fill="${dark}"/><ellipse cx="200" cy="308" rx="56" ry="13" fill="${dark}"/>`,
  watch: ({ main, dark, light }) =>
    `<path d="M160 60h80l10 70H150zM150 250h100l-10 74h-80z" fill="${main}"/><path d="M160 60h20l-8 70h-22z" fill="${light}" opacity=".5"/><circle cx="200" cy="190" r="84" fill="${dark}"/><circle cx="200" cy="190" r="74" fill="#fbfbf9"/><g stroke="#444" stroke-width="5" stroke-linecap="round"><path d="M200 124v10M200 246v10M134 190h10M256 190h10M200 190V146M200 190l32 20"/></g><circle cx="200" cy="190" r="6" fill="${main}"/><rect x="282" y="180" width="12" height="20" rx="4" fill="${dark}"/>`,
  plant: ({ main, dark }) =>
    `<g fill="#3f8f5f"><path d="M198 236q-96-20-104-108 88 4 104 108zM202 236q96-30 96-126-84 18-96 126z"/><path d="M200 240q-42-84 0-170 42 86 0 170z" fill="#58ab77"/></g><path d="M200 240V90M198 232q-44-40-88-90M202 232q40-46 84-104" stroke="#2f6f49" stroke-width="3" fill="none"/><path d="M136 232h128l-14 88H150z" fill="${main}"/><path d="M128 222h144v24H128z" fill="${dark}"/>`,
  bottle: ({ main, dark, light, accent }) =>
    `<rect x="174" y="62" width="52" height="44" rx="8" fill="${dark}"/><path d="M178 104h44v16q34 14 34 54v122a24 24 0 0 1-24 24h-64a24 24 0 0 1-24-24V174q0-40 34-54z" fill="${main}"/><path d="M156 180q0-36 20-48v176h-8q-12 0-12-16z" fill="${light}" opacity=".6"/><rect x="144" y="206" width="112" height="70" fill="${accent}"/><path d="M166 232h68M178 248h44" stroke="${dark}" stroke-width="5"/>`,
  camera: ({ main, dark, light }) =>
    `<path d="M150 128l14-28h72l14 28z" fill="${dark}"/><rect x="74" y="126" width="252" height="176" rx="24" fill="${main}"/><path d="M74 170h252v90H74z" fill="#2b2d33"/><circle cx="200" cy="214" r="70" fill="${dark}"/><circle cx="200" cy="214" r="56" fill="#1c1e24"/><circle cx="200" cy="214" r="36" fill="#37507e"/><circle cx="186" cy="198" r="12" fill="#9fc0f0" opacity=".8"/><rect x="94" y="140" width="40" height="16" rx="8" fill="${light}"/><circle cx="298" cy="148" r="9" fill="#f5d26b"/>`,
  teapot: ({ main, dark, light, accent }) =>
    `<path d="M284 190q64-10 52 52-10 44-64 40" fill="none" stroke="${dark}" stroke-width="15"/><path d="M116 214q-34-10-46-62l-22 6q10 78 76 100z" fill="${main}"/><path d="M108 232a92 78 0 0 1 184 0q0 88-60 88h-64q-60 0-60-88z" fill="${main}"/><path d="M122 226q8-42 46-58-18 70 0 150-52-4-46-92z" fill="${light}" opacity=".5"/><path d="M140 168q60-34 120 0z" fill="${dark}"/><circle cx="200" cy="142" r="13" fill="${dark}"/><path d="M170 246q30-30 60 0-30 30-60 0z" fill="${accent}"/>`,
  shirt: ({ main, dark, light, accent }) =>
    `<path d="M152 92l-92 46 26 64 38-16v134h152V186l38 16 26-64-92-46q-48 40-96 0z" fill="${main}"/><path d="M152 92q48 40 96 0l-12-6q-36 26-72 0z" fill="${dark}"/><path d="M124 186v134h24V170z" fill="${light}" opacity=".45"/><circle cx="200" cy="212" r="32" fill="${accent}"/><path d="M182 218l14-18 10 12 8-8 6 14z" fill="${dark}"/>`,
  speaker: ({ main, dark, light, accent }) =>
    `<rect x="118" y="76" width="164" height="244" rx="30" fill="${main}"/><rect x="118" y="76" width="26" height="244" rx="13" fill="${light}" opacity=".45"/><circle cx="200" cy="232" r="58" fill="${dark}"/><circle cx="200" cy="232" r="40" fill="#24262b"/><circle cx="200" cy="232" r="15" fill="${light}"/><circle cx="200" cy="130" r="28" fill="${dark}"/><circle cx="200" cy="130" r="14" fill="#24262b"/><circle cx="252" cy="98" r="5" fill="${accent}"/>`,
  cushion: ({ main, dark, light, accent }) =>
    `<path d="M86 126q114-26 228 0 22 90 0 182-114 24-228 0-22-92 0-182z" fill="${main}"/><path d="M86 126q114-26 228 0l-12 14q-102-20-204 0-18 76 0 154l-12 14q-22-92 0-182z" fill="${light}" opacity=".55"/><g fill="none" stroke="${accent}" stroke-width="7"><path d="M120 190q40-34 80 0t80 0M120 230q40-34 80 0t80 0M120 270q40-34 80 0t80 0"/></g><path d="M314 126q22 90 0 182" stroke="${dark}" stroke-width="5" fill="none"/>`,
  phone: ({ main, dark, light }) =>
    `<rect x="124" y="60" width="152" height="262" rx="26" fill="${dark}"/><rect x="132" y="68" width="136" height="246" rx="19" fill="${main}"/><path d="M132 250q60-70 136-24v70a18 18 0 0 1-18 18H150a18 18 0 0 1-18-18z" fill="${light}"/><circle cx="226" cy="140" r="28" fill="#fff" opacity=".55"/><rect x="176" y="78" width="48" height="12" rx="6" fill="#16181c"/>`,
  kettle: ({ main, dark, light }) =>
    `<path d="M256 136q72-4 66 70-4 52-50 66" fill="none" stroke="${dark}" stroke-width="18" stroke-linecap="round"/><path d="M140 124l-46-6 36 62z" fill="${main}"/><path d="M138 122h122l20 178H116z" fill="${main}"/><path d="M138 122h28l-16 178h-34z" fill="${light}" opacity=".5"/><path d="M138 124q60-36 122 0z" fill="${dark}"/><rect x="184" y="90" width="30" height="18" rx="8" fill="${dark}"/><rect x="226" y="164" width="14" height="92" rx="7" fill="#dff1fb"/><rect x="106" y="298" width="184" height="24" rx="10" fill="#2b2d33"/><circle cx="198" cy="310" r="5" fill="#7fd0ff"/>`,
  pot: ({ main, dark, light }) =>
    `<rect x="56" y="206" width="288" height="20" rx="10" fill="${dark}"/><path d="M90 192h220v84a44 44 0 0 1-44 44H134a44 44 0 0 1-44-44z" fill="${main}"/><path d="M104 200h26v110q-26-8-26-38z" fill="${light}" opacity=".5"/><path d="M92 184q108-74 216 0z" fill="${main}"/><path d="M124 174q30-20 62-22" stroke="${light}" stroke-width="7" fill="none" stroke-linecap="round"/><rect x="82" y="180" width="236" height="14" rx="7" fill="${dark}"/><path d="M180 120h40l-12 30h-16z" fill="#d9b36a"/>`,
  lipstick: ({ main, dark, light }) =>
    `<path d="M142 176v-50q0-26 44-48 8 0 8 14v84z" fill="#c8283f"/><path d="M150 172v-44q2-14 14-24v68z" fill="#ec6878"/><rect x="134" y="170" width="68" height="56" rx="4" fill="#e2bd72"/><rect x="144" y="170" width="12" height="56" fill="#f8e6b5"/><rect x="126" y="222" width="84" height="98" rx="8" fill="${main}"/><rect x="226" y="180" width="80" height="140" rx="10" fill="${dark}"/><path d="M136 230h12v82h-12zM236 190h12v120h-12z" fill="${light}" opacity=".55"/><path d="M226 298h80v8h-80z" fill="#e2bd72"/>`,
  jar: ({ main, dark, light, accent }) =>
    `<rect x="104" y="196" width="192" height="124" rx="34" fill="${main}"/><rect x="118" y="208" width="20" height="96" rx="10" fill="${light}" opacity=".6"/><rect x="112" y="136" width="176" height="56" rx="12" fill="${dark}"/><rect x="112" y="184" width="176" height="14" fill="#e2bd72"/><rect x="154" y="228" width="104" height="62" rx="6" fill="${accent}"/><path d="M178 252h56M190 268h32" stroke="${dark}" stroke-width="5"/>`,
  tea: ({ main, dark, light, accent }) =>
    `<rect x="124" y="116" width="152" height="204" rx="14" fill="${main}"/><rect x="134" y="130" width="16" height="180" fill="${light}" opacity=".45"/><rect x="118" y="88" width="164" height="48" rx="12" fill="${dark}"/><path d="M124 298h152v6H124zM118 126h164v5H118z" fill="#e2bd72"/><circle cx="202" cy="214" r="48" fill="${accent}"/><path d="M178 238q-6-50 50-52 4 54-50 52z" fill="#4c9a6b"/><path d="M178 238l34-36" stroke="#2f6f49" stroke-width="3"/>`,
  snack: ({ main, dark, light, accent }) =>
    `<path d="M116 82h168q-10 110 8 222 0 16-16 16H124q-16 0-16-16 18-112 8-222z" fill="${main}"/><path d="M116 82h168v22H116z" fill="${dark}"/><path d="M130 112h16q6 100-4 196h-18q14-96 6-196z" fill="${light}" opacity=".5"/><path d="M164 138h76M178 158h48" stroke="${accent}" stroke-width="9" stroke-linecap="round"/><circle cx="202" cy="240" r="54" fill="${accent}"/><g fill="#d79a4e" stroke="#a96c2c" stroke-width="3"><circle cx="184" cy="232" r="22"/><circle cx="220" cy="228" r="20"/><circle cx="206" cy="260" r="21"/></g><path d="M178 228h1M190 238h1M222 222h1M200 258h1M214 264h1" stroke="#5a3a28" stroke-width="6" stroke-linecap="round"/>`,
  suitcase: ({ main, dark, light }) =>
    `<path d="M172 122V68h56v54" fill="none" stroke="#aab2bb" stroke-width="7"/><rect x="162" y="56" width="76" height="16" rx="8" fill="${dark}"/><g fill="#2b2d33"><circle cx="150" cy="310" r="13"/><circle cx="250" cy="310" r="13"/></g><rect x="120" y="116" width="160" height="188" rx="26" fill="${main}"/><path d="M152 140v140M184 140v140M216 140v140M248 140v140" stroke="${dark}" stroke-width="7" stroke-linecap="round" opacity=".55"/><rect x="128" y="134" width="9" height="150" rx="4" fill="${light}" opacity=".6"/><rect x="278" y="180" width="12" height="58" rx="6" fill="${dark}"/>`,
  umbrella: ({ main, dark, light }) =>
    `<path d="M200 70v226a20 20 0 0 1-40 0" fill="none" stroke="#7a5536" stroke-width="10" stroke-linecap="round"/><path d="M66 204a134 120 0 0 1 268 0q-34-26-67 0-34-26-67 0-34-26-67 0-34-26-67 0z" fill="${main}"/><path d="M200 84q-66 30-67 120 33-26 67 0z" fill="${light}"/><path d="M200 84q66 30 67 120 33-26 67 0A134 120 0 0 0 200 84z" fill="${dark}"/>`,
  cap: ({ main, dark, light, accent }) =>
    `<circle cx="176" cy="146" r="10" fill="${dark}"/><path d="M72 282q-4-132 104-134t108 124z" fill="${main}"/><path d="M176 148q-56 40-52 132M176 148q38 40 34 128" fill="none" stroke="${dark}" stroke-width="3"/><path d="M90 250q4-58 48-82-30 40-30 82z" fill="${light}" opacity=".55"/><path d="M72 282q110-28 212-16 54 14 70 50-110 8-176-24z" fill="${dark}"/><path d="M222 238l16-30 16 30z" fill="${accent}"/>`,
  keyboard: ({ main, dark, light, accent }) =>
    `<rect x="50" y="186" width="300" height="132" rx="16" fill="${dark}"/><rect x="50" y="176" width="300" height="130" rx="16" fill="${main}"/><path d="M66 200h270M66 228h270M66 256h270M66 284h50M288 284h48" stroke="${accent}" stroke-width="21" stroke-dasharray="21 6.5"/><rect x="122" y="274" width="160" height="21" rx="3" fill="${light}"/><path d="M200 176q0-50 50-54t50-44" fill="none" stroke="${dark}" stroke-width="6" stroke-linecap="round"/>`,
  purifier: ({ main, dark, light }) =>
    `<path d="M122 92a30 30 0 0 1 30-30h96a30 30 0 0 1 30 30v202a28 28 0 0 1-28 28H150a28 28 0 0 1-28-28z" fill="${main}"/><path d="M122 92a30 30 0 0 1 30-30h14v260h-16a28 28 0 0 1-28-28z" fill="${light}" opacity=".55"/><path d="M146 74h108v16H146z" fill="${dark}"/><circle cx="200" cy="138" r="27" fill="#1d222a"/><circle cx="200" cy="138" r="20" fill="none" stroke="#69e0b0" stroke-width="5"/><path d="M190 138h20M200 128v20" stroke="#fff" stroke-width="3"/><path d="M150 196h100M150 212h100M150 228h100M150 244h100M150 260h100M150 276h100M150 292h100" stroke="${dark}" stroke-width="6" stroke-linecap="round"/><path d="M160 48q-10-12 0-24M200 44q-10-14 0-28M240 48q-10-12 0-24" fill="none" stroke="#8fd8ff" stroke-width="6" stroke-linecap="round"/>`,
  necklace: ({ main, dark, light }) =>
    `<path d="M148 92q52-34 104 0l-10 60q56 20 70 170H88q14-150 70-170z" fill="#3a3238"/><path d="M148 92q52-34 104 0l-10 60q-42-18-84 0z" fill="#544a52"/><path d="M156 150q-6 92 44 116 50-24 44-116" fill="none" stroke="#e9c46a" stroke-width="5"/><path d="M156 150q-6 92 44 116 50-24 44-116" fill="none" stroke="#fff6d8" stroke-width="2" stroke-dasharray="3 9"/><path d="M200 262l24 20-24 32-24-32z" fill="${main}"/><path d="M200 262l24 20h-48z" fill="${light}"/><path d="M200 282l24 0-24 32z" fill="${dark}"/>`,
  beef: () =>
    `<path d="M44 214h312l-26 106H70z" fill="#23262b"/><path d="M44 214h312l-4 16H48z" fill="#50565e"/><path d="M60 208q20-92 96-84 30-34 82-18 66-10 90 46 20 30 12 56z" fill="#c4373c"/><path d="M60 208q20-92 96-84 30-34 82-18 66-10 90 46 20 30 12 56" fill="none" stroke="#ffe3d6" stroke-width="13" stroke-linejoin="round"/><path d="M98 194q20-40 56-38M134 200q24-62 66-58M176 202q22-50 40-76M214 200q22-46 64-52M254 200q14-30 52-34M160 170l26 14M232 158l24 20M118 176l18 12M280 178l20 10" fill="none" stroke="#ffd9cc" stroke-width="6" stroke-linecap="round"/><path d="M300 212q10-42 44-44-2 36-26 46z" fill="#4f9a4e"/><rect x="150" y="244" width="100" height="46" rx="6" fill="#e9c46a"/><path d="M168 260h64M178 274h44" stroke="#5a3a10" stroke-width="5"/>`,
} satisfies Record<string, (paint: Paint) => string>;

export type Thing = keyof typeof THINGS;

/** A product without background, in the given colour. */
export const thingAlone = (thing: Thing, paint: PaintName) =>
  `<ellipse cx="206" cy="322" rx="130" ry="15" fill="#000" opacity=".13"/>${THINGS[thing](PAINTS[paint])}`;

/** A place in a larger picture. */
export type Spot = { x: number; y: number; size: number };

export const thingAt = (thing: Thing, paint: PaintName, { x, y, size }: Spot) =>
  `<g transform="translate(${x} ${y}) scale(${size})">${thingAlone(thing, paint)}</g>`;

/** The icon of a category: a product without background, 200 by 200. */
export const categoryIcon = (thing: Thing, paint: PaintName) => thingAt(thing, paint, { x: -30, y: -26, size: 0.65 });

/** The default colour for a product number. */
export const paintOf = (seed: number) => random(seed * 17 + 3).pick(paintNames);

/** A background of wall and floor. */
export const backdrop = (seed: number, width: number, height = 400) => {
  const [light, wall, floor] = random(seed * 13 + 5).pick(BACKDROPS);
  const edge = height * 0.725;
  // A picture may contain several backdrops.
  const id = `backdrop${seed}`;
  return `<defs><radialGradient id="${id}" cx=".3" cy=".1" r="1"><stop stop-color="${light}"/><stop offset="1" stop-color="${wall}"/></radialGradient><linearGradient id="${id}f" x2="0" y2="1"><stop stop-color="${floor}"/><stop offset="1" stop-color="${wall}"/></linearGradient></defs><rect y="-200" width="${width}" height="${height + 200}" fill="url(#${id})"/><circle cx="${width / 2}" cy="${height * 0.46}" r="${height * 0.36}" fill="#fff" opacity=".32"/><path d="M0 ${edge}h${width}v${height}H0z" fill="url(#${id}f)"/>`;
};

/** A square picture of a product with a background. */
export const product = (thing: Thing, seed: number, paint = paintOf(seed)) =>
  backdrop(seed, 400) + thingAlone(thing, paint);

/** A product between two smaller ones in other colours, 835 by 400. */
export function productRow(thing: Thing, seed: number) {
  const beside = (x: number, step: number) => {
    const paint = paintNames[(paintNames.indexOf(paintOf(seed)) + step) % paintNames.length]!;
    return thingAt(thing, paint, { x, y: 106, size: 0.64 });
  };
  return `${backdrop(seed, 835)}${beside(20, 2)}${beside(560, 4)}<g transform="translate(218 14)">${thingAlone(thing, paintOf(seed))}</g>`;
}
