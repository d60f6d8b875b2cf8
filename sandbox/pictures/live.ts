import { portrait } from './portrait';
import { scene } from './scene';

/** The cover of a live, on 450 by 716: the anchor's portrait before a landscape. */
export const liveCover = (face: number, backdrop: number) =>
  `<svg viewBox="0 0 800 450" preserveAspectRatio="xMidYMid slice">${scene(backdrop)}</svg>
<clipPath id="round"><circle cx="100" cy="100" r="100"/></clipPath>
<g transform="translate(95 215) scale(1.3)"><circle cx="100" cy="100" r="105" fill="#fff"/><g clip-path="url(#round)">${portrait(face)}</g></g>`;
