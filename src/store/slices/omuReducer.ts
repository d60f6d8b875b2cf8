import type { ListedUser, UserInfo } from '#/net/contract/account';
import type { CloudInfo, CloudUploadFile, CloudUploadPart, NetworkDiskFile } from '#/net/contract/cloud';
import type { AppVersion, SysConfigEntry } from '#/net/contract/system';
import type { BeeLevel } from '#/net/contract/tasks';
import { openReducer } from '../openReducer';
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

export const omuReducer = openReducer(initialState, (builder) =>
  builder.addCase(reduxLogout, ({ sysConfig, appVersion }) => ({ ...initialState, sysConfig, appVersion })),
);
