import { useAppSelector } from '#/store/store';
import { useUpdateEffect } from '#/utils/hooks/hooks';

/** Calls `reload` after every event in any of the user's groups. */
export function useGroupEvents(reload: () => unknown, enabled: boolean) {
  const groupUpdateTimeStamp = useAppSelector(({ messageReducer }) => messageReducer.groupOperationStatus.timeStamp);
  useUpdateEffect(() => {
    if (enabled) reload();
  }, [groupUpdateTimeStamp]);
}
