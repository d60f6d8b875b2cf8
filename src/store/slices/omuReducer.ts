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
import { merge, set } from '../changes';
import { reduxLogout, reduxSaveChatUserData } from './authReducer';

/** Data of the main service about the user and the app. */
interface OmuState {
  /** The people whom the user follows; undefined until loaded. */
  attentions?: ListedUser[];
  /** The system configuration; '' until loaded. */
  sysConfig: SysConfigEntry[] | '';
  userInfo: Partial<UserInfo>;
  /** The latest version of the app; `false` when the service knows none, undefined after an answer without a list. */
  appVersion: Partial<AppVersion> | false | undefined;
  cloudFiles: NetworkDiskFile[];
  cloudInfo?: CloudInfo;
  /** Id of the open folder of the cloud drive, the target of new uploads; 0 is the root. */
  cloudPageId: number;
  /** Pending uploads, their uploaded parts and finished uploads; undefined until read from the phone's storage. */
  cloudFilesUploading?: CloudUploadFile[];
  cloudFilesParts?: CloudUploadPart[];
  cloudFilesFinish?: CloudUploadFile[];
  beeLevelConfig: BeeLevel[];
}

const initialState: OmuState = {
  sysConfig: '',
  userInfo: {},
  appVersion: {},
  cloudFiles: [],
  cloudPageId: 0,
  beeLevelConfig: [],
};

export const reduxUserInfoKestro = asyncAction(postGetUserInfo.path, (options?: { showError: boolean }) =>
  postGetUserInfo({ body: { UserID: 0 }, ...options }),
);
export const reduxGetAttentions = asyncAction(postAttentions.path, (options?: { showError: boolean }) =>
  postAttentions({ body: { Offset: 1, Limit: 1000, UserID: 0, Kind: 3 }, ...options }),
);
export const reduxGetSysConfig = asyncAction(postSysConfig.path, (options?: { showError: boolean }) =>
  postSysConfig({ body: {}, ...options }),
);
export const reduxAppVersion = asyncAction(postAppVersion.path, () =>
  postAppVersion({ body: { Limit: 1, Offset: 1 } }),
);

const DEFAULT_REQUEST: { body: CloudListing } = { body: { UserID: 0, SortType: 1 } };

/** The last request for the cloud drive's files. Reloads repeat it, and so keep the order that the user has chosen. */
let lastRequest = DEFAULT_REQUEST;

export const reduxCloudFiles = asyncAction(getCloudFile.path, (request: typeof lastRequest = lastRequest) => {
  lastRequest = request;
  return getCloudFile(request);
});

/** Resets the order of the files to the default, from the next request on. */
export function resetCloudOrder() {
  lastRequest = DEFAULT_REQUEST;
}

/** Parses the entries of a folder, which the service sends as a JSON text. */
export const readFiles = (listing: string | undefined) => (parseAnswer(listing || '[]') ?? []) as NetworkDiskFile[];

const holds = (files: NetworkDiskFile[], id: number): boolean =>
  files.some(({ ID, Child = [] }) => ID === id || holds(Child, id));

const slice = createSlice({
  name: 'omuReducer',
  initialState,
  reducers: {
    updateUserInfo: merge('userInfo'),
    openCloudFolder: set('cloudPageId'),
    /** Replaces the pending uploads, and drops the uploaded parts of all others. */
    reduxCloudFilesUploading(state, { payload }: PayloadAction<CloudUploadFile[]>) {
      state.cloudFilesUploading = payload;
      state.cloudFilesParts = state.cloudFilesParts?.filter((part) => payload.some(({ id }) => id === part.id));
    },
    reduxCloudFilesParts: set('cloudFilesParts'),
    reduxCloudFilesFinish: set('cloudFilesFinish'),
    /** Resets the upload lists to "not yet read from storage". */
    forgetUploads(state) {
      state.cloudFilesUploading = undefined;
      state.cloudFilesParts = undefined;
      state.cloudFilesFinish = undefined;
    },
    toSaveBeeLevelConfig: set('beeLevelConfig'),
  },
  extraReducers: (builder) =>
    builder
      .addCase(reduxLogout, ({ sysConfig, appVersion }) => ({ ...initialState, sysConfig, appVersion }))
      .addCase(reduxUserInfoKestro.fulfilled, (state, { payload }) => {
        // An answer without a record must not make the app forget who is signed in.
        const { UserInfo } = payload;
        if (UserInfo) state.userInfo = { ...UserInfo, ChatUserID: UserInfo.ChatUserID || state.userInfo.ChatUserID };
      })
      .addCase(reduxSaveChatUserData, ({ userInfo }, { payload }) => {
        // The user's record lacks the chat ID if it was requested before the first sign-in to the chats.
        userInfo.ChatUserID ||= payload.ChatUserID;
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
        const { NetworkDiskFiles, PrivateKey, ShareKey, AllSize, UserLimit, VipLimit } = payload;
        const cloudFiles = readFiles(NetworkDiskFiles);
        state.cloudFiles = cloudFiles;
        state.cloudInfo = { PrivateKey, ShareKey, AllSize, UserLimit, VipLimit };
        // Closes the open folder if it was deleted on another device.
        if (!holds(cloudFiles, state.cloudPageId)) state.cloudPageId = 0;
      }),
});

export const {
  updateUserInfo,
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
