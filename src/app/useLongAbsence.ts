import { useEffect } from 'react';
import { getUserWalletBalance } from '#/features/payment';
import { turnScreen } from '#/features/player';
import { TencentCosToken } from '#/features/upload';
import { setDecorFitsSystemWindows } from '#/platform/device/systemWindows';
import { onAppState } from '#/platform/lifecycle/appState';
import { killApp } from '#/platform/lifecycle/killApp';
import { reportError } from '#/platform/reportError';
import { setAppBgStopActiveStatus } from '#/store/slices/mainReducer';
import { setButtonBarBgColorAction } from '#/store/slices/microReducer';
import { type AppDispatch, useAppDispatch } from '#/store/store';

const HALF_AN_HOUR = 1_800_000;

/** Restarts the app. The other calls matter until it happens, and if it fails. */
async function toRestartApp(dispatch: AppDispatch) {
  killApp.restart().catch((failure) => {
    reportError(failure);
    // The app goes on after all, so its videos may play again.
    dispatch(setAppBgStopActiveStatus(false));
  });
  setDecorFitsSystemWindows(true);
  dispatch(setButtonBarBgColorAction({ isFocused: false }));
  void turnScreen(false);
  await getUserWalletBalance({ isAction: true, dispatch, showError: false });
  await TencentCosToken.initToken();
}

/** Restarts the app when it returns after more than half an hour in the background. */
export function useLongAbsence() {
  const dispatch = useAppDispatch();

  useEffect(() => {
    let backgroundSince = 0;
    return onAppState((state) => {
      if (state !== 'active') {
        backgroundSince = Date.now();
        return;
      }
      const isLong = backgroundSince !== 0 && Date.now() - backgroundSince > HALF_AN_HOUR;
      // Stops the videos until the restart.
      dispatch(setAppBgStopActiveStatus(isLong));
      if (isLong) toRestartApp(dispatch).catch(reportError);
    });
  }, [dispatch]);
}
