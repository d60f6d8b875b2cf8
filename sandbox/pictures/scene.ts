import { random, type Random } from '../random';

const WIDTH = 800;
const HEIGHT = 450;

interface Mood {
  sky: [string, string, string];
  light: string;
  /** The layers of land, from back to front. */
  land: string[];
}

const MOODS: Mood[] = [
  { sky: ['#1b2a52', '#7a5c8f', '#f7b27a'], light: '#ffe3b3', land: ['#8a6a92', '#5f5179', '#3a3a5c', '#20243f'] },
  { sky: ['#3f8fd2', '#8cc6ec', '#e6f4fb'], light: '#ffffff', land: ['#9dbfd0', '#6fa394', '#4b8468', '#2c5f47'] },
  { sky: ['#0b1433', '#1d2f63', '#4a5f9c'], light: '#f5f1d8', land: ['#33467d', '#243363', '#182349', '#0d142e'] },
  { sky: ['#ff8f6b', '#ffb88a', '#ffe6c7'], light: '#fffbe8', land: ['#e59a7c', '#b96c66', '#7d4b58', '#482f44'] },
  { sky: ['#5aa7a7', '#a5d3c6', '#f2f1dc'], light: '#fffdf0', land: ['#a9cbb7', '#79a98f', '#4d7d68', '#2b5546'] },
  { sky: ['#b9cde0', '#dfe7ef', '#fbfaf7'], light: '#ffffff', land: ['#c4d2df', '#9db1c5', '#6f8aa3', '#43607a'] },
];

const point = (x: number, y: number) => `${x.toFixed(0)} ${y.toFixed(0)}`;

/** A mountain ridge across the whole width, made of overlapping sine waves. */
function ridge(draw: Random, base: number, size: number, color: string, isSharp: boolean) {
  const phases = [draw.real(0, 7), draw.real(0, 7), draw.real(0, 7)];
  const points: string[] = [];
  for (let x = 0; x <= WIDTH; x += isSharp ? 40 : 16) {
    const wave = phases.reduce((sum, phase, at) => sum + Math.sin(phase + (x / WIDTH) * 5 * (at + 1)) / (at + 1), 0);
    points.push(point(x, base - size * (wave / 2 + (isSharp ? draw.real(-0.35, 0.35) : 0))));
  }
  return `<path d="M0 ${HEIGHT}L${points.join('L')}L${WIDTH} ${HEIGHT}Z" fill="${color}"/>`;
}

function water(draw: Random, top: number, { sky, light }: Mood) {
  const glints = Array.from({ length: 26 }, () => {
    const y = draw.real(top + 6, HEIGHT);
    const width = 12 + ((y - top) / (HEIGHT - top)) * 70;
    return `<rect x="${draw.int(0, WIDTH)}" y="${y.toFixed(0)}" width="${width.toFixed(0)}" height="2.4" rx="1.2" opacity="${draw.real(0.15, 0.6).toFixed(2)}"/>`;
  });
  return `<rect y="${top}" width="${WIDTH}" height="${HEIGHT - top}" fill="${sky[1]}"/>
<rect y="${top}" width="${WIDTH}" height="${HEIGHT - top}" fill="${sky[0]}" opacity=".45"/><g fill="${light}">${glints.join('')}</g>`;
}

function mountains(draw: Random, mood: Mood) {
  const isLake = draw.chance(0.6);
  const layers = mood.land.slice(0, isLake ? 3 : 4);
  const ridges = layers.map((color, at) => ridge(draw, 215 + at * 48, 105 - at * 20, color, at < 2));
  return ridges.join('') + (isLake ? water(draw, 372, mood) : '');
}

function city(draw: Random, mood: Mood) {
  const isNight = mood.sky[0] < '#3';
  const rows = [0, 1, 2].map((row) => {
    let towers = '';
    for (let x = -10; x < WIDTH;) {
      const width = draw.int(26, 58);
      const height = draw.int(70, 190) - row * 24 + (draw.chance(0.12) ? 70 : 0);
      const top = 350 - height + row * 14;
      towers += `<path d="M${x} 372V${top}h${width}V372z"/>`;
      if (draw.chance(0.2)) towers += `<path d="M${x + width / 2 - 1} ${top}v-26h2v26z"/>`;
      if (row) {
        const lit = Array.from({ length: 7 }, () => `M${x + draw.int(2, 5) * 5} ${top + draw.int(1, 9) * 11}h4v6h-4z`);
        towers += `<path d="${lit.join('')}" fill="${isNight ? '#ffd98a' : '#ffffff'}" opacity="${isNight ? 0.9 : 0.35}"/>`;
      }
      x += width + draw.int(-4, 6);
    }
    return `<g fill="${mood.land[row + 1]}">${towers}</g>`;
  });
  return rows.join('') + water(draw, 372, mood);
}

