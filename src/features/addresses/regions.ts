import type { RegionNode } from '#/net/contract/orders';

const DEFAULT_DISTRICT = 810101;

/** The path from the province to the region with this id; empty when there is none. */
export function mapRegions(regions: readonly RegionNode[], id: number): RegionNode[] {
  for (const region of regions) {
    if (region.id === id) return [region];
    const below = mapRegions(region.Children ?? [], id);
    if (below.length) return [region, ...below];
  }
  return [];
}

/** Extends a path to a district, by the first region of each level. */
export function downToDistrict(path: readonly RegionNode[]): readonly RegionNode[] {
  const first = path.at(-1)?.Children?.[0];
  return first ? downToDistrict([...path, first]) : path;
}

/** The path that the picker starts with. */
export function startPath(provinces: readonly RegionNode[], defaultId: number | undefined) {
  const path = mapRegions(provinces, defaultId || DEFAULT_DISTRICT);
  return downToDistrict(path.length ? path : provinces.slice(0, 1));
}
