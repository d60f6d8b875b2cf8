import type { Call } from './call';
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

/** A programme of the screening hall or a short play. */
export interface Resource extends PlayAddresses {
  ID: number;
  Name: string;
  Describe: string;
  /** Cover, 16:9. */
  Preview: string;
  BannerPreview: string;
  Area: Category;
  Year: number | string;
  Classify: Category & { CoverInfoShowType?: number };
  Categorys: Category[];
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
  Score?: string;
  /** 2 when the programme is complete. */
  FinishFlag: number;
}

export interface HallClassifyEntry {
  /** `ID` 0 is the recommendation. */
  Classify: Category;
  Resources?: Resource[];
}

export interface HallCalls {
  '/Screen/ScreenHandler/GetBannerAndData': Call<object, { Data?: HallClassifyEntry[] }>;
}