function beach(draw: Random, mood: Mood) {
  const palms = Array.from({ length: draw.int(1, 3) }, () => {
    const [x, height, lean] = [draw.int(60, 740), draw.int(130, 210), draw.int(-40, 40)];
    const [top, left] = [410 - height, x + lean];
    const leaves = [-64, -46, -22, 22, 46, 64].map(
      (reach) =>
        `<path d="M${left} ${top}q${reach / 2} -34 ${reach} ${Math.abs(reach) / 2 - 6}q${-reach / 3} -14 ${-reach} ${6 - Math.abs(reach) / 2}"/>`,
    );
    return `<path d="M${x} 420Q${x} ${top + 60} ${left} ${top}" fill="none" stroke="${mood.land[3]}" stroke-width="8" stroke-linecap="round"/>${leaves.join('')}`;
  });
  return `${ridge(draw, 285, 26, mood.land[0] ?? '', false)}${water(draw, 290, mood)}
<path d="M0 400Q220 352 430 392T800 372V450H0Z" fill="#f3ddb0"/><path d="M0 404Q220 356 430 396T800 376" fill="none" stroke="#fff" stroke-width="7" opacity=".8"/><g fill="${mood.land[3]}">${palms.join('')}</g>`;
}

function forest(draw: Random, mood: Mood) {
  const rows = [1, 2, 3].map((row) => {
    const trees = Array.from({ length: 30 - row * 6 }, () => {
      const [x, size] = [draw.int(-10, 810), draw.real(0.6, 1.1) * (50 + row * 30)];
      const y = 270 + row * 52 + draw.int(-8, 8);
      return [0, 0.28, 0.56]
        .map(
          (part) =>
            `M${point(x, y - size * (1.5 - part))}l${point(size * (0.2 + part / 3), size * 0.6)}h${(-size * (0.4 + (part * 2) / 3)).toFixed(0)}z`,
        )
        .join('');
    });
    return `${ridge(draw, 262 + row * 52, 14, mood.land[row] ?? '', false)}<path d="${trees.join('')}" fill="${mood.land[row]}"/>`;
  });
  return ridge(draw, 210, 80, mood.land[0] ?? '', true) + rows.join('');
}

const VIEWS = { mountains, city, beach, forest };
const BY_CHANCE = ['mountains', 'city', 'beach', 'forest', 'mountains', 'city'] as const;

/** A landscape of any size. The same seed always gives the same picture. */
export function scene(seed: number, wanted?: keyof typeof VIEWS) {
  const draw = random(seed * 31 + 7);
  const mood = draw.pick(MOODS);
  const byChance = draw.pick(BY_CHANCE);
  const view = VIEWS[wanted ?? byChance];
  const id = `sky${seed}`;
  const [sunX, sunY, sunSize] = [draw.int(120, 680), draw.int(70, 190), draw.int(20, 40)];
  const stars = Array.from(
    { length: mood.sky[0] < '#3' ? 60 : 0 },
    () => `M${draw.int(0, WIDTH)} ${draw.int(0, 240)}h1.6v1.6h-1.6z`,
  );
  const clouds = Array.from({ length: draw.int(2, 5) }, () => {
    const [x, y, size] = [draw.int(0, WIDTH), draw.int(40, 180), draw.int(30, 80)];
    return `<ellipse cx="${x}" cy="${y}" rx="${size * 1.8}" ry="${size / 5}"/><ellipse cx="${x + size / 2}" cy="${y - size / 7}" rx="${size}" ry="${size / 4.5}"/>`;
  });
  return `<defs><linearGradient id="${id}" x2="0" y2="1"><stop stop-color="${mood.sky[0]}"/><stop offset=".5" stop-color="${mood.sky[1]}"/><stop offset=".85" stop-color="${mood.sky[2]}"/></linearGradient>
<radialGradient id="${id}s"><stop offset=".3" stop-color="${mood.light}"/><stop offset="1" stop-color="${mood.light}" stop-opacity="0"/></radialGradient></defs>
<rect width="${WIDTH}" height="${HEIGHT}" fill="url(#${id})"/><path d="${stars.join('')}" fill="#fff" opacity=".8"/>
<circle cx="${sunX}" cy="${sunY}" r="${sunSize * 3}" fill="url(#${id}s)" opacity=".55"/><circle cx="${sunX}" cy="${sunY}" r="${sunSize}" fill="${mood.light}"/>
<g fill="#fff" opacity=".28">${clouds.join('')}</g>${view(draw, mood)}`;
}
