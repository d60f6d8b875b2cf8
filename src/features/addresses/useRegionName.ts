import { useEffect } from 'react';
import { reportError } from '#/platform/reportError';
import { useAppSelector } from '#/store/store';
import { loadProvinces, selectProvinces } from './provinces';
import { regionName } from './regions';

/** The names of a region and of those that contain it; empty until the regions are loaded. */
export function useRegionName(id: number | string | undefined, separator = ' ') {
  const provinces = useAppSelector(selectProvinces);
  useEffect(() => void loadProvinces().catch(reportError), []);
  return regionName(provinces ?? [], Number(id), separator);
}
