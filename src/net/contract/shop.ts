import type { Call, QueryCall, ShopPage, UnusedCall } from './call';
import type { CertificationRecord, LiveRoomCalls } from './liveRooms';
import type { MallCalls } from './mall';
import type { OrderCalls } from './orders';

export interface ShopProfile {
  id: number;
  name: string;
  avatarUrl: string;
  /** The user's level: 11 ordinary member, 21 and above shop owner, 31 owner of a chain, 32 partner. */
  level: number;
  inviteCode: string;
  fansCount: number;
  liveAuthentication?: CertificationRecord;
  topExpiredAt?: string;
  isOldUser: boolean;
}

export interface ShopStats {
  money: number;
  pollen: number;
  honey: number;
  fan: number;
}

/** An anchor's income from lives, in cents. */
export interface LiveIncome {
  balance: number;
  total: number;
  /** Income that has been paid out. */
  enter: number;
  /** Income that is being transferred to a bank card. */
  freeze: number;
  /** Income that cannot be withdrawn yet. */
  lock: number;
  canWithdraw: number;
}

/** The user's balances, in cents. */
export interface AccountStats {
  money: number;
  anchorMoney: number;
  allRecharge: number;
  allGive: number;
  consumableDeduction: number;
  liveIncome?: LiveIncome;
}

/** Settings of the mall. Its collections of products are given by their ids. */
export interface ShopConfig {
  /** The share of a price that cash red packets can pay, such as 0.2. */
  deductionScale: number;
  /** The collections of best sellers on the mall's home screen, and of recommendations after an order. */
  gather?: { xcxHome: number; recommend?: number };
  /** The collection from which anchors fill their shops. */
  homePage?: { live: number };
  /** `aCon` is the percentage of a gift's price that counts. */
  liveGift?: { aCon?: number };
  /** The collection of selected products on the mall's home screen. */
  pickGatherId: number;
  pollen?: object;
  /** Texts for the kinds of transactions of reward coins, by `kind`. */
  pollenDict?: Record<string, string>;
}

/** A transaction of the cash red packet. */
export interface DeductionRecord {
  id: number;
  /** Type of the transaction; `dict.deductionDetailType` contains the texts. */
  type: number;
  /** Positive for income, negative for spending. */
  change: number;
  /** Absolute amount in cents. */
  amount: number;
  createdAt: string;
}

/** A transaction of reward coins. */
export interface PollenRecord {
  id: number;
  kind: string;
  change: number;
  createdAt: string;
}

export interface FanRecord {
  name: string;
  avatarUrl: string;
  numInvited: number;
  new: boolean | number;
}

/** Totals of the cash red packet, in cents. */
interface DeductionTotals {
  /** The amount that can be spent on orders. */
  consumableDeduction: number;
  lockedDeduction: number;
  totalDeduction: number;
  earnList: DeductionRecord[];
  payList: DeductionRecord[];
}

interface UserCalls {
  'POST /c/tt/token2token': Call<{ token: string }, { token?: string }>;
  'GET /c/my/info': QueryCall<undefined, ShopProfile>;
  'GET /c/stats/my': QueryCall<undefined, ShopStats>;
  'GET /c/stats/my/data': QueryCall<undefined, AccountStats>;
  'GET /c/sysconfigs/all': QueryCall<undefined, ShopConfig>;
  'GET /c/updates': QueryCall<{ deviceId: string; version: string }>;

  'GET /c/deduction': QueryCall<undefined, Pick<DeductionTotals, 'consumableDeduction'>>;
  'GET /c/deduction/details': QueryCall<undefined, DeductionTotals>;
  /** `minId` is the id of the last record shown, or 1 for the first page. `type` is 1 for income, 0 for spending. */
  'GET /c/deduction/list': QueryCall<ShopPage & { minId?: number; type?: 0 | 1 }, DeductionRecord[]>;
  'GET /c/home/pollen': QueryCall<
    undefined,
    { consumable: number; locked: number; total: number; list: PollenRecord[] }
  >;
  /** `minId` is the id of the last record shown, or '' for the first page. */
  'GET /c/pollens': QueryCall<Partial<ShopPage> & { minId?: number | '' }, PollenRecord[]>;
  'GET /c/home/honey': QueryCall<undefined, { allConsumed: number }>;
  'GET /c/home/fan': QueryCall<undefined, { direct: number; newFans: number; list: FanRecord[] }>;

  'POST /c/auth/wechat/app': UnusedCall;
  'POST /c/code/sms': UnusedCall;
  'GET /c/guides': UnusedCall;
  'GET /c/home/money': UnusedCall;
  'POST /c/honeys': UnusedCall;
  'GET /c/honeys': UnusedCall;
  'GET /c/income/my/detail': UnusedCall;
  'GET /c/localtion/info': UnusedCall;
  'POST /c/login/phonenum': UnusedCall;
  'GET /c/moneys': UnusedCall;
  'PUT /c/my/bindAddress': UnusedCall;
  'PUT /c/my/info': UnusedCall;
  'DELETE /c/my/info': UnusedCall;
  'PUT /c/my/inviterCode': UnusedCall;
  'POST /c/signup/phonenum': UnusedCall;
  'GET /c/stats/my/incomeData': UnusedCall;
  'POST /c/users/bindInviteCode': UnusedCall;
  'GET /c/users/inviteCode/:code': UnusedCall;
  'PUT /c/users/updatePhone': UnusedCall;
  'POST /c/wxlite/qr': UnusedCall;
}

/** All calls of the shop service, by method and path. */
export type ShopCalls = UserCalls & LiveRoomCalls & MallCalls & OrderCalls;
