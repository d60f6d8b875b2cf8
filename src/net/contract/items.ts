import type { Call, MainCounts, MainPage, UnusedCall } from './call';
import type { PlayAddresses } from './hall';

/** Id of an item; a text when it was read from a link. The service accepts both. */
export type ItemID = number | string;

export interface Category {
  ID: number;
  Name: string;
}

/** A channel of the news tab. */
export interface NewsCategory extends Category {
  /**
   * What the channel shows: 1 content lists, 2 activity lives, 3 the live square, 4 TV channels, otherwise the news
   * feed.
   */
  CategoryType?: number;
  /** For content lists: 1 micro headlines, 2 short videos, 3 followed people's items, 4 mixed news, 6 hot items. */
  CategoryKind?: number;
  /** 1 when the user can neither remove nor move the channel. */
  AlwaysShow?: number;
}

/** An article, a video, a micro headline (`CategoryID` 3) or a short video (`CategoryID` 4). */
export interface ContentItem extends Omit<PlayAddresses, 'URL'> {
  ID: number;
  /** Type of the item: 1 text with pictures, 2 video. */
  ItemType: 1 | 2;
  CategoryID: number;
  /** Kind of the item: 1 micro headline, 2 short video, 5 news. */
  CategoryKind: number;
  CategoryType: number;
  CategoryName?: string;
  Title: string;
  /** An article's HTML or JSON document, a micro headline's text, or the address of a video not transcoded yet. */
  Content?: string;
  Description?: string;
  /** Addresses of the item's pictures. */
  Resources?: string[];
  CoverURL?: string;
  VideoPreviewPic?: string;
  /** Length of the video in seconds. */
  Duration?: number;
  /** Orientation of the video: 1 landscape, 2 portrait. */
  VideoView?: number;
  /** State of the item: 2 published, 4 under review. */
  Status: number;
  UserID: number;
  UserName: string;
  UserPortrait?: string;
  Fanscount?: number;
  /** 2 and above: the visitor follows the author. */
  AttentionStatus?: number;
  /** Time of publication in epoch seconds. */
  PublishTime: number;
  ReadCount?: number;
  /** Additional reads, to be added to `ReadCount`. */
  AddReadCount?: number;
  PlayStat?: number;
  LikeNum?: number;
  /** 1 when the visitor likes the item, 2 when the like was undone. */
  LikeType?: number;
  /** 1 when the item is among the visitor's favourites. */
  CollectType?: number;
  CommentCount?: number;
  Source?: string;
  SourceURL?: string;
  Keywrods?: string;
  /** 1 shows the label "original". */
  isOriginal?: number;
  /** Whether the author calls it their own work: 1 yes, 2 no. */
  Originality?: number;
  /** Whether the author wants an NFT of it: 1 yes, 2 no. */
  CreateNft?: number;
  /** Whether it may be sold: 1 yes, 2 no. */
  IsSell?: number;
  /** 2 when the item's NFT has been created. */
  CreateNftStatus?: number;
  NftID?: number;
  NftHash?: string;
  NftFile?: string;
  Cid?: string;
}

/** A piece of an article that was written with the block editor. */
export interface ContentBlock {
  type: 'TEXT' | 'IMAGE' | 'VIDEO';
  /** Text of the paragraph, or the caption of the picture or video. */
  content?: string;
  remoteUrl?: string;
  /** Address of the video's thumbnail. */
  remotePreviewUrl?: string;
  /** Size of the picture, of which only the ratio is used. */
  width?: number;
  height?: number;
  /** Length of the video in milliseconds. */
  duration?: number;
}

/** Filters of a list of items. `Status`, `CategoryKind` and `ItemType` take the values of `ContentItem`. */
export interface ItemConditions {
  SortType?: number;
  Status?: number;
  UserIDs?: number[];
  CategoryID?: number;
  CategoryType?: number;
  /** Also 3 for items of followed people and 4 for the mixed news feed. */
  CategoryKind?: number;
  ItemType?: number;
  Title?: string;
  /** 1 requests the list of hot items. */
  Label?: number;
  Keywrods?: string;
  NotIDs?: number[];
  /** 1 requests landscape videos only. */
  VideoView?: number;
}

type ItemPage = MainCounts & { List?: ContentItem[] };

export interface RecommendPage extends MainPage {
  VideoView?: number;
  CategoryID?: number;
  CategoryKind?: number;
  /** 1 recommends from all channels, 3 what is related to `ItemID`, 4 from the channel `CategoryID`. */
  RecommendType?: number;
  /** 1 recommends articles, videos and micro headlines, 2 short videos. */
  RecommendKind?: number;
  /** Id of an item for which related ones are wanted. */
  ItemID?: ItemID;
}

/** A contestant of the beauty pageant. */
export interface CorissaEntry {
  ID: number;
  Name: string;
  AreaPlayerImage?: string;
  /** Picture for contestants without a portrait. */
  Rule?: string;
}

export interface ItemCalls {
  '/Item/ItemHandler/GetItems': Call<MainPage & { Conditions: ItemConditions }, ItemPage>;
  /** Lists the items of a category in the service's order. */
  '/Item/ItemHandler/List': Call<MainPage & { Conditions: ItemConditions }, ItemPage>;
  '/Item/ItemHandler/GetItemByID': Call<{ ID: ItemID }, { Item?: ContentItem }>;
  /** Returns the new items in the order of the request. */
  '/Item/ItemHandler/CreateItems': Call<{ ItemsList: Partial<ContentItem>[] }, { List: ContentItem[] }>;
  '/Item/ItemHandler/DeleteItems': Call<{ IDs: number[] }>;
  '/Item/ItemHandler/LikeItem': Call<{ ItemID: ItemID; LikeType: 1 | 2 }>;
  /** `CollectType` 1 adds a favourite, 0 removes it; for programmes 2 does. */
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
  /** Loads a micro headline for editing. */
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
