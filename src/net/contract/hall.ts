import type { Call, Lacking, MainCounts, MainPage, UnusedCall } from './call';
import type { Category } from './items';

/** Stream addresses of a video, one for each quality. Most are encrypted. */
export interface PlayAddresses {
  Hls480p?: string;
  Hls720p?: string;
  Hls1080p?: string;
  /** Address of the playlist that lists all qualities. */
  JobIndex?: string;
  /** State of the transcoding; "COMPLETE" when it is finished. */
  JobStatus?: string;
  /** Address of the original upload. */
  URL?: string;
}

/** Who may watch: 1 everybody, 2 VIPs, 3 buyers with money, 4 buyers with gold coins. */
export type Permission = 1 | 2 | 3 | 4;

export interface VideoEpisode extends PlayAddresses {
  ID: number;
  /** Number of the episode, counted from 1. */
  SerialNO: number;
  /** Title shown instead of the episode's number. */
  ShortName?: string;
  /** Length of the episode in seconds. */
  Duration: number;
  Permission: Permission;
  /** Price in hundredths of a gold coin. */
  Price: number;
  Cover: string;
  SubtitleURL?: string;
  LikeStat: number;
  /** 1 when the visitor likes the episode. */
  LikeType: number;
  CommentStat: number;
  PlayStat: number;
  PublicAt: number;
}

/** New stream addresses of an episode, and possibly other changes. Some answers name the episode by its `VideoID`. */
export type EpisodeUpdate = Partial<VideoEpisode> & { VideoID?: number };

/** Id of a programme; a text when it was read from a link. */
export type ResourceID = number | string;

/** A programme of the screening hall or a short play. */
export interface Resource extends PlayAddresses {
  ID: number;
  Name: string;
  Describe: string;
  /** Address of the 16:9 cover. */
  Preview: string;
  BannerPreview: string;
  Area?: Category;
  Year?: number | string;
  Classify?: Category & { CoverInfoShowType?: number };
  Categorys?: Category[];
  /** Number of episodes released so far. */
  CurNum: number;
  TotalNum: number;
  Permission: Permission;
  ResourceDetail?: { Director: string; Starring: string; Abstract: string };
  Videos?: VideoEpisode[];
  /** The visitor's last position: the episode and the time in seconds. */
  VideoHistory?: { VideoID: number; PlayTime: number };
  /** 1 when the programme is among the visitor's favourites. */
  CollectType: number;
  /** 1 when the visitor likes the programme. */
  LikeType: number;
  /** Orientation of the videos: 1 landscape, 2 portrait. */
  VideoView: number;
  /** 2 and above: the visitor follows the publisher. */
  AttentionStatus: number;
  UserID: number;
  NickName: string;
  UserPortrait: string;
  Score?: number | string;
  /** 2 when all episodes are released. */
  FinishFlag: number;
}

export interface HallClassifyEntry {
  /** A category; `ID` 0 is "recommended". */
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
  /** The last position in seconds. */
  PlayTime: number;
  Video: Pick<VideoEpisode, 'ID' | 'SerialNO' | 'Duration'> & { ResourceID: number };
  Resource: Pick<Resource, 'Name' | 'Preview'> & { ClassifyID: number };
}

/** Filters of a list of programmes; 0 means all categories, areas or years. */
export interface ResourceConditions {
  UpFlag?: 1;
  Name?: string;
  ClassiFyID?: number;
  CategoryID?: number;
  AreaID?: number;
  /** Year of release; -1 stands for all before the latest five. */
  Year?: number;
  RecommendType?: 1;
  RecommendHotType?: 1;
  TopicID?: number;
}

export type ResourcePage = MainCounts & { Resources?: Resource[] };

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
  /** Address of the star's microblog. */
  wb_link?: string;
}

export interface StarRecord {
  ID: number;
  Name: string;
  EnName: string;
  /** JSON text of a `StarInfo`. */
  Info: string;
}

type HallClassifyList = { Data?: Lacking<HallClassifyEntry, 'Classify'>[] };

export interface HallCalls {
  '/Screen/ScreenHandler/GetBannerAndData': Call<object, HallClassifyList>;
  '/Screen/ScreenHandler/GetRecommendClassifyAndData': Call<object, HallClassifyList>;
  '/Screen/ScreenHandler/GetTopicsAndData': Call<
    { Condition: { ClassiFyID: number } },
    { Data?: Lacking<HallTopicEntry, 'Topic'>[] }
  >;
  '/Screen/ScreenHandler/KestroRecommend': Call<{ Limit: number }, { Resources?: Resource[] }>;
  /** The filter is accepted under two spellings of its name. */
  '/Screen/ScreenHandler/GetResources': Call<
    MainPage & {
      Conditon?: ResourceConditions;
      Condition?: ResourceConditions;
      SimpleType?: number;
      ShowvideoURL?: boolean;
    },
    ResourcePage
  >;
  /** `Aes` asks for encrypted stream addresses, here and in the next call. */
  '/Screen/ScreenHandler/DetailResource': Call<{ ID: ResourceID; Aes: 1 }, { Resource?: Resource }>;
  '/Screen/ScreenHandler/GetVideoPlayURL': Call<{ VideoID: number; Aes: 1 }, { Data?: PlayAddresses }>;
  /** `LikeType` 2 undoes the like. With `VideoID` it belongs to a single episode of a short play. */
  '/Screen/ScreenHandler/LikeResource': Call<{ ResourceID: ResourceID; LikeType: 1 | 2; VideoID?: number }>;
  /** `CollectType` 1 adds a favourite, 2 removes it. */
  '/Screen/ScreenHandler/CollectResource': Call<{ ResourceID: ResourceID; CollectType: 1 | 2 }>;
  '/Screen/ScreenHandler/GetCollectResource': Call<MainPage, ResourcePage>;
  /** Counts a play. `type` is accepted under two spellings. */
  '/Screen/ScreenHandler/ScreenStat': Call<{ ID: ResourceID } & ({ type: 1 } | { Type: 1 })>;
  /** Submits a subtitle file for review. */
  '/Screen/ScreenHandler/UploadSubtitle': Call<{ SubtitleURL: string; VideoID: number }>;
  /** Checks whether a programme may be played in the visitor's country; `Result` -1 means no. */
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
  '/Screen/ScreenHandler/GetVideoPlayURLByResourceID': Call<{ ResourceID: number }, { Data?: EpisodeUpdate[] }>;
  /** Returns the unencrypted stream addresses of a short video. */
  '/Item/ItemHandler/GetVideoPlayURL': Call<{ ItemId: number }, { Data: PlayAddresses & { Content?: string } }>;

  /** Saves the position in the episode `ID`; times are in whole seconds. */
  '/Screen/ScreenHandler/SaveVideoHistory': Call<{ ID: number; PlayTime: number; Duration: number }>;
  /** `offset` is a page number; 0 and 1 both mean the first page. `pageNo` and `pageSize` only repeat the other two. */
  '/Screen/ScreenHandler/GetVideoHistory': Call<
    { limit: number; offset: number; pageNo?: number; pageSize?: number },
    { Data?: Lacking<VideoHistoryEntry, 'Video' | 'Resource'>[] }
  >;
  '/Screen/ScreenHandler/DeleteVideoHistory': Call<{ IDs: number[]; UserID: number }>;

  '/Screen/ScreenHandler/GetTopics': UnusedCall;
  '/Screen/ScreenHandler/GetYears': UnusedCall;
  '/ShortPlayHandler/GetCategories': UnusedCall;
}
