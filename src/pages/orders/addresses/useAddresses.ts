import { getAddressList } from '#/store/slices/orderReducer';
import { useAppDispatch, useAppSelector } from '#/store/store';
import { useRequest } from '#/loading';

/** The user's addresses: those that are known already, then what the service answers. */
export function useAddresses() {
  const dispatch = useAppDispatch();
  const list = useAppSelector(({ orderReducer }) => orderReducer.addressList);
  const { isLoading, hasFailed, reload } = useRequest(() => dispatch(getAddressList()));
  // The empty text stands for a list that has never come.
  return { value: list === '' ? undefined : list, isLoading, hasFailed, reload };
}
