import { sharePending } from '#/loading';
import { session } from '#/net/session';
import type { NetworkType } from '#/platform/connections/network';
import { reduxCloudFiles } from '#/store/slices/omuReducer';
import type { AppDispatch, RootState } from '#/store/store';

const share = sharePending<unknown>();

/**
 * Loads the list of the cloud drive. Until it has loaded once, calls share one request, unless the network has changed,
 * which may have cut the connection. Later calls send their own, because a pending answer may lack the latest change.
 */
export const loadCloudFiles =
  (networkType: NetworkType) =>
  (dispatch: AppDispatch, getState: () => RootState): Promise<unknown> => {
    const load = () => dispatch(reduxCloudFiles());
    return getState().omuReducer.cloudInfo ? load() : share(`${session.getToken()} ${networkType}`, load);
  };
