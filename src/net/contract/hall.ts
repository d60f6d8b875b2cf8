import type { Call, Lacking, MainCounts, MainPage, UnusedCall } from './call';
import type { Category } from './items';

/** Where a video lies, one address for each quality. They come enciphered when the request carries `Aes` 1. */
export interface PlayAddresses {
  Hls480p?: string;
  Hls720p?: string;
  Hls1080p?: string;
  /** The index over all qualities. */
  JobIndex?: string;
  /** "COMPLETE" once the video is transcoded. */
  JobStatus?: string;
  /** The uploaded file. */
  URL?: string;
}

/** 1 free, 2 VIP, 3 paid, 4 gold coins. */
export type Permission = 1 | 2 | 3 | 4;

export interface VideoEpisode extends PlayAddresses {
  ID: number;
  /** Counted from 1. */
  SerialNO: number;
  /** Shown in place of the number. */
  ShortName?: string;
  /** Seconds. */
  Duration: number;
  Permission: Permission;
  /** Hundredths of a gold coin. */
  Price: number;
  Cover: string;
  SubtitleURL?: string;
  LikeStat: number;
  /** 1: the visitor likes it. */
  LikeType: number;
  CommentStat: number;
  PlayStat: number;
  PublicAt: number;
}

/** A text when it came with a link. */
export type ResourceID = number | string;

/** A programme of the screening hall or a short play. */
export interface Resource extends PlayAddresses {
  ID: number;
  Name: string;
  Describe: string;
  /** Cover, 16:9. */
  Preview: string;
  BannerPreview: string;
  Area?: Category;
  Year?: number | string;
  Classify?: Category & { CoverInfoShowType?: number };
  Categorys?: Category[];
  /** Episodes released so far. */
  CurNum: number;
  TotalNum: number;
  Permission: Permission;
  ResourceDetail?: { Director: string; Starring: string; Abstract: string };
  Videos?: VideoEpisode[];
  /** Where the visitor stopped, in seconds. */
  VideoHistory?: { VideoID: number; PlayTime: number };
  /** 1: among the visitor's favourites. */
  CollectType: number;
  /** 1: the visitor likes it. */
  LikeType: number;
  VideoView: number;
  AttentionStatus: number;
  UserID: number;
  NickName: string;
  UserPortrait: string;
  Score?: number | string;
  /** 2 when the programme is complete. */
  FinishFlag: number;
}

export interface HallClassifyEntry {
  /** `ID` 0 is the recommendation. */
  Classify: Category;
  Resources?: Resource[];
}

export interface HallTopicEntry {
  Topic: Category & { ClassiFyID: number };
  Resources?: Resource[];
}

/** An entry of the visitor's play history. */
export interface VideoHistoryEntry {
  ID: number;
  /** Seconds. */
  PlayTime: number;
  Video: Pick<VideoEpisode, 'ID' | 'SerialNO' | 'Duration'> & { ResourceID: number };
  Resource: Pick<Resource, 'Name' | 'Preview'> & { ClassifyID: number };
}

export interface ResourceConditions {
  UpFlag?: 1;
  Name?: string;
  /** 0 stands for all, here and in the next three. */
  ClassiFyID?: number;
  CategoryID?: number;
  AreaID?: number;
  /** -1: before the last five years. */
  Year?: number;
  RecommendType?: 1;
  RecommendHotType?: 1;
  TopicID?: number;
}

export interface ResourcePage extends Partial<MainCounts> {
  Resources?: Resource[];
}

export type StarFact =
  | 'Born'
  | 'constellation'
  | 'Height'
  | 'Weight'
  | 'language'
  | 'guan_ji'
  | 'memberOfFamily'
  | 'education'
  | 'wonAwards'
  | 'food'
  | 'film'
  | 'song'
  | 'artist'
  | 'volunteer';

export interface StarInfo extends Partial<Record<StarFact, string>> {
  portrait?: string[];
  bg_img?: string[];
  /** The address of the microblog. */
  wb_link?: string;
}

export interface StarRecord {
  ID: number;
  Name: string;
  EnName: string;
  /** JSON text of a `StarInfo`. */
  Info: string;
}

