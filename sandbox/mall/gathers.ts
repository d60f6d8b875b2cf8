import type { Gather } from '#/net/contract/mall';
import { lineOf } from './products';
import { DEPARTMENTS } from './range';

const GATHERS: { name: string; holds: (productId: number) => boolean }[] = [
  { name: '精選好物', holds: () => true },
  { name: 'Kestro甄選', holds: (id) => id % 7 === 0 },
  { name: '直播好貨', holds: () => true },
  ...DEPARTMENTS.map((name) => ({ name, holds: (id: number) => lineOf(id).department === name })),
];

export const gathers: Gather[] = GATHERS.map(({ name }, index) => ({ id: index + 1, name }));

export const isInGather = (gatherId: number, productId: number) => GATHERS[gatherId - 1]?.holds(productId) ?? false;
