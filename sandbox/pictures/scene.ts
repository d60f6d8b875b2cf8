import { random, type Random } from '../random';
import { FLOOR, HEIGHT, repeat, WIDTH } from './motion';

/** The water's upper edge in front of a city or mountains, and at the beach. */
const SHORE = 372;
const HORIZON = 290;

interface Mood {
  /** From the zenith to the horizon. */
  sky: [string, string, string];
  light: string;
  /** The layers of land, from back to front. */
  land: [string, string, string, string];
  isNight?: boolean;
}

const MOODS: Mood[] = [
  { sky: ['#2b3a72', '#b0698c', '#ffc38a'], light: '#ffe9bd', land: ['#a87a94', '#74597f', '#473f66', '#241f3f'] },
  { sky: ['#2f7fc4', '#84c1ea', '#eaf6fa'], light: '#ffffff', land: ['#a9c8d6', '#7fae9f', '#4c866b', '#23523d'] },
  {
    sky: ['#0a1230', '#1c2f66', '#5a6aa8'],
    light: '#f7f1d4',
    land: ['#3b4c85', '#273768', '#19244c', '#0c132c'],
    isNight: true,
  },
  { sky: ['#e8736a', '#ffad7f', '#ffe8c4'], light: '#fffbe8', land: ['#eda585', '#bf7169', '#7f4a5a', '#43293f'] },
  { sky: ['#3f9296', '#98cdbf', '#f6f0d6'], light: '#fffdf0', land: ['#b3d0ba', '#7fae95', '#4b7d69', '#224b3f'] },
  { sky: ['#94b1cf', '#d3dfea', '#fdf7ee'], light: '#ffffff', land: ['#c6d4e0', '#9cb1c5', '#6a86a0', '#37536d'] },
];

/** A colour between two others; `share` is that of the second. */
function blend(from: string, to: string, share: number) {
  const part = (color: string, at: number) => parseInt(color.slice(at, at + 2), 16);
  const mixed = [1, 3, 5].map((at) => Math.round(part(from, at) * (1 - share) + part(to, at) * share));
  return `#${mixed.map((value) => value.toString(16).padStart(2, '0')).join('')}`;
}

/** A view's brush: its colours and the place of the sun or moon. */
interface Brush {
  dice: Random;
  mood: Mood;
  sunX: number;
  sunY: number;
  /** Adds a vertical gradient to the picture and returns the `fill` that refers to it. */
  fade: (top: number, bottom: number, ...colors: [color: string, opacity?: number][]) => string;
}

const point = (x: number, y: number) => `${x.toFixed(0)} ${y.toFixed(0)}`;

/** Soft hills across the whole width, which fade into the haze below. */
function hills({ dice, mood, fade }: Brush, base: number, size: number, layer: 0 | 1 | 2 | 3) {
  const phases = [dice.real(0, 7), dice.real(0, 7), dice.real(0, 7)];
  const points: string[] = [];
  for (let x = 0; x <= WIDTH; x += 16) {
    const wave = phases.reduce((sum, phase, at) => sum + Math.sin(phase + (x / WIDTH) * 5 * (at + 1)) / (at + 1), 0);
    points.push(point(x, base - (size * wave) / 2));
  }
  const color = mood.land[layer];
  const haze = blend(color, mood.sky[2], 0.5 - layer * 0.1);
  return `<path d="M0 ${FLOOR}L${points.join('L')}L${WIDTH} ${FLOOR}Z" fill="${fade(base - size, base + 90, [color], [haze])}"/>`;
}

