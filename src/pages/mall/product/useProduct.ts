import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { getSelfDetail } from '#/net/endpoints/mall';
import { ignoreError } from '#/platform/ignoreError';
import { getCartsRedux } from '#/store/slices/productReducer';
import { useIsShopLogin } from '#/store/logins';
import { useAppDispatch } from '#/store/store';
import { useUpdateEffect } from '#/utils/hooks/hooks';
import { useRequest } from '#/loading';

/** A product and the cart. Both reload on every focus, because prices and stock change. */
export function useProduct(id = '') {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const isLogin = useIsShopLogin();
  const product = useRequest(() => getSelfDetail({ params: { id } }), { key: id, enabled: !!id });

  useUpdateEffect(() => {
    if (isFocused) product.reload();
  }, [isFocused, isLogin]);

  useEffect(() => {
    if (isFocused && isLogin) dispatch(getCartsRedux()).catch(ignoreError);
  }, [isFocused, isLogin, dispatch]);

  return product;
}
