import type { Call, MainPage, UnusedCall } from './call';
import type { Resource } from './hall';
import type { Category, ContentItem } from './items';

/** A live room of the main service. */
export interface ActivityLiveRoom {
  ID: number;
  Title: string;
  Content?: string;
  CoverURL?: string;
  Image?: string;
  /** Encrypted stream address. */
  SourceURL: string;
  UserID: number;
  UserName: string;
  Portrait?: string;
  Fanscount?: number;
  userLevel?: number;
  Classify?: Category;
  /** Who may watch: 1 everybody, otherwise VIPs. */
  Permission: number;
  /** State of the room: 0 announced, 2 live, 3 ended, 4 replay, 5 paused. */
  Status: number;
}

export interface TvChannel {
  ID: number;
  Title: string;
  Image: string;
  /** Who may watch: 1 everybody, otherwise VIPs. */
  Permission: number;
  /** Encrypted stream address; '' for users who may not watch. */
  SourceURL: string;
}

/** A broadcast in the schedule of a TV channel. */
export interface TvTurn {
  ID: number;
  Name: string;
  /** Start of the broadcast as HH:mm:ss. */
  Time?: string;
}

export interface LiveConditions {
  /** Asks for encrypted stream addresses. */
  Aes?: 1;
  /** State of the rooms, as in `ActivityLiveRoom`. */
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
  /** Each row holds a short video, a live room or a short play. */
  '/Recommend/GetBlendedVideo': Call<
    MainPage & { VideoView?: number },
    { Data?: { Item?: ContentItem; ZmbLive?: ActivityLiveRoom; Resource?: Resource }[]; TotalPage?: number }
  >;

  '/TVHandler/GetTV': Call<MainPage & { Conditions: TvConditions }, { TVList?: TvChannel[] }>;
  /** `Date` is given as YYYY-MM-DD. */
  '/TVHandler/GetTVTurns': Call<{ Condition: { TVID: number; Date: string } }, { TVTurns?: TvTurn[] }>;
  '/TVHandler/TVStat': Call<{ kind: 1; ID: number }>;

  '/TVHandler/GetTVClassify': UnusedCall;
  '/UserHandler/GetLiveCategory': UnusedCall;
  '/UserHandler/GetTVCategory': UnusedCall;
  '/UserHandler/UpdateLiveCategory': UnusedCall;
  '/UserHandler/UpdateTVCategory': UnusedCall;
}
