import { useIsFocused } from '@react-navigation/native';
import { getLivePlayerInfo } from '#/net/endpoints/live';
import { useRequest } from '#/loading';

/** The record of a live, reloaded whenever its screen is focused. */
export function useLiveRecord(id: number | string) {
  return useRequest(() => getLivePlayerInfo({ params: { id } }), { key: id, enabled: useIsFocused() });
}

export type LiveRecord = ReturnType<typeof useLiveRecord>;
