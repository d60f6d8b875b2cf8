import { LOAD_FAILED } from '#/components';
import { loadHallMenu } from '#/store/tabMenus';
import { useAppDispatch, useAppSelector } from '#/store/store';
import { useRequest } from '#/loading';

/** The classifies of the hall. The app's start requests them. If that failed, they are requested here. */
export function useHallMenu() {
  const dispatch = useAppDispatch();
  const entries = useAppSelector(({ mainReducer }) => mainReducer.hallMenuTabListPro);
  const isMissing = entries.length === 0;
  const { hasFailed, reload } = useRequest(() => dispatch(loadHallMenu()), { enabled: isMissing });
  return { entries, failure: isMissing && hasFailed ? { ...LOAD_FAILED, onPress: reload } : undefined };
}
