import type { UserInfo } from './account';
import type { Call, MainCounts, MainPage } from './call';
import type { ItemID } from './items';

/** For each task: how often it was done, how often it has to be done, and its reward. */
type Counters<Task extends string> = Record<Task | `${Task}Total`, number> & Partial<Record<`${Task}HashRate`, number>>;

export type DailyTaskReward = Counters<'WatchLive'> & Partial<Counters<'Attention' | 'Comment' | 'Like'>>;
export type FirstTaskReward = Counters<'BecomeBee' | 'Comment' | 'Like' | 'UploadVideo' | 'GiveVideo' | 'Recharge'>;

/**
 * The user's behaviour with an item. `Code` is the encrypted JSON text of the other fields, as protection against
 * forgery.
 */
export interface ItemBehavior {
  Code: string;
  ItemID: ItemID;
  /** `browse` reports that the item was opened, `browsing` that it was viewed for some time. */
  BhvType: 'browse' | 'browsing' | 'like' | 'unlike' | 'comment' | 'collect' | 'share';
  ItemType?: 'news' | 'video' | 'microNews' | 'screen';
}

export interface BeeStat {
  TeamCount: number;
  RecommendCount: number;
  /** Members of the team whom the user has not recommended. */
  SlideCount: number;
  BeeLevel?: number;
  RecommendUser?: Pick<UserInfo, 'NickName'>;
  SlideUser?: Pick<UserInfo, 'NickName'>;
}

export type BeeFan = Pick<UserInfo, 'ID' | 'NickName' | 'Portrait'> & { CreateAt: string };

/** Requirements and benefits of a partner level; the index in the list is the level. */
export interface BeeLevel {
  /** Fee in hundredths of a gold coin. */
  UpgradeFee: number;
  /** Required amount in hundredths of HK$. */
  UpgradeCondition: number;
  AdminReward: string;
  EnjoymentLevel: number;
  HashRateRatio?: number;
  IntegralExchangeRatio?: number;
  NodeReward?: number;
  P2PEstimatedIncome?: number;
}

export interface TaskCalls {
  '/UserHandler/TaskReward': Call<
    object,
    { Data: { DailyTaskReward?: DailyTaskReward; FirstTaskReward?: FirstTaskReward } }
  >;
  /** Returns the points earned by the report. */
  '/Item/ItemHandler/BhvStat': Call<ItemBehavior, { GetScore?: number }>;
  '/UserHandler/Behavior': Call<{ Code: string; BhvType: 'WatchLive' }>;
  /** Counts that the user has shared a blind box. */
  '/UserHandler/SetBoxesInfo': Call<object>;

  '/Bee/LevelConfigs': Call<object, { Data?: BeeLevel[] }>;
  '/UserHandler/GetBeeStat': Call<object, { Data?: BeeStat }>;
  '/UserHandler/GetBeeFans': Call<MainPage, MainCounts & { Data?: BeeFan[] }>;
  /** Reserves an offer of the operation centres. */
  '/UserHandler/ApplyNodeVIP': Call<{ Kind: number; Address: string; Name: string; Phone: string; Region: number }>;
}
