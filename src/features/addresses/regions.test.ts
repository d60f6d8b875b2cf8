import type { RegionNode } from '#/net/contract/orders';
import { mapRegions, startPath } from './regions';

const region = (id: number, ...Children: RegionNode[]): RegionNode => ({ id, name: String(id), Children });
const PROVINCES = [
  region(44, region(4401, region(440101)), region(4402, region(440201), region(440202))),
  region(81, region(8101, region(810102), region(810101))),
];
const ids = (path: readonly RegionNode[]) => path.map(({ id }) => id);

test.each([
  [440202, [44, 4402, 440202], [44, 4402, 440202]],
  [4402, [44, 4402], [44, 4402, 440201]],
  [0, [], [81, 8101, 810101]],
  [999, [], [44, 4401, 440101]],
])('the way to region %i, and where the picker opens for it', (id, path, start) => {
  expect(ids(mapRegions(PROVINCES, id))).toEqual(path);
  expect(ids(startPath(PROVINCES, id))).toEqual(start);
});
