import { useEffect } from 'react';
import { toPush } from '#/navigation';
import { setUpdateJgID } from '#/net/endpoints/messages';
import { useNetworkType } from '#/platform/connections/network';
import type { PushNotification } from '#/platform/connections/push';
import { useAppState } from '#/platform/lifecycle/appState';
import { reportError } from '#/platform/reportError';
import { useIsLogin } from '#/store/logins';
import {
  getJPushRegistrationID,
  onRemoteNotification,
  onRemoveNotificationListener,
} from '#/utils/app/pushNotifications';
import { openFromOutside } from './openFromOutside';

/** Opens the screen to which a tapped notification refers. */
function onRemoteNotificationResult({ notificationEventType, extras }: PushNotification) {
  if (notificationEventType !== 'notificationOpened') return;
  const { Source, SourceID, CategoryID } = extras;
  const id = Number(SourceID);
  if (Source === 'item' || Source === 'Item') {
    openFromOutside(() => toPush('ArticleDetail', { ID: id, CategoryID: Number(CategoryID) }));
  }
  if (Source === 'screen' || Source === 'Screen') {
    openFromOutside(() => toPush('HallDetailScreen', { CurrentID: id }));
  }
}

/** Registers this device for push notifications at the main service. */
async function toJPushRegistration() {
  const { registerID } = await getJPushRegistrationID();
  if (registerID) await setUpdateJgID({ body: { JgID: registerID }, showError: false });
}

const addJPushNotificationListener = () => onRemoteNotification(onRemoteNotificationResult);
const removeJPushNotificationListener = () => onRemoveNotificationListener({ callback: onRemoteNotificationResult });

export function usePushMessages() {
  const appState = useAppState();
  const networkType = useNetworkType();
  const isLogin = useIsLogin();

  useEffect(() => {
    addJPushNotificationListener();
    return removeJPushNotificationListener;
  }, []);

  // The device registers again after each sign-in and sign-out, as the service notifies the user who has registered.
  useEffect(() => {
    if (appState === 'active' && networkType !== 'unknown') toJPushRegistration().catch(reportError);
  }, [appState, networkType, isLogin]);
}
