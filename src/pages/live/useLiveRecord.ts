import { useIsFocused } from '@react-navigation/native';
import { useRequest } from '#/loading';
import { getLivePlayerInfo } from '#/net/endpoints/live';
import type { LiveToOpen } from './routes';

/** The record of a live, reloaded whenever its screen is focused. */
export function useLiveRecord({ id, imageUrl }: LiveToOpen) {
  const record = useRequest(() => getLivePlayerInfo({ params: { id } }), { key: id, enabled: useIsFocused() });
  return { ...record, cover: record.value?.imageUrl || imageUrl };
}

export type LiveRecord = ReturnType<typeof useLiveRecord>;
