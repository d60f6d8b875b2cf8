import { useIsFocused } from '@react-navigation/native';
import { useHaveArrived, useRequest } from '#/loading';
import { type AppDispatch, useAppDispatch } from '#/store/store';

/**
 * Reloads a part of the wallet whenever the screen gets focus. Returns whether the first load has ended; until then, the
 * stored balances may still be their default of 0.
 */
export function useFreshWallet(load: (dispatch: AppDispatch) => Promise<unknown>) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  return useHaveArrived([useRequest(() => load(dispatch), { enabled: isFocused })]);
}
