import { LOAD_FAILED } from '#/components';
import { loadHallMenu } from '#/store/actions/tabMenus';
import { useAppDispatch, useAppSelector } from '#/store/store';
import { useRequest } from '#/utils/loading/requests';

/** The classes of the screening hall. The start has asked for them; a screen that finds none asks again. */
export function useHallMenu() {
  const dispatch = useAppDispatch();
  const entries = useAppSelector(({ mainReducer }) => mainReducer.hallMenuTabListPro);
  const isMissing = entries.length === 0;
  const { hasFailed, reload } = useRequest(() => dispatch(loadHallMenu()), { enabled: isMissing });
  return { entries, failure: isMissing && hasFailed ? { ...LOAD_FAILED, onPress: reload } : undefined };
}
