import { useRequest } from '#/loading';
import { getAddressList } from '#/store/slices/orderReducer';
import { useAppDispatch, useAppSelector } from '#/store/store';

/** The user's addresses, undefined until loaded. The stored ones are shown until the reloaded ones arrive. */
export function useAddresses(options?: { enabled: boolean }) {
  const dispatch = useAppDispatch();
  const list = useAppSelector(({ orderReducer }) => orderReducer.addressList);
  const { isLoading, hasFailed, refresh, reload } = useRequest(() => dispatch(getAddressList()), options);
  return { value: list === '' ? undefined : list, isLoading, hasFailed, refresh, reload };
}
