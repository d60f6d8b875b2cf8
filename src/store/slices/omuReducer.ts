import { createAction, createReducer, type Dispatch } from '@reduxjs/toolkit';
import type { ListedUser, UserInfo } from '#/net/contract/account';
import type { CloudInfo, CloudListing, CloudUploadFile, CloudUploadPart, NetworkDiskFile } from '#/net/contract/cloud';
import type { AppVersion, SysConfigEntry } from '#/net/contract/system';
import type { BeeLevel } from '#/net/contract/tasks';
import { postAttentions, postGetUserInfo } from '#/net/endpoints/account';
import { getCloudFile } from '#/net/endpoints/cloud';
import { postAppVersion, postSysConfig } from '#/net/endpoints/system';
import { getBeeLevelConfigs } from '#/net/endpoints/tasks';
import { asyncAction } from '../asyncAction';
import { set } from '../changes';
import { reduxLogout } from './authReducer';

export const OMU_BEE_LEVEL_CONFIG = 'OMU_BEE_LEVEL_CONFIG';

/** What the main service tells about the user and the app. */
interface OmuState {
  attentions: ListedUser[];
  /** The empty text until it is loaded. */
  sysConfig: SysConfigEntry[] | '';
  userInfo: Partial<UserInfo>;
  /** False when the service knows no version. */
  appVersion: Partial<AppVersion> | false | undefined;
  cloudFiles: NetworkDiskFile[];
  cloudInfo?: CloudInfo;
  /** Uploads that wait, their stored parts and those that are done; none until they are read from the phone. */
  cloudFilesUploading?: CloudUploadFile[];
  cloudFilesParts?: CloudUploadPart[];
  cloudFilesFinish?: CloudUploadFile[];
  beeLevelConfig: BeeLevel[];
}

export const reduxUserInfoKestro = asyncAction(postGetUserInfo.path, () => postGetUserInfo({ body: { UserID: 0 } }));
export const reduxGetAttentions = asyncAction(postAttentions.path, () =>
  postAttentions({ body: { Offset: 1, Limit: 1000, UserID: 0, Kind: 3 } }),
);
export const reduxGetSysConfig = asyncAction(postSysConfig.path, () => postSysConfig({ body: {} }));
export const reduxAppVersion = asyncAction(postAppVersion.path, () =>
  postAppVersion({ body: { Limit: 1, Offset: 1 } }),
);
export const reduxCloudFiles = asyncAction(
  getCloudFile.path,
  (request: { body: CloudListing } = { body: { UserID: 0, SortType: 1 } }) => getCloudFile(request),
);
export const reduxCloudFilesUploading = asyncAction('REDUX_CLOUD_UPLOADING', (files: CloudUploadFile[]) => files);
export const reduxCloudFilesParts = asyncAction('REDUX_CLOUD_PARTS', (parts: CloudUploadPart[]) => parts);
export const reduxCloudFilesFinish = asyncAction('REDUX_CLOUD_FINISH', (files: CloudUploadFile[]) => files);
export const toSaveBeeLevelConfig = createAction<BeeLevel[]>(OMU_BEE_LEVEL_CONFIG);

export async function getBeeLevelConfig(dispatch: Dispatch) {
  const { Code, Data } = await getBeeLevelConfigs({ body: {} });
  if (Code === 1000) dispatch(toSaveBeeLevelConfig(Data ?? []));
}

const initialState: OmuState = {
  attentions: [],
  sysConfig: '',
  userInfo: {},
  appVersion: {},
  cloudFiles: [],
  beeLevelConfig: [],
};

export const omuReducer = createReducer(initialState, (builder) =>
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
    }))
    .addCase(reduxCloudFiles.fulfilled, (state, { payload }) => {
      const { NetworkDiskFiles, PrivateKey, ShareKey, AllSize, UserLimit, VipLimit } = payload;
      const cloudFiles: NetworkDiskFile[] = JSON.parse(NetworkDiskFiles || '[]');
      return { ...state, cloudFiles, cloudInfo: { PrivateKey, ShareKey, AllSize, UserLimit, VipLimit } };
    })
    .addCase(reduxCloudFilesUploading.fulfilled, (state, { payload }) => ({ ...state, cloudFilesUploading: payload }))
    .addCase(reduxCloudFilesParts.fulfilled, (state, { payload }) => ({ ...state, cloudFilesParts: payload }))
    .addCase(reduxCloudFilesFinish.fulfilled, (state, { payload }) => ({ ...state, cloudFilesFinish: payload }))
    .addCase(toSaveBeeLevelConfig, set('beeLevelConfig'))
    .addCase(reduxLogout, ({ sysConfig, appVersion }) => ({ ...initialState, sysConfig, appVersion })),
);
