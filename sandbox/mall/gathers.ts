import type { Gather } from '#/net/contract/mall';
import { lineOf } from './products';
import { DEPARTMENTS } from './range';

/** The rules of the collections. Their IDs, to which `posters.ts` links, are their positions here, starting at 1. */
const RULES: { name: string; holds: (productId: number) => boolean }[] = [
  { name: '精選好物', holds: () => true },
  { name: 'Kestro甄選', holds: (id) => id % 7 === 0 },
  { name: '直播好貨', holds: () => true },
  ...DEPARTMENTS.map((name) => ({ name, holds: (id: number) => lineOf(id).department === name })),
];

export const ALL_PRODUCTS = 1;
export const gathers: Gather[] = RULES.map(({ name }, index) => ({ id: index + 1, name }));

export const isInGather = (gatherId: number, productId: number) => RULES[gatherId - 1]?.holds(productId) ?? false;
