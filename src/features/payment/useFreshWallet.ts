import { useIsFocused } from '@react-navigation/native';
import { statusOf } from '#/components';
import { useRequest } from '#/loading';
import { type AppDispatch, useAppDispatch } from '#/store/store';

/**
 * Reloads a part of the wallet whenever the screen gets focus. Returns the status to show in place of the page until it
 * has loaded; `known` is a value from the store that earlier screens may have loaded already.
 */
export function useFreshWallet(load: (dispatch: AppDispatch) => Promise<unknown>, known?: unknown) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  // `load` may resolve with nothing, which would count as not loaded.
  const request = useRequest(() => load(dispatch).then(() => true), { enabled: isFocused });
  // Until it has loaded or failed, the page is never empty but loading, also while the request waits for the focus.
  return statusOf({ ...request, isLoading: true, value: known ?? request.value });
}
