import { useEffect } from 'react';
import { getHallAllBanner } from '#/net/endpoints/hall';
import { getItemsCategory, getVideoCategory } from '#/net/endpoints/items';
import { getBanner } from '#/net/endpoints/mall';
import { ignoreError } from '#/platform/ignoreError';
import { useNetworkType } from '#/platform/connections/network';
import { setHallMenuTabListPro, setHomeMenuTabList } from '#/store/actions/main';
import { onSaveMallBanner } from '#/store/actions/mall';
import { setMicroVideoTabs } from '#/store/actions/micro';
import { type AppDispatch, store, useAppDispatch, useAppSelector } from '#/store/store';
import { rowsWith } from '#/utils/loading/lists';

type Answer<Request extends () => Promise<unknown>> = Awaited<ReturnType<Request>>;

const requestVideoTabs = () =>
  getVideoCategory({ body: { Conditions: { CategoryModel: [1, 3] }, Offset: 1, Limit: 10 } });
const requestHomeMenu = () => getItemsCategory({ body: {} });

/** Starts the four requests side by side; what one of them fails to bring stays as it is in the store. */
function toInitPreRequest(isLogin: boolean, dispatch: AppDispatch) {
  const handleShortTabResult = ({ Code, List = [] }: Answer<typeof requestVideoTabs>) => {
    if (Code === 1000) dispatch(setMicroVideoTabs(List.map(({ ID, Name }) => ({ categoryKind: ID, name: Name }))));
  };
  const handleBannerResult = (banner: Answer<typeof getBanner>) => void dispatch(onSaveMallBanner(banner));
  const handleHomeMenuTabResult = ({
    Code,
    SelectedList = [],
    UnSelectedList = [],
  }: Answer<typeof requestHomeMenu>) => {
    // A visitor's channels may arrive after the sign-in.
    if (Code !== 1000 || isLogin !== store.getState().authReducer.isLogin) return;
    // Only people who are signed in have channels, and an order, of their own.
    const all = [...SelectedList, ...UnSelectedList].sort((a, b) => a.ID - b.ID);
    dispatch(setHomeMenuTabList(isLogin ? SelectedList : all));
  };
  const handleHallMenuTabResultNew = ({ Code, Data }: Answer<typeof getHallAllBanner>) => {
    if (Code !== 1000) return;
    dispatch(setHallMenuTabListPro(rowsWith(Data, 'Classify').sort((a, b) => a.Classify.ID - b.Classify.ID)));
  };

  const requests = [
    requestVideoTabs().then(handleShortTabResult),
    getBanner().then(handleBannerResult),
    requestHomeMenu().then(handleHomeMenuTabResult),
    getHallAllBanner().then(handleHallMenuTabResultNew),
  ];
  requests.forEach((request) => request.catch(ignoreError));
}

/** Loads the tabs' channels, categories and banners, anew after each change of login or network. */
export function useTabMenus() {
  const dispatch = useAppDispatch();
  const isLogin = useAppSelector(({ authReducer }) => authReducer.isLogin);
  const networkType = useNetworkType();

  useEffect(() => {
    if (networkType !== 'unknown') toInitPreRequest(isLogin, dispatch);
  }, [isLogin, networkType, dispatch]);
}
