import { useEffect } from 'react';
import type { MallBanner } from '#/net/contract/mall';
import { getItemsCategory } from '#/net/endpoints/items';
import { getBanner } from '#/net/endpoints/mall';
import { isSuccess } from '#/net/returnCodes';
import { useNetworkType } from '#/platform/connections/network';
import { reportError } from '#/platform/reportError';
import { isSignedIn, useIsLogin } from '#/store/logins';
import { setHomeMenuTabList } from '#/store/slices/mainReducer';
import { onSaveMallBanner } from '#/store/slices/mallReducer';
import { type AppDispatch, useAppDispatch } from '#/store/store';
import { loadHallMenu, loadVideoTabs } from '#/store/tabMenus';
import { quietly } from '#/utils/notices';

/** Sends the four requests in parallel; a failed one leaves the store's data unchanged. */
function toInitPreRequest(isLogin: boolean, dispatch: AppDispatch) {
  const handleBannerResult = (banner: MallBanner[]) => void dispatch(onSaveMallBanner(banner));
  const handleHomeMenuTabResult = (answer: Awaited<ReturnType<typeof getItemsCategory>>) => {
    // Drops a guest's channels that arrive after a sign-in.
    if (!isSuccess(answer) || isLogin !== isSignedIn()) return;
    const { SelectedList = [], UnSelectedList = [] } = answer;
    // Only signed-in users have selected and sorted channels of their own.
    const all = [...SelectedList, ...UnSelectedList].sort((a, b) => a.ID - b.ID);
    dispatch(setHomeMenuTabList(isLogin ? SelectedList : all));
  };

  const requests = [
    dispatch(loadVideoTabs()),
    getBanner().then(handleBannerResult),
    getItemsCategory({ body: {} }).then(handleHomeMenuTabResult),
    dispatch(loadHallMenu()),
  ];
  requests.forEach((request) => request.catch(reportError));
}

/** Loads the tabs' channels, categories and banners, again after each change of login or network. */
export function useTabMenus() {
  const dispatch = useAppDispatch();
  const isLogin = useIsLogin();
  const networkType = useNetworkType();

  useEffect(() => {
    if (networkType !== 'unknown') quietly(() => toInitPreRequest(isLogin, dispatch));
  }, [isLogin, networkType, dispatch]);
}
