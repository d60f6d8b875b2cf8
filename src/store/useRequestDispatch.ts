import { type RequestOptions, useRequest } from '#/utils/requests';
import { useAppDispatch } from './store';

/** `useRequest` for the asynchronous actions of the store. */
export function useRequestDispatch<Args extends unknown[], Result>(
  createAction: (...args: Args) => (dispatch: ReturnType<typeof useAppDispatch>) => Promise<{ value: Result }>,
  options?: RequestOptions<Result>,
) {
  const dispatch = useAppDispatch();
  return useRequest(async (...args: Args) => (await dispatch(createAction(...args))).value, options);
}
