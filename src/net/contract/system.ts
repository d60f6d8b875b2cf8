import type { Call, MainPage } from './call';

/** One entry of the server's system configuration; links, numbers and JSON come as text. */
export interface SysConfigEntry {
  Key: string;
  Value: string;
}

export interface AppVersion {
  AndroidCurrentVersion: string;
  AndroidMinVersion: string;
  AndroidDes: string;
  AndroidDownloadURL: string;
  DownloadPage: string;
  IosCurrentVersion: string;
  IosMinVersion: string;
  IosDes: string;
}

export interface SystemCalls {
  '/Util/UtilHandler/GetSysConfig': Call<object, { Data: SysConfigEntry[] }>;
  '/Util/UtilHandler/GetAppVersion': Call<MainPage, { Data: AppVersion[] }>;
  '/Util/Pushy/UpdatedStat': Call<{ CurrentVersion?: string; Version: string; Status: 1 | 2; PushyData: string }>;
}
