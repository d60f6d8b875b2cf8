import { postAttentions, postGetUserInfo } from '#/net/endpoints/account';
import { postAppVersion, postSysConfig } from '#/net/endpoints/system';
import { asyncAction } from '../asyncAction';
import { omuReducer } from '../slices/omuReducer';

export const reduxUserInfoKestro = asyncAction(postGetUserInfo.path, (options?: { showError: boolean }) =>
  postGetUserInfo({ body: { UserID: 0 }, ...options }),
);
export const reduxGetAttentions = asyncAction(postAttentions.path, () =>
  postAttentions({ body: { Offset: 1, Limit: 1000, UserID: 0, Kind: 3 } }),
);
export const reduxGetSysConfig = asyncAction(postSysConfig.path, (options?: { showError: boolean }) =>
  postSysConfig({ body: {}, ...options }),
);
export const reduxAppVersion = asyncAction(postAppVersion.path, () =>
  postAppVersion({ body: { Limit: 1, Offset: 1 } }),
);

omuReducer.addCases((builder) =>
  builder
    .addCase(reduxUserInfoKestro.fulfilled, (state, { payload }) => ({ ...state, userInfo: payload.UserInfo ?? {} }))
    .addCase(reduxGetAttentions.fulfilled, (state, { payload }) => ({
      ...state,
      attentions: payload.AttentionsList ?? [],
    }))
    .addCase(reduxGetSysConfig.fulfilled, (state, { payload }) => ({ ...state, sysConfig: payload.Data ?? [] }))
    .addCase(reduxAppVersion.fulfilled, (state, { payload: { Data } }) => ({
      ...state,
      appVersion: Data && (Data[0] ?? false),
    })),
);
