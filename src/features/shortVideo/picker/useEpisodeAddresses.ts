import { useEffect, useState } from 'react';
import { ADDRESS_FAILURE, loadEpisodeAddresses } from '#/features/episodes';
import { attempt } from '#/net/attempt';
import { ignoreError } from '#/platform/ignoreError';
import { appStorage } from '#/store/appStorage';
import { useIsLogin } from '#/store/logins';
import { type AppDispatch, useAppDispatch } from '#/store/store';
import { parseObj } from '#/utils/text/json';

async function loadOnce(resourceId: number, dispatch: AppDispatch) {
  const mark = `zn-short-categorize-201-${resourceId}`;
  if (parseObj((await appStorage.getItem(mark)) ?? '', 'status')) return;
  await dispatch(loadEpisodeAddresses(resourceId));
  await appStorage.setItem(mark, { status: true });
}

/** Loads which episodes the user may watch: when the list first opens after a login, and when the user refreshes it. */
export function useEpisodeAddresses(resourceId: number) {
  const dispatch = useAppDispatch();
  const isLogin = useIsLogin();
  const [refreshing, setRefreshing] = useState(false);

  useEffect(() => {
    if (isLogin) loadOnce(resourceId, dispatch).catch(ignoreError);
  }, [isLogin, resourceId, dispatch]);

  async function refresh() {
    setRefreshing(true);
    await attempt(() => dispatch(loadEpisodeAddresses(resourceId)), ADDRESS_FAILURE);
    setRefreshing(false);
  }

  return { refreshing, refresh };
}
