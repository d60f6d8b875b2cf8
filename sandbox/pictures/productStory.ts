import { FONT } from './lettering';
import { backdrop, type PaintName, product, type Thing, thingAlone } from './product';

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

const place = (thing: Thing, paint: PaintName, x: number, y: number, scale: number) =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${thingAlone(thing, paint)}</g>`;

const line = (text: string, x: number, y: number, size: number, look = '') =>
  `<text x="${x}" y="${y}" font-size="${size}" ${look}>${text}</text>`;

const BOLD = 'font-weight="900"';
const MIDDLE = 'text-anchor="middle"';
const INK = '#33302e';

/** The pictures in the carousel of a product's page, 400 by 400. */
const shots: ((story: ProductStory) => string)[] = [
  ({ thing, id }) => product(thing, id),

  ({ thing, id, paints, merits }) =>
    `${backdrop(id, 400, 400)}${place(thing, paints[0]!, 84, 74, 0.82)}<g ${FONT} fill="${INK}">${merits
      .slice(0, 3)
      .map((merit, at) => {
        const width = merit.length * 15 + 26;
        return `<rect x="24" y="${28 + at * 38}" width="${width}" height="28" rx="14" fill="#fff" opacity=".9"/>${line(merit, 37, 47 + at * 38, 14)}`;
      })
      .join('')}</g>`,

  ({ thing, id, paints }) => {
    const others = paints.slice(1, 3).map((paint, at) => place(thing, paint, -14 + at * 216, 70, 0.5));
    return `${backdrop(id, 400, 400)}${others.join('')}${place(thing, paints[0]!, 86, 96, 0.62)}`;
  },

  // A close-up of the product.
  ({ thing, id }) => `<g transform="translate(-330 -330) scale(2)">${product(thing, id)}</g>`,
];

export const SHOTS = shots.length;

/** A picture in the carousel of a product's page, scaled to 800 by 800. */
export const productShot = (story: ProductStory, number: number) =>
  `<g transform="scale(2)">${shots[number - 1]?.(story)}</g>`;

/** The first of a product's detail pictures, 750 by 980. */
export const productHero = ({ thing, id, brand, model, merits, paints }: ProductStory) =>
  `${backdrop(id, 750, 980)}<g ${MIDDLE} ${FONT} fill="${INK}">${line(brand, 375, 112, 28, 'letter-spacing="14"')}${line(model, 375, 190, 56, BOLD)}${line(merits.slice(0, 2).join('　·　'), 375, 248, 27, 'opacity=".75"')}</g>${place(thing, paints[0]!, 95, 330, 1.4)}`;

/** The second of a product's detail pictures, 750 by 1130, with two of its merits. */
export function productDetails({ thing, id, merits, paints }: ProductStory) {
  const row = (merit: string, at: number) => {
    const [top, isLeft] = [110 + at * 330, at % 2 === 0];
    const [pictureX, textX] = isLeft ? [40, 400] : [410, 60];
    const view = `${90 + at * 25} ${100 + at * 30} 170 157`;
    return `<svg x="${pictureX}" y="${top}" width="300" height="276" viewBox="${view}" preserveAspectRatio="xMidYMid slice">${backdrop(id + at, 400, 400)}${thingAlone(thing, paints[at % paints.length]!)}</svg>${line(`0${at + 1}`, textX, top + 112, 58, `${BOLD} fill="#f85959" opacity=".85"`)}${line(merit, textX, top + 176, 36, BOLD)}`;
  };
  return `<rect width="750" height="1130" fill="#fff"/><g ${FONT} fill="${INK}">${line('細節看得見', 375, 70, 38, `${BOLD} ${MIDDLE}`)}${merits.slice(0, 3).map(row).join('')}</g>`;
}

/** The last of a product's detail pictures, 750 by 620, with a table of its properties. */
export function productFacts({ facts }: ProductStory) {
  const rows = facts.map(([name, text], at) => {
    const y = 130 + at * 76;
    return `<path d="M50 ${y}h650" stroke="#e6e0d8" stroke-width="2"/>${line(name, 60, y + 48, 26, 'opacity=".6"')}${line(text, 230, y + 48, 26)}`;
  });
  return `<rect width="750" height="620" fill="#faf8f5"/><g ${FONT} fill="${INK}">${line('商品參數', 375, 78, 38, `${BOLD} ${MIDDLE}`)}${rows.join('')}</g>`;
}