export interface HallCalls {
  '/Screen/ScreenHandler/GetBannerAndData': Call<object, { Data?: Lacking<HallClassifyEntry, 'Classify'>[] }>;
  '/Screen/ScreenHandler/GetRecommendClassifyAndData': Call<
    object,
    { Data?: Lacking<HallClassifyEntry, 'Classify'>[] }
  >;
  '/Screen/ScreenHandler/GetTopicsAndData': Call<
    { Condition: { ClassiFyID: number } },
    { Data?: Lacking<HallTopicEntry, 'Topic'>[] }
  >;
  '/Screen/ScreenHandler/KestroRecommend': Call<{ Limit: number }, { Resources?: Resource[] }>;
  /** The service takes the conditions under either spelling. */
  '/Screen/ScreenHandler/GetResources': Call<
    MainPage & {
      Conditon?: ResourceConditions;
      Condition?: ResourceConditions;
      SimpleType?: number;
      ShowvideoURL?: boolean;
    },
    ResourcePage
  >;
  '/Screen/ScreenHandler/DetailResource': Call<{ ID: ResourceID; Aes: 1 }, { Resource?: Resource }>;
  '/Screen/ScreenHandler/GetVideoPlayURL': Call<{ VideoID: number; Aes: 1 }, { Data?: PlayAddresses }>;
  /** `VideoID` likes one episode of a short play. */
  '/Screen/ScreenHandler/LikeResource': Call<{ ResourceID: ResourceID; LikeType: 1 | 2; VideoID?: number }>;
  '/Screen/ScreenHandler/CollectResource': Call<{ ResourceID: ResourceID; CollectType: 1 | 2 }>;
  '/Screen/ScreenHandler/GetCollectResource': Call<MainPage, ResourcePage>;
  '/Screen/ScreenHandler/ScreenStat': Call<{ ID: ResourceID } & ({ type: 1 } | { Type: 1 })>;
  /** Registers a subtitle file for review. */
  '/Screen/ScreenHandler/UploadSubtitle': Call<{ SubtitleURL: string; VideoID: number }>;
  /** Whether a programme may be played here; `Result` -1 says no. */
  '/Util/UtilHandler/JudgePlayVedio': Call<{ IP: ''; Type: 0; ResourceID: ResourceID }, { Result?: number }>;
  '/Util/UtilHandler/RecommendStat': Call<{ ItemId: ResourceID; BhvType: string; ItemType: string }>;

  '/Screen/ScreenHandler/GetClassifys': Call<object, { Classifys?: NonNullable<Resource['Classify']>[] }>;
  '/Screen/ScreenHandler/GetCategorys': Call<{ Conditon: { ClassiFyID: number } }, { Categorys?: Category[] }>;
  '/Screen/ScreenHandler/GetAreas': Call<{ Conditon: object }, { Areas?: Category[] }>;
  '/Screen/ScreenHandler/GetStarCategoryForClient': Call<MainPage, { Data?: Category[] }>;
  '/Screen/ScreenHandler/GetStarForClient': Call<
    MainPage & { Conditions: { StarCategories: { ID: number }[]; status: 1 } },
    { Data?: StarRecord[] }
  >;

  '/Screen/ScreenHandler/GetShortPlay': Call<MainPage, ResourcePage>;
  '/Screen/ScreenHandler/GetShortPlayVideos': Call<{ ResourceID: number }, { Resource: Resource }>;
  '/Screen/ScreenHandler/GetVideoPlayURLByResourceID': Call<
    { ResourceID: number },
    { Data?: (PlayAddresses & { ID?: number; VideoID?: number })[] }
  >;
  /** The play addresses of a micro video, not enciphered. */
  '/Item/ItemHandler/GetVideoPlayURL': Call<{ ItemId: number }, { Data: PlayAddresses & { Content?: string } }>;

  /** `ID` is the episode; times in whole seconds. */
  '/Screen/ScreenHandler/SaveVideoHistory': Call<{ ID: number; PlayTime: number; Duration: number }>;
  /** `offset` is the page; 0 and 1 both mean the first. */
  '/Screen/ScreenHandler/GetVideoHistory': Call<
    { limit: number; offset: number; pageNo?: number; pageSize?: number },
    { Data?: Lacking<VideoHistoryEntry, 'Video' | 'Resource'>[] }
  >;
  '/Screen/ScreenHandler/DeleteVideoHistory': Call<{ IDs: number[]; UserID: number }>;

  '/Screen/ScreenHandler/GetTopics': UnusedCall;
  '/Screen/ScreenHandler/GetYears': UnusedCall;
  '/ShortPlayHandler/GetCategories': UnusedCall;
}
