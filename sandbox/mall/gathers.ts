import type { Gather } from '#/net/contract/mall';
import { lineOf } from './products';
import { DEPARTMENTS } from './range';

type Rule = (productId: number) => boolean;

const GATHERS: [name: string, holds: Rule][] = [
  ['精選好物', () => true],
  ['Kestro甄選', (id) => id % 7 === 0],
  ['直播好貨', () => true],
  ...DEPARTMENTS.map((name): [string, Rule] => [name, (id) => lineOf(id).department === name]),
];

export const gathers: Gather[] = GATHERS.map(([name], index) => ({ id: index + 1, name }));

export const isInGather = (gatherId: number, productId: number) => GATHERS[gatherId - 1]?.[1](productId) ?? false;
