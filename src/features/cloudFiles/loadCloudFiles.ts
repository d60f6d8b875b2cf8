import { sharePending } from '#/loading';
import { session } from '#/net/session';
import type { NetworkType } from '#/platform/connections/network';
import { reduxCloudFiles } from '#/store/slices/omuReducer';
import type { AppDispatch, RootState } from '#/store/store';

const share = sharePending<unknown>();

/**
 * Loads the drive. Until it is known, calls on the same network share one request. After that they may follow a change,
 * which a pending answer would lack.
 */
export const loadCloudFiles =
  (networkType: NetworkType) =>
  (dispatch: AppDispatch, getState: () => RootState): Promise<unknown> => {
    const load = () => dispatch(reduxCloudFiles());
    return getState().omuReducer.cloudInfo ? load() : share(`${session.getToken()} ${networkType}`, load);
  };