/** A mountain with a light and a shaded side, and snow when it is high. */
function mountain({ dice, mood, sunX, fade }: Brush, x: number, top: number, foot: number, layer: 0 | 1) {
  const height = foot - top;
  const reach = height * dice.real(1.05, 1.4);
  /** How far the slope is from the top's middle, at a part of its height. */
  const slope = (way: number) => reach * way ** 1.12;
  const edge = (side: number) =>
    Array.from({ length: 6 }, (_, index) => {
      const way = (index + 1) / 6;
      const bump = way === 1 ? 0 : dice.real(-0.05, 0.05) * height;
      return point(x + side * slope(way) + bump, top + height * way);
    });
  const left = edge(-1);
  const right = edge(1);
  /** The jagged line from the top down, where the light side ends and the shadow begins. */
  const crest = [0.16, 0.34, 0.52, 0.76, 1].map((way, index) =>
    point(x + (index % 2 ? -0.06 : 0.1) * height * (0.6 + way), top + height * way),
  );
  const color = mood.land[layer];
  const haze = blend(color, mood.sky[2], 0.6);
  const shaded = sunX < x ? right : left;
  const body = `<path d="M${point(x, top)}L${left.join('L')}L${[...right].reverse().join('L')}Z" fill="${fade(top, foot, [blend(color, mood.light, 0.3)], [haze])}"/>`;
  const shadow = `<path d="M${point(x, top)}L${crest.join('L')}L${[...shaded].reverse().join('L')}Z" fill="${fade(top, foot, [blend(color, mood.land[3], 0.35)], [haze, 0.2])}"/>`;
  const cap = (side: number) => point(x + side * slope(0.3), top + height * 0.3);
  const snow =
    height < 150
      ? ''
      : `<path d="M${point(x, top)}L${cap(-1)}l${point(height * 0.12, -height * 0.05)} ${point(height * 0.07, height * 0.09)} ${point(height * 0.1, -height * 0.1)} ${point(height * 0.09, height * 0.1)}L${cap(1)}Z" fill="${blend(mood.light, mood.sky[1], 0.12)}" opacity=".82"/>`;
  return body + snow + shadow;
}

const pine = (x: number, y: number, size: number) =>
  [0, 0.26, 0.52]
    .map((part) => {
      const reach = size * (0.17 + part / 3);
      return `M${point(x, y - size * (1.5 - part))}l${point(reach, size * 0.56)}q${point(-reach, size * 0.1)} ${point(-2 * reach, 0)}z`;
    })
    .join('');

/** Water that mirrors the sky and, with `mirrored`, the shore; the sun leaves a path on it. */
function water({ dice, mood, sunX, fade }: Brush, top: number, mirrored = '') {
  const depth = HEIGHT - top;
  const deep = blend(mood.sky[0], mood.land[3], 0.4);
  const ripple = (x: number, y: number, opacity: number) => {
    const width = 10 + ((y - top) / depth) * 60;
    return `<rect x="${(x - width / 2).toFixed(0)}" y="${y.toFixed(0)}" width="${width.toFixed(0)}" height="${(1.2 + ((y - top) / depth) * 2).toFixed(1)}" rx="1.2" opacity="${opacity.toFixed(2)}"/>`;
  };
  // The first 34 ripples reach the picture's lower edge; the others show in upright films.
  const path = repeat(50, (index) => {
    const y = top + 3 + (depth - 4) * (index / 34) ** 1.3;
    return ripple(sunX + dice.real(-1, 1) * (10 + (y - top) * 0.5), y, dice.real(0.35, 0.85));
  });
  const glints = repeat(26, () => ripple(dice.int(0, WIDTH), dice.real(top + 6, HEIGHT), dice.real(0.08, 0.3)));
  return `<rect y="${top}" width="${WIDTH}" height="${FLOOR - top}" fill="${fade(top, HEIGHT, [blend(mood.sky[2], mood.sky[1], 0.5)], [deep])}"/>${mirrored && `<g transform="matrix(1 0 0 -.7 0 ${top * 1.7})" opacity=".32">${mirrored}</g>`}<rect y="${top}" width="${WIDTH}" height="${FLOOR - top}" fill="${fade(top, HEIGHT, [deep, 0], [deep, 0.75])}"/><g fill="${mood.light}">${glints}${path}</g>`;
}

function mountains(brush: Brush) {
  const { dice, mood } = brush;
  const far = [0, 1, 2, 3].map((at) => mountain(brush, at * 240 + dice.int(-30, 50), dice.int(150, 200), 350, 0));
  const peakX = dice.int(240, 560);
  const neighbour = mountain(brush, peakX + (peakX < 400 ? 300 : -300), dice.int(165, 205), SHORE, 1);
  const peak = mountain(brush, peakX, dice.int(92, 120), SHORE, 1);
  const trees = repeat(70, (index) => pine(index * 12 + dice.int(-8, 8), SHORE + dice.int(-3, 5), dice.int(9, 20)));
  const land = [...far, hills(brush, 300, 40, 0), neighbour, peak, hills(brush, 352, 26, 2)].join('');
  return `${land}${water(brush, SHORE, peak)}<path d="${trees}" fill="${mood.land[3]}"/>`;
}

