import { useState } from 'react';
import { useRequest } from '#/loading';
import type { NewsCategory } from '#/net/contract/items';
import { getItemsCategory } from '#/net/endpoints/items';
import { useNetworkType } from '#/platform/connections/network';
import { reportError } from '#/platform/reportError';
import { appStorage } from '#/store/appStorage';
import { useIsLogin, useViewer } from '#/store/logins';
import { useAppSelector } from '#/store/store';
import { KESTRO_INIT, NEWS_CATEGORY_STORAGE } from '#/utils/constants';
import { compare } from '#/utils/lists';

async function requestNewsCategory(isLogin: boolean, hasLoaded: boolean) {
  // Errors of reloads are hidden: they could cover a success message, and the channels on show remain.
  const options = hasLoaded ? { showError: false } : {};
  const { SelectedList = [], UnSelectedList = [] } = await getItemsCategory({ body: {}, ...options });
  const all = [...SelectedList, ...UnSelectedList].sort(compare('ID'));
  // Once there are channels, an empty selection leaves them as they are.
  const showsAll = !isLogin || (!hasLoaded && !SelectedList.length);
  const channels = showsAll ? all : SelectedList;
  if (channels.length) {
    // The stored keys are agreed, so this one is written although the app never reads it.
    appStorage.setItem(NEWS_CATEGORY_STORAGE, channels).catch(reportError);
    // `SplashAD` reads this flag on mount, before it is first set, so the first session has no adverts.
    appStorage.setItem(KESTRO_INIT, 'true').catch(reportError);
  }
  return channels;
}

/** The channels that the user has selected, or all channels for guests and for users who have never selected any. */
export function useChannels() {
  const isLogin = useIsLogin();
  const preloaded = useAppSelector(({ mainReducer }) => mainReducer.homeMenuTabList);
  const networkType = useNetworkType();
  const isOffline = networkType === 'none';

  /** The last answer with channels, or those that the user has saved since. */
  const [loaded, setLoaded] = useState<NewsCategory[]>();
  const [saves, setSaves] = useState(0);
  const { value, isLoading, hasFailed, reload } = useRequest(() => requestNewsCategory(isLogin, !!loaded), {
    // Each new network reloads the channels; `useRequest` by itself would only repeat a failed request.
    key: [useViewer(), networkType, saves],
    enabled: !isOffline,
  });
  if (value?.length && value !== loaded) setLoaded(value);

  /** Shows the saved channels at once. The new key reloads them, and drops the last answer and any pending one. */
  function showSaved(saved: NewsCategory[]) {
    if (saved.length) setLoaded(saved);
    setSaves((count) => count + 1);
  }

  return { channels: loaded ?? preloaded, isLoading, hasFailed: hasFailed || isOffline, reload, showSaved };
}
