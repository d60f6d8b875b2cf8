import { FONT } from './lettering';
import { type PaintName, type Thing, thingAlone } from './product';

/** The texts and pictures of a promotion banner. */
export interface Poster {
  title: string;
  note: string;
  colors: [from: string, to: string, ink: string];
  things: [Thing, PaintName][];
}

const place = ([thing, paint]: [Thing, PaintName], x: number, y: number, scale: number) =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${thingAlone(thing, paint)}</g>`;

const panel = ({ colors: [from, to] }: Poster, x: number, y: number, width: number, height: number, radius = 18) =>
  `<defs><linearGradient id="panel" x2="1" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient></defs><rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="url(#panel)"/>`;

const words = ({ title, note, colors: [, , ink] }: Poster, x: number, y: number, size: number) =>
  `<g fill="${ink}" ${FONT}><text x="${x}" y="${y}" font-size="${size}" font-weight="900">${title}</text><text x="${x}" y="${y + size * 0.45 + 22}" font-size="22" opacity=".85">${note}</text></g>`;

/** A wide promotion banner, 750 by 190. */
export const activityStrip = (poster: Poster) =>
  `${panel(poster, 20, 10, 710, 170, 24)}<circle cx="560" cy="95" r="74" fill="#fff" opacity=".16"/>${words(poster, 56, 88, 44)}${poster.things.map((thing, index) => place(thing, 390 + index * 96, 14 + (index % 2) * -10, 0.42 + (index % 2) * 0.06)).join('')}`;

/** A tall promotion banner for the left column, 375 by 466. */
export const activityTall = (poster: Poster) =>
  `${panel(poster, 20, 6, 349, 446)}<circle cx="194" cy="290" r="132" fill="#fff" opacity=".45"/>${words(poster, 46, 68, 36)}${place(poster.things[0]!, 18, 112, 0.88)}`;

/** A small promotion banner for the right column, 375 by 233. */
export const activityTile = (poster: Poster) =>
  `${panel(poster, 6, 6, 349, 213)}<circle cx="272" cy="134" r="70" fill="#fff" opacity=".45"/>${words(poster, 28, 60, 32)}${place(poster.things[0]!, 178, 42, 0.47)}`;

/** An icon for the menu, 200 by 200. */
export const menuIcon = (poster: Poster) => panel(poster, 0, 0, 200, 200, 72) + place(poster.things[0]!, -4, -2, 0.52);