/** A tower with a lit side and rows of windows. */
function tower({ dice, mood, sunX, fade }: Brush, x: number, width: number, top: number, row: number) {
  const color = blend(mood.land[row + 1]!, mood.sky[2], 0.34 - row * 0.16);
  const roof = dice.pick([
    '',
    '',
    `M${x + width * 0.2} ${top}v-12h${width * 0.6}v12z`,
    `M${x + width / 2 - 1.5} ${top}v-30h3v30z`,
    `M${x} ${top}l${width} -16v16z`,
  ]);
  const shape = `M${x} ${SHORE}V${top}h${width}V${SHORE}z${roof}`;
  const panes: string[] = [];
  for (let y = top + 7; y < SHORE - 10; y += 8) {
    for (let at = x + 4; at < x + width - 4; at += 6)
      if (dice.chance(mood.isNight ? 0.42 : 0.5)) panes.push(`M${at} ${y}h3.4v4h-3.4z`);
  }
  const side = sunX < x ? x + width * 0.62 : x;
  return `<path d="${shape}" fill="${fade(top - 20, SHORE, [color], [blend(color, mood.sky[2], 0.35)])}"/><path d="M${side} ${top}h${width * 0.38}V${SHORE}h${-width * 0.38}z" fill="${mood.land[3]}" opacity=".2"/><path d="${panes.join('')}" fill="${mood.isNight ? '#ffd98a' : mood.light}" opacity="${(mood.isNight ? 0.5 : 0.16) + row * 0.14}"/>`;
}

function city(brush: Brush) {
  const { dice } = brush;
  const landmark = dice.int(280, 500);
  const rows = [0, 1, 2].map((row) => {
    let towers = '';
    for (let x = -10; x < WIDTH;) {
      const width = dice.int(24, 50);
      // The skyline rises towards the landmark, which stands behind the middle row.
      const rise = 90 * Math.exp(-(((x - landmark) / 190) ** 2));
      towers += tower(brush, x, width, SHORE - dice.int(60, 130) - rise * (1.1 - row * 0.4) + row * 34, row);
      x += width + dice.int(-2, 7);
    }
    return row === 1 ? tower(brush, landmark, 44, 118, 1) + towers : towers;
  });
  return `${hills(brush, 250, 70, 0)}${rows.join('')}${water(brush, SHORE, rows[2])}`;
}

function palm({ dice, mood }: Brush, x: number) {
  const height = dice.int(170, 250);
  const lean = x < WIDTH / 2 ? dice.int(10, 60) : -dice.int(10, 60);
  const top = 424 - height;
  const left = x + lean;
  const frond = (reach: number, lift: number, drop: number) =>
    `M${left} ${top}q${reach * 0.4} ${-lift} ${reach} ${drop}q${-reach * 0.5} ${-drop - lift * 0.5 + 8} ${-reach} ${-drop}`;
  const fronds = [frond(-104, 62, 34), frond(104, 62, 34), frond(-74, 96, -22), frond(74, 96, -22), frond(-62, 24, 74), frond(62, 24, 74), frond(18, 60, -70)]; // prettier-ignore
  return `<path d="M${x - 7} 440Q${x + lean * 0.3} ${top + 90} ${left - 2} ${top}h5Q${x + lean * 0.3 + 12} ${top + 90} ${x + 7} 440z" fill="${mood.land[3]}"/><path d="${fronds.join('')}" fill="${mood.land[3]}"/><path d="${frond(-92, 40, 58)}${frond(92, 40, 58)}" fill="${blend(mood.land[3], mood.land[2], 0.6)}"/>`;
}

function beach(brush: Brush) {
  const { dice, mood, fade } = brush;
  const sand = blend('#f5dcab', mood.sky[1], mood.isNight ? 0.55 : 0.14);
  const spots = dice.pick([[70], [730], [60, 140], [690, 752]]);
  const grains = repeat(60, () => `M${dice.int(0, WIDTH)} ${dice.int(412, 448)}h3v1.5h-3z`);
  return `${hills(brush, 282, 30, 0)}${hills(brush, 292, 16, 1)}${water(brush, HORIZON)}
<path d="M0 392Q220 344 430 384T800 364V${FLOOR}H0Z" fill="${blend(mood.sky[2], mood.sky[1], 0.3)}" opacity=".55"/><path d="M0 402Q220 354 430 394T800 374V${FLOOR}H0Z" fill="${fade(370, 450, [blend(sand, mood.land[2], 0.25)], [sand])}"/><path d="M0 402Q220 354 430 394T800 374" fill="none" stroke="#fff" stroke-width="6" opacity=".85"/><path d="${grains}" fill="${mood.land[3]}" opacity=".16"/>${spots.map((x) => palm(brush, x)).join('')}`;
}

