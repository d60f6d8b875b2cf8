import type { RegionNode } from '#/net/contract/orders';

/** Central and Western District in Hong Kong. */
const DEFAULT_DISTRICT = 810101;

/** The regions from the province down to the one with this id; empty when it does not exist. */
export function mapRegions(regions: readonly RegionNode[], id: number): RegionNode[] {
  for (const region of regions) {
    if (region.id === id) return [region];
    const below = mapRegions(region.Children ?? [], id);
    if (below.length) return [region, ...below];
  }
  return [];
}

/** The names of a region and of those that contain it; '' when it does not exist. */
export const regionName = (regions: readonly RegionNode[], id: number, separator: string) =>
  mapRegions(regions, id)
    .map(({ name }) => name)
    .join(separator);

/** Completes a path down to a district with the first region of each level. */
export function downToDistrict(path: readonly RegionNode[]): readonly RegionNode[] {
  const first = path.at(-1)?.Children?.[0];
  return first ? downToDistrict([...path, first]) : path;
}

/** The regions selected when the picker opens. */
export function startPath(provinces: readonly RegionNode[], defaultId: number | undefined) {
  const path = mapRegions(provinces, defaultId || DEFAULT_DISTRICT);
  return downToDistrict(path.length ? path : provinces.slice(0, 1));
}
