import type { Call, MainPage, UnusedCall } from './call';
import type { Category, ContentItem } from './items';
import type { Resource } from './hall';

/** A live room of the main service. */
export interface ActivityLiveRoom {
  ID: number;
  Title: string;
  Content?: string;
  CoverURL?: string;
  Image?: string;
  /** Enciphered. */
  SourceURL: string;
  UserID: number;
  UserName: string;
  Portrait?: string;
  Fanscount?: number;
  userLevel?: number;
  Classify?: Category;
  /** 1 free, else for VIP. */
  Permission: number;
  /** 0 notice, 2 live, 3 ended, 4 replay, 5 resting. */
  Status: number;
}

export interface TvChannel {
  ID: number;
  Title: string;
  Image: string;
  /** 1 free, else for VIP. */
  Permission: number;
  /** Enciphered; empty for people who may not watch. */
  SourceURL: string;
}

/** One programme of a channel's day. */
export interface TvTurn {
  ID: number;
  Name: string;
  /** HH:mm:ss */
  Time?: string;
}

export interface LiveConditions {
  Aes?: 1;
  Status?: number;
  Recommend?: 1;
  UserID?: number;
}

interface TvConditions {
  Aes: 1;
  ID?: number[];
  Title?: string;
  Status?: number;
  StartTimeStart?: number;
  StartTimeEnd?: number;
}

export interface LiveCalls {
  '/LiveHandler/GetLive': Call<
    MainPage & { Conditions: LiveConditions },
    { LiveRoomList?: ActivityLiveRoom[]; TotalCount?: number }
  >;
  '/LiveHandler/GetLiveByID': Call<{ ID: number; Aes: 1 }, { LiveRoom?: ActivityLiveRoom }>;
  /** Each entry is one of a micro video, a live room and a short play. */
  '/Recommend/GetBlendedVideo': Call<
    MainPage & { VideoView?: number },
    { Data?: { Item?: ContentItem; ZmbLive?: ActivityLiveRoom; Resource?: Resource }[]; TotalPage?: number }
  >;

  '/TVHandler/GetTV': Call<MainPage & { Conditions: TvConditions }, { TVList?: TvChannel[] }>;
  /** `Date` is YYYY-MM-DD. */
  '/TVHandler/GetTVTurns': Call<{ Condition: { TVID: number; Date: string } }, { TVTurns?: TvTurn[] }>;
  '/TVHandler/TVStat': Call<{ kind: 1; ID: number }>;

  '/TVHandler/GetTVClassify': UnusedCall;
  '/UserHandler/GetLiveCategory': UnusedCall;
  '/UserHandler/GetTVCategory': UnusedCall;
  '/UserHandler/UpdateLiveCategory': UnusedCall;
  '/UserHandler/UpdateTVCategory': UnusedCall;
}
