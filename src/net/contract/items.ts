import type { Call, MainCounts, MainPage, UnusedCall } from './call';

/** A text when it comes from a link; the service takes both. */
export type ItemID = number | string;

/** A channel of the news tab. */
export interface NewsCategory {
  ID: number;
  Name: string;
  /** 1 content lists, 2 activity lives, 3 live square, 4 TV channels, else the news feed. */
  CategoryType?: number;
  CategoryKind?: number;
  /** 1: the user neither removes nor moves it. */
  AlwaysShow?: number;
}

export interface Category {
  ID: number;
  Name: string;
}

/** An article, a video, a micro headline (`CategoryID` 3) or a micro video (4). */
export interface ContentItem {
  ID: number;
  /** 1 picture and text, 2 video. */
  ItemType: 1 | 2;
  CategoryID: number;
  /** 1 micro headline, 2 micro video, 5 news. */
  CategoryKind: number;
  CategoryType: number;
  CategoryName?: string;
  Title: string;
  /** An article's HTML or document, a headline's text, a video's address before transcoding. */
  Content?: string;
  Description?: string;
  /** Picture addresses. */
  Resources?: string[];
  CoverURL?: string;
  VideoPreviewPic?: string;
  /** Seconds. */
  Duration?: number;
  /** 1 landscape, 2 portrait. */
  VideoView?: number;
  JobStatus?: string;
  JobIndex?: string;
  Hls480p?: string;
  Hls720p?: string;
  Hls1080p?: string;
  /** 2 published, 4 under review. */
  Status: number;
  UserID: number;
  UserName: string;
  UserPortrait?: string;
  Fanscount?: number;
  /** 2 and above: the visitor follows the author. */
  AttentionStatus?: number;
  /** Seconds. */
  PublishTime: number;
  ReadCount?: number;
  /** Reads on top of `ReadCount`. */
  AddReadCount?: number;
  PlayStat?: number;
  LikeNum?: number;
  /** 1 liked, 2 no longer. */
  LikeType?: number;
  /** 1: among the visitor's favourites. */
  CollectType?: number;
  CommentCount?: number;
  Source?: string;
  SourceURL?: string;
  Keywrods?: string;
  /** 1 shows the author's claim of an original. */
  isOriginal?: number;
  /** 1 own creation, 2 not; the other choices of the author alike. */
  Originality?: number;
  CreateNft?: number;
  IsSell?: number;
  /** 2 once the NFT exists. */
  CreateNftStatus?: number;
  NftID?: number;
  NftHash?: string;
  NftFile?: string;
  Cid?: string;
}

/** A piece of an article that was written with the block editor. */
export interface SelfMediaBlock {
  type: 'TEXT' | 'IMAGE' | 'VIDEO';
  /** The paragraph, or the caption. */
  content?: string;
  remoteUrl?: string;
  /** The picture that stands for a video. */
  remotePreviewUrl?: string;
  /** Of the picture; only their ratio counts. */
  width?: number;
  height?: number;
  /** Milliseconds. */
  duration?: number;
}

export interface ItemConditions {
  SortType?: number;
  Status?: number;
  UserIDs?: number[];
  CategoryID?: number;
  CategoryType?: number;
  CategoryKind?: number;
  ItemType?: number;
  Title?: string;
  /** 1: the hot list. */
  Label?: number;
  Keywrods?: string;
  NotIDs?: number[];
  /** 1: landscape videos only. */
  VideoView?: number;
}

type ItemPage = Partial<MainCounts> & { List?: ContentItem[] };

export interface RecommendPage extends MainPage {
  VideoView?: number;
  CategoryID?: number;
  CategoryKind?: number;
  RecommendType?: number;
  RecommendKind?: number;
  /** The item that the others should go with. */
  ItemID?: ItemID;
}

/** A pageant contestant. */
export interface CorissaEntry {
  ID: number;
  Name: string;
  AreaPlayerImage?: string;
  /** The picture of an entry without a portrait. */
  Rule?: string;
}

export interface ItemCalls {
  '/Item/ItemHandler/GetItems': Call<MainPage & { Conditions: ItemConditions }, ItemPage>;
  /** The items of a category in the service's fixed order. */
  '/Item/ItemHandler/List': Call<MainPage & { Conditions: ItemConditions }, ItemPage>;
  '/Item/ItemHandler/GetItemByID': Call<{ ID: ItemID }, { Item?: ContentItem }>;
  /** Returns the new items in the order sent. */
  '/Item/ItemHandler/CreateItems': Call<{ ItemsList: Partial<ContentItem>[] }, { List: ContentItem[] }>;
  '/Item/ItemHandler/DeleteItems': Call<{ IDs: number[] }>;
  '/Item/ItemHandler/LikeItem': Call<{ ItemID: ItemID; LikeType: 1 | 2 }>;
  '/Item/ItemHandler/CollectItem': Call<{ ItemID: number; CollectType: 0 | 1 }>;
  '/Item/ItemHandler/GetCollectItems': Call<MainPage, ItemPage>;
  '/Item/ItemHandler/GetCategory': Call<
    MainPage & { Conditions: { CategoryModel?: number[]; SupportClient?: 1 } },
    { List: Category[] }
  >;
  '/Item/ItemHandler/GetPersonCategory': Call<{ UserID: number }, { Categories?: NewsCategory[] }>;
  '/Item/ItemHandler/CreateItemNft': Call<{ ItemId: number; NftFile: string }>;
  '/UserHandler/GetItemsCategory': Call<object, { SelectedList?: NewsCategory[]; UnSelectedList?: NewsCategory[] }>;
  '/UserHandler/UpdateItemsCategory': Call<{ CategoryIDs: number[]; Lan: number }>;

  '/Recommend/GetItems': Call<RecommendPage, ItemPage>;
  '/Recommend/Feedback': Call<{ Feedbacks: { FeedbackType: 'watch' | 'share'; ItemId: number }[] }>;
  /** A micro headline, for editing. */
  '/News/NewsHandler/GetNewsByID': Call<{ ID: number }, { News: Pick<ContentItem, 'Content' | 'Resources'> }>;
  '/Corissa/Get': Call<MainPage, { Data?: CorissaEntry[] }>;

  '/Item/ItemHandler/GetItemAwardConfig': UnusedCall;
  '/Item/ItemHandler/ItemStat': UnusedCall;
  '/News/NewsHandler/CollectNews': UnusedCall;
  '/News/NewsHandler/CreateNewses': UnusedCall;
  '/News/NewsHandler/DeleteNewses': UnusedCall;
  '/News/NewsHandler/GetCollectNews': UnusedCall;
  '/News/NewsHandler/GetNews': UnusedCall;
  '/News/NewsHandler/GetNewsList': UnusedCall;
  '/News/NewsHandler/LikeNews': UnusedCall;
  '/News/NewsHandler/UpdateNewses': UnusedCall;
  '/UserHandler/GetNewsCategory': UnusedCall;
  '/UserHandler/GetVideoCategory': UnusedCall;
  '/UserHandler/UpdateVideoCategory': UnusedCall;
  '/Video/VideoHandler/CollectVideo': UnusedCall;
  '/Video/VideoHandler/GetCollectVideos': UnusedCall;
  '/Video/VideoHandler/GetVideo': UnusedCall;
  '/Video/VideoHandler/GetVideoByID': UnusedCall;
  '/Video/VideoHandler/VideoStat': UnusedCall;
}
