import type { Call, MainPage, QueryCall, UnusedCall } from './call';

/** An entry of the system configuration; links, numbers and JSON are sent as text. */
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
  /** Type of an advert in a feed: 1 picture, 3 video. */
  Type?: number;
  Image: string;
  Video?: string;
  /** Address that a tap on the advert opens. */
  Goto: string;
  /** Display time in seconds. */
  Duration: number;
  /** Minimum time in minutes between two adverts at launch. */
  LaunchInterval?: number;
}

/** The place for which an advert is requested. */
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
  /** Reports a hot update: `Status` 1 when it is running, 2 when it has failed. */
  '/Util/Pushy/UpdatedStat': Call<{ CurrentVersion?: string; Version: string; Status: 1 | 2; PushyData: string }>;

  'GET /Util/UtilHandler/GetAD': QueryCall<AdvertPlace, { Data?: AdvertRecord[] }>;
  /** Counts a tap on the advert. */
  'GET /Util/UtilHandler/GetADByID': QueryCall<{ ID: number }>;
  /** Reports how long the advert was watched; `Data` is in whole seconds. */
  '/Util/UtilHandler/ADStat': Call<{ ID: number; Type: 1; Data: number }>;

  '/Util/UtilHandler/GetCdnCookies': UnusedCall;
  '/Util/UtilHandler/GetCdnDomain': UnusedCall;
}
