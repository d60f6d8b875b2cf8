import { useAppSelector } from '#/store/store';
import { mapRegions } from './regions';

/** The names on the way down to a region. They appear once the regions are loaded. */
export function useRegionName(id: number | string | undefined, separator = ' ') {
  const provinces = useAppSelector(({ orderReducer }) => orderReducer.regions?.Children);
  return mapRegions(provinces ?? [], Number(id))
    .map(({ name }) => name)
    .join(separator);
}
