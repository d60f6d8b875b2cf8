import type { Call, MainPage, QueryCall, UnusedCall } from './call';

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

export interface AdvertRecord {
  ID: number;
  Title?: string;
  /** In a feed: 1 a picture, 3 a video. */
  Type?: number;
  Image: string;
  Video?: string;
  /** Address opened by a tap. */
  Goto: string;
  /** Seconds. */
  Duration: number;
  /** Minutes between two shows at the app's launch. */
  LaunchInterval?: number;
}

/** Where an advert is wanted. */
interface AdvertPlace {
  LaunchOpen?: 1;
  HomeOpen?: 1;
  ScreenOpen?: 1;
  ScreenBegin?: 1;
  ScreenPause?: 1;
  Limit: number;
  Offset: number;
}

export interface SystemCalls {
  '/Util/UtilHandler/GetSysConfig': Call<object, { Data: SysConfigEntry[] }>;
  '/Util/UtilHandler/GetAppVersion': Call<MainPage, { Data: AppVersion[] }>;
  '/Util/Pushy/UpdatedStat': Call<{ CurrentVersion?: string; Version: string; Status: 1 | 2; PushyData: string }>;

  'GET /Util/UtilHandler/GetAD': QueryCall<AdvertPlace, { Data?: AdvertRecord[] }>;
  /** Counts that the user opened an advert. */
  'GET /Util/UtilHandler/GetADByID': QueryCall<{ ID: number }>;
  /** `Data` is how long the advert was watched, in whole seconds. */
  '/Util/UtilHandler/ADStat': Call<{ ID: number; Type: 1; Data: number }>;

  '/Util/UtilHandler/GetCdnCookies': UnusedCall;
  '/Util/UtilHandler/GetCdnDomain': UnusedCall;
}
