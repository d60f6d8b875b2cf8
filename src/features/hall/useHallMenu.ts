import { LOAD_FAILED } from '#/components';
import { useRequest } from '#/loading';
import { useAppDispatch, useAppSelector } from '#/store/store';
import { loadHallMenu } from '#/store/tabMenus';

/** The main categories of the screening hall, loaded now if loading them at the app's start has failed. */
export function useHallMenu() {
  const dispatch = useAppDispatch();
  const entries = useAppSelector(({ mainReducer }) => mainReducer.hallMenuTabListPro);
  const isMissing = entries.length === 0;
  const { hasFailed, reload } = useRequest(() => dispatch(loadHallMenu()), { enabled: isMissing });
  return { entries, failure: isMissing && hasFailed ? { ...LOAD_FAILED, onPress: reload } : undefined };
}
