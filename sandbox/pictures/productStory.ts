import { FONT } from './lettering';
import { backdrop, type PaintName, product, type Spot, type Thing, thingAlone, thingAt } from './product';

/** The texts and colours for the pictures on a product's page. */
export interface ProductStory {
  id: number;
  thing: Thing;
  brand: string;
  model: string;
  merits: string[];
  /** The colours in which the product is available. */
  paints: PaintName[];
  facts: [name: string, text: string][];
}

const line = (text: string, { x, y, size }: Spot, look = '') =>
  `<text x="${x}" y="${y}" font-size="${size}" ${look}>${text}</text>`;

const BOLD = 'font-weight="900"';
const MIDDLE = 'text-anchor="middle"';
const INK = '#33302e';

/** The pictures in the carousel of a product's page, 400 by 400. */
const shots: ((story: ProductStory) => string)[] = [
  ({ thing, id }) => product(thing, id),

  ({ thing, id, paints, merits }) =>
    `${backdrop(id, 400)}${thingAt(thing, paints[0]!, { x: 84, y: 74, size: 0.82 })}<g ${FONT} fill="${INK}">${merits
      .slice(0, 3)
      .map((merit, index) => {
        const width = merit.length * 15 + 26;
        return `<rect x="24" y="${28 + index * 38}" width="${width}" height="28" rx="14" fill="#fff" opacity=".9"/>${line(merit, { x: 37, y: 47 + index * 38, size: 14 })}`;
      })
      .join('')}</g>`,

  ({ thing, id, paints }) => {
    const others = paints
      .slice(1, 3)
      .map((paint, index) => thingAt(thing, paint, { x: -14 + index * 216, y: 70, size: 0.5 }));
    return `${backdrop(id, 400)}${others.join('')}${thingAt(thing, paints[0]!, { x: 86, y: 96, size: 0.62 })}`;
  },

  // A close-up of the product.
  ({ thing, id }) => `<g transform="translate(-330 -330) scale(2)">${product(thing, id)}</g>`,
];

export const SHOT_COUNT = shots.length;

/** A picture in the carousel of a product's page, scaled to 800 by 800. */
export const productShot = (story: ProductStory, number: number) =>
  `<g transform="scale(2)">${shots[number - 1]?.(story)}</g>`;

/** The first of a product's detail pictures, 750 by 980. */
export const productHero = ({ thing, id, brand, model, merits, paints }: ProductStory) =>
  `${backdrop(id, 750, 980)}<g ${MIDDLE} ${FONT} fill="${INK}">${line(brand, { x: 375, y: 112, size: 28 }, 'letter-spacing="14"')}${line(model, { x: 375, y: 190, size: 56 }, BOLD)}${line(merits.slice(0, 2).join('　·　'), { x: 375, y: 248, size: 27 }, 'opacity=".75"')}</g>${thingAt(thing, paints[0]!, { x: 95, y: 330, size: 1.4 })}`;

/** Signs for what a product promises, 48 by 48; the first whose words occur in the promise is drawn. */
const SIGNS: [words: RegExp, sign: string][] = [
  [/爐/, 'M6 10h36v28H6zM12 16h18v16H12zM36 17v2M36 24v2M15 24q3-4 6 0t6 0'],
  [/續航|快充|斷電|插拔|三腳/, 'M5 15h34v18H5zM42 21v6M24 10l-7 15h8l-4 13 12-17h-8z'],
  [/附|連|禮盒|送/, 'M7 20h34v22H7zM4 12h40v8H4zM24 12v30M24 12q-14 0-11-7 6-5 11 7 5-12 11-7 3 7-11 7'],
  [/裝|罐|新鮮|急凍/, 'M24 5l18 9v20l-18 9-18-9V14zM6 14l18 9 18-9M24 23v20'],
  [/音|播放|通話|串聯|裝置/, 'M6 19v10h8l11 9V10l-11 9zM31 17q6 7 0 14M37 12q10 12 0 24'],
  [/水|保濕|吸收|清爽|酒精|敏感|抗敏|無香|乳木|透氣|乾/, 'M24 5q16 18 16 26a16 14 0 0 1-32 0q0-8 16-26zM16 31q2 7 9 7'],
  [/吋|ml|調|寬|色溫|雙面|大|加長|回彈|減壓|釦|扣/, 'M5 31L31 5l12 12-26 26zM13 23l5 5M19 17l3 3M25 11l5 5'],
  [/防|抗|耐|鎖|保養|不|密碼|鏡面|證/, 'M24 4l17 6v14q0 14-17 20Q7 38 7 24V10zM15 23l7 7 12-13'],
];
const OTHER_SIGN = 'M24 5a19 19 0 1 0 .1 0M15 24l7 7 12-14';

/** The second of a product's detail pictures, 750 by 1130, with three of its merits. */
export function productDetails({ thing, id, merits, paints }: ProductStory) {
  const row = (merit: string, at: number) => {
    const top = 110 + at * 330;
    const isLeft = at % 2 === 0;
    const [pictureX, textX] = isLeft ? [40, 400] : [410, 60];
    const sign = SIGNS.find(([words]) => words.test(merit))?.[1] ?? OTHER_SIGN;
    return `<svg x="${pictureX}" y="${top}" width="300" height="276" viewBox="30 40 340 313">${backdrop(id + at, 400)}${thingAlone(thing, paints[at % paints.length]!)}</svg><g transform="translate(${textX} ${top + 52})"><rect width="84" height="84" rx="26" fill="#fdecea"/><path d="${sign}" transform="translate(18 18)" fill="none" stroke="#f85959" stroke-width="3.4" stroke-linejoin="round" stroke-linecap="round"/></g>${line(merit, { x: textX, y: top + 194, size: 36 }, BOLD)}`;
  };
  return `<rect width="750" height="1130" fill="#fff"/><g ${FONT} fill="${INK}">${line('細節看得見', { x: 375, y: 70, size: 38 }, `${BOLD} ${MIDDLE}`)}${merits.slice(0, 3).map(row).join('')}</g>`;
}

/** The last of a product's detail pictures, 750 by 620, with a table of its properties. */
export function productFacts({ facts }: ProductStory) {
  const rows = facts.map(([name, text], index) => {
    const y = 130 + index * 76;
    return `<path d="M50 ${y}h650" stroke="#e6e0d8" stroke-width="2"/>${line(name, { x: 60, y: y + 48, size: 26 }, 'opacity=".6"')}${line(text, { x: 230, y: y + 48, size: 26 })}`;
  });
  return `<rect width="750" height="620" fill="#faf8f5"/><g ${FONT} fill="${INK}">${line('商品參數', { x: 375, y: 78, size: 38 }, `${BOLD} ${MIDDLE}`)}${rows.join('')}</g>`;
}
