import { createSlice, type Dispatch, type PayloadAction } from '@reduxjs/toolkit';
import type { ListedUser, UserInfo } from '#/net/contract/account';
import type { CloudInfo, CloudListing, CloudUploadFile, CloudUploadPart, NetworkDiskFile } from '#/net/contract/cloud';
import type { AppVersion, SysConfigEntry } from '#/net/contract/system';
import type { BeeLevel } from '#/net/contract/tasks';
import { postAttentions, postGetUserInfo } from '#/net/endpoints/account';
import { getCloudFile } from '#/net/endpoints/cloud';
import { postAppVersion, postSysConfig } from '#/net/endpoints/system';
import { getBeeLevelConfigs } from '#/net/endpoints/tasks';
import { parseAnswer } from '#/net/parseAnswer';
import { isSuccess } from '#/net/returnCodes';
import { asyncAction } from '../asyncAction';
import { set } from '../changes';
import { reduxLogout } from './authReducer';

/** What the main service tells about the user and the app. */
interface OmuState {
  attentions: ListedUser[];
  /** The empty text until it is loaded. */
  sysConfig: SysConfigEntry[] | '';
  userInfo: Partial<UserInfo>;
  /** False when the service knows no version. */
  appVersion: Partial<AppVersion> | false | undefined;
  cloudFiles: NetworkDiskFile[];
  /** Counts the requests for the files up to the one whose answer is here. */
  cloudListing: number;
  cloudInfo?: CloudInfo;
  /** The folder of the drive that is open, which takes new uploads; 0 at the root. */
  cloudPageId: number;
  /** Uploads that wait, their stored parts and those that are done; none until they are read from the phone. */
  cloudFilesUploading?: CloudUploadFile[];
  cloudFilesParts?: CloudUploadPart[];
  cloudFilesFinish?: CloudUploadFile[];
  beeLevelConfig: BeeLevel[];
}

const initialState: OmuState = {
  attentions: [],
  sysConfig: '',
  userInfo: {},
  appVersion: {},
  cloudFiles: [],
  cloudListing: 0,
  cloudPageId: 0,
  beeLevelConfig: [],
};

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

let listingsAsked = 0;

export const reduxCloudFiles = asyncAction(
  getCloudFile.path,
  async (request: { body: CloudListing } = { body: { UserID: 0, SortType: 1 } }) => {
    const order = (listingsAsked += 1);
    return { ...(await getCloudFile(request)), order };
  },
);

/** The entries of a listing, which travel as a text within the answer. */
export const readFiles = (listing: string | undefined) => (parseAnswer(listing || '[]') ?? []) as NetworkDiskFile[];

const holds = (files: NetworkDiskFile[], id: number): boolean =>
  files.some(({ ID, Child = [] }) => ID === id || holds(Child, id));

const slice = createSlice({
  name: 'omuReducer',
  initialState,
  reducers: {
    /** Opens a folder of the drive. */
    openCloudFolder: set('cloudPageId'),
    /** Replaces the files that wait for their upload. What is stored of others is forgotten. */
    reduxCloudFilesUploading(state, { payload }: PayloadAction<CloudUploadFile[]>) {
      state.cloudFilesUploading = payload;
      state.cloudFilesParts = state.cloudFilesParts?.filter((part) => payload.some(({ id }) => id === part.id));
    },
    reduxCloudFilesParts: set('cloudFilesParts'),
    reduxCloudFilesFinish: set('cloudFilesFinish'),
    /** Leaves the lists as they are before they are read from the phone. */
    forgetUploads(state) {
      state.cloudFilesUploading = state.cloudFilesParts = state.cloudFilesFinish = undefined;
    },
    toSaveBeeLevelConfig: set('beeLevelConfig'),
  },
  extraReducers: (builder) =>
    builder
      .addCase(reduxLogout, ({ sysConfig, appVersion }) => ({ ...initialState, sysConfig, appVersion }))
      .addCase(reduxUserInfoKestro.fulfilled, (state, { payload }) => {
        state.userInfo = payload.UserInfo ?? {};
      })
      .addCase(reduxGetAttentions.fulfilled, (state, { payload }) => {
        state.attentions = payload.AttentionsList ?? [];
      })
      .addCase(reduxGetSysConfig.fulfilled, (state, { payload }) => {
        state.sysConfig = payload.Data ?? [];
      })
      .addCase(reduxAppVersion.fulfilled, (state, { payload: { Data } }) => {
        state.appVersion = Data && (Data[0] ?? false);
      })
      .addCase(reduxCloudFiles.fulfilled, (state, { payload }) => {
        const { order, NetworkDiskFiles, PrivateKey, ShareKey, AllSize, UserLimit, VipLimit } = payload;
        // A late answer would bring back what has been moved or deleted since it was asked for.
        if (order < state.cloudListing) return;
        const cloudFiles = readFiles(NetworkDiskFiles);
        state.cloudListing = order;
        state.cloudFiles = cloudFiles;
        state.cloudInfo = { PrivateKey, ShareKey, AllSize, UserLimit, VipLimit };
        // A folder that was deleted elsewhere is closed.
        if (!holds(cloudFiles, state.cloudPageId)) state.cloudPageId = 0;
      }),
});

export const {
  openCloudFolder,
  reduxCloudFilesUploading,
  reduxCloudFilesParts,
  reduxCloudFilesFinish,
  forgetUploads,
  toSaveBeeLevelConfig,
} = slice.actions;
export const omuReducer = slice.reducer;

export async function getBeeLevelConfig(dispatch: Dispatch) {
  const answer = await getBeeLevelConfigs({ body: {} });
  if (isSuccess(answer)) dispatch(toSaveBeeLevelConfig(answer.Data ?? []));
}
