import { useEffect } from 'react';
import { MqttEntity } from '#/features/roomChat';
import { withRetry } from '#/net/withRetry';
import { useNetworkType } from '#/platform/connections/network';
import { reportError } from '#/platform/reportError';
import { isSignedIn, useIsLogin } from '#/store/logins';
import { getLiveGifts } from '#/store/slices/liveReducer';
import { reduxAppVersion, reduxGetSysConfig } from '#/store/slices/omuReducer';
import { listAllRegions } from '#/store/slices/orderReducer';
import { getGathers } from '#/store/slices/productReducer';
import { getSysconfigs } from '#/store/slices/userReducer';
import { type AppDispatch, store, useAppDispatch, useAppSelector } from '#/store/store';
import { useUpdateEffect } from '#/utils/hooks/hooks';
import { quietly } from '#/utils/notices';
import { useAskAgain } from './useAskAgain';

const mqttEntity = new MqttEntity();

/** Whether data of the store has not been loaded, or is empty. */
const isMissing = (data: unknown) => !data || !Object.keys(data).length;

/** Requests data that all screens need, or with `onlyMissing` what the store lacks of it. */
function initRequest(dispatch: AppDispatch, { onlyMissing }: { onlyMissing: boolean }) {
  const { liveReducer, productReducer, orderReducer, omuReducer, userReducer } = store.getState();
  const requests: [data: unknown, send: () => Promise<unknown>][] = [
    [liveReducer.giftList, () => dispatch(getLiveGifts())],
    [productReducer.gathers, () => dispatch(getGathers())],
    [orderReducer.regions, () => dispatch(listAllRegions())],
    // `quietly` covers only the first attempt, so the others need `showError`.
    [omuReducer.sysConfig, () => withRetry(() => dispatch(reduxGetSysConfig({ showError: false })))],
    [omuReducer.appVersion, () => dispatch(reduxAppVersion())],
  ];
  // Signed-in users get these settings with the shop login instead.
  if (!isSignedIn()) requests.push([userReducer.sysconfigs, () => dispatch(getSysconfigs())]);
  for (const [data, send] of requests) {
    if (!onlyMissing || isMissing(data)) quietly(send).catch(reportError);
  }
}

/** Loads data that all screens need: once the type of connection is known, and after each change, even to "none". */
export function useStartRequests() {
  const dispatch = useAppDispatch();
  const networkType = useNetworkType();

  useEffect(() => {
    if (networkType !== 'unknown') initRequest(dispatch, { onlyMissing: false });
  }, [networkType, dispatch]);

  // A logout, as at the start with an expired login, drops pending answers, so what is missing is requested again.
  const isLogin = useIsLogin();
  useUpdateEffect(() => {
    if (!isLogin && networkType !== 'unknown') initRequest(dispatch, { onlyMissing: true });
  }, [isLogin]);

  // The chats of live rooms and TV channels connect once the configuration is there, whichever screen has loaded it.
  const sysConfig = useAppSelector(({ omuReducer }) => omuReducer.sysConfig);
  useAskAgain(!sysConfig, () => dispatch(reduxGetSysConfig()));
  useEffect(() => {
    if (sysConfig) mqttEntity.init().catch(reportError);
  }, [sysConfig]);
}