function forest(brush: Brush) {
  const { dice, mood, sunX, sunY, fade } = brush;
  const rows = ([1, 2, 3] as const).map((row) => {
    const ground = 268 + row * 54;
    const count = 34 - row * 7;
    const trees = repeat(count, (index) => {
      const x = index * (820 / (count - 1)) + dice.int(-14, 14);
      return pine(x, ground + dice.int(-6, 10), dice.real(0.65, 1.15) * (44 + row * 34));
    });
    const color = mood.land[row];
    return `<path d="${trees}" fill="${fade(ground - 130, ground + 10, [color], [blend(color, mood.sky[2], 0.42 - row * 0.1)])}"/>${hills(brush, ground, 12, row)}`;
  });
  const rays = repeat(5, (index) => `M${sunX} ${sunY}L${sunX - 330 + index * 150} 450h70z`);
  const back = [mountain(brush, dice.int(120, 330), 120, 330, 0), mountain(brush, dice.int(470, 690), 145, 330, 0)];
  return `${back.join('')}${rows[0]}${rows[1]}<path d="${rays}" fill="${fade(sunY, 430, [mood.light, 0.28], [mood.light, 0])}"/>${rows[2]}`;
}

const VIEWS = { mountains, city, beach, forest };
const BY_CHANCE = ['mountains', 'city', 'beach', 'forest', 'mountains', 'city'] as const;

/** A landscape, 800 by 450. The same seed always gives the same picture. */
export function scene(seed: number, wanted?: keyof typeof VIEWS) {
  const dice = random(seed * 31 + 7);
  const mood = dice.pick(MOODS);
  // Picked in any case, as leaving one out would change all later picks.
  const byChance = dice.pick(BY_CHANCE);
  const view = VIEWS[wanted ?? byChance];
  const sunX = dice.int(140, 660);
  const sunY = dice.int(70, 150);
  const sunSize = dice.int(18, 30);
  const fades: string[] = [];
  const fade: Brush['fade'] = (top, bottom, ...colors) => {
    const stops = colors.map(
      ([color, opacity = 1], index) =>
        `<stop offset="${index / (colors.length - 1)}" stop-color="${color}" stop-opacity="${opacity}"/>`,
    );
    fades.push(
      `<linearGradient id="fade${fades.length}" gradientUnits="userSpaceOnUse" x1="0" x2="0" y1="${top.toFixed(0)}" y2="${bottom.toFixed(0)}">${stops.join('')}</linearGradient>`,
    );
    return `url(#fade${fades.length - 1})`;
  };
  const stars = repeat(mood.isNight ? 90 : 0, () => `M${dice.int(0, WIDTH)} ${dice.int(0, 230)}h1.6v1.6h-1.6z`);
  const clouds = repeat(dice.int(2, 4), () => {
    const x = dice.int(0, WIDTH);
    const y = dice.int(40, 190);
    const size = dice.int(50, 110);
    const cloud = `M${x - size * 1.5} ${y}q${size * 0.3} ${-size * 0.16} ${size * 0.75} ${-size * 0.12}q${size * 0.3} ${-size * 0.3} ${size * 0.8} ${-size * 0.12}q${size * 0.5} ${-size * 0.14} ${size * 0.8} ${size * 0.12}q${size * 0.4} 0 ${size * 0.6} ${size * 0.12}z`;
    return `<path d="${cloud}" fill="${fade(y - size * 0.4, y, [mood.light, 0.75], [mood.light, 0.08])}"/>`;
  });
  const land = view({ dice, mood, sunX, sunY, fade });
  const sky = fade(0, 380, ...mood.sky.map((color): [string] => [color]));
  // Every `fade` comes before this text, which begins with all their gradients.
  return `<defs>${fades.join('')}<radialGradient id="halo"><stop stop-color="${mood.light}" stop-opacity=".85"/><stop offset=".25" stop-color="${mood.light}" stop-opacity=".36"/><stop offset="1" stop-color="${mood.light}" stop-opacity="0"/></radialGradient></defs>
<rect y="-100" width="${WIDTH}" height="${HEIGHT + 100}" fill="${sky}"/><path d="${stars}" fill="#fff" opacity=".8"/>
<circle cx="${sunX}" cy="${sunY}" r="${sunSize * 8}" fill="url(#halo)"/><circle cx="${sunX}" cy="${sunY}" r="${sunSize}" fill="${mood.light}"/>${clouds}${land}`;
}
