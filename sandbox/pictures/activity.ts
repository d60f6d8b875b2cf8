import { FONT } from './lettering';
import { type PaintName, type Spot, type Thing, thingAt } from './product';

/** The texts and pictures of a promotion banner or a menu icon. */
export interface Poster {
  title: string;
  note: string;
  colors: [from: string, to: string, ink: string];
  things: [Thing, PaintName][];
}

const panel = ({ colors: [from, to] }: Poster, frame: string) =>
  `<defs><linearGradient id="panel" x2="1" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient></defs><rect ${frame} fill="url(#panel)"/>`;

const words = ({ title, note, colors: [, , ink] }: Poster, { x, y, size }: Spot) =>
  `<g fill="${ink}" ${FONT}><text x="${x}" y="${y}" font-size="${size}" font-weight="900">${title}</text><text x="${x}" y="${y + size * 0.45 + 22}" font-size="22" opacity=".85">${note}</text></g>`;

/** A wide promotion banner, 750 by 190. */
export const activityStrip = (poster: Poster) =>
  `${panel(poster, 'x="20" y="10" width="710" height="170" rx="24"')}<circle cx="560" cy="95" r="74" fill="#fff" opacity=".16"/>${words(poster, { x: 56, y: 88, size: 44 })}${poster.things.map((thing, index) => thingAt(...thing, { x: 390 + index * 96, y: index % 2 ? 4 : 14, size: index % 2 ? 0.48 : 0.42 })).join('')}`;

/** A tall promotion banner for the left column, 375 by 466. */
export const activityTall = (poster: Poster) =>
  `${panel(poster, 'x="20" y="6" width="349" height="446" rx="18"')}<circle cx="194" cy="290" r="132" fill="#fff" opacity=".45"/>${words(poster, { x: 46, y: 68, size: 36 })}${thingAt(...poster.things[0]!, { x: 18, y: 112, size: 0.88 })}`;

/** A small promotion banner for the right column, 375 by 233. */
export const activityTile = (poster: Poster) =>
  `${panel(poster, 'x="6" y="6" width="349" height="213" rx="18"')}<circle cx="272" cy="134" r="70" fill="#fff" opacity=".45"/>${words(poster, { x: 28, y: 60, size: 32 })}${thingAt(...poster.things[0]!, { x: 178, y: 42, size: 0.47 })}`;

/** An icon for the menu, 200 by 200. */
export const menuIcon = (poster: Poster) =>
  panel(poster, 'x="0" y="0" width="200" height="200" rx="72"') +
  thingAt(...poster.things[0]!, { x: -4, y: -2, size: 0.52 });
