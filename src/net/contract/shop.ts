import type { Call, QueryCall, ShopPage, UnusedCall } from './call';
import type { CertificationRecord, LiveRoomCalls } from './liveRooms';
import type { MallCalls } from './mall';
import type { OrderCalls } from './orders';

export interface ShopProfile {
  id: number;
  name: string;
  avatarUrl: string;
  /** 11 ordinary, 21 and above a shop owner, 31 a chain-shop owner, 32 a partner. */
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

/** What an anchor's lives have earned, in cents. */
export interface LiveIncome {
  balance: number;
  /** All that was ever credited. */
  total: number;
  /** Already paid out. */
  enter: number;
  /** On its way to a bank card. */
  freeze: number;
  /** Credited, but not free yet. */
  lock: number;
  canWithdraw: number;
}

/** Balances in cents. */
export interface AccountStats {
  money: number;
  anchorMoney: number;
  allRecharge: number;
  allGive: number;
  consumableDeduction: number;
  liveIncome?: LiveIncome;
}

export interface ShopConfig {
  deductionScale: number;
  gather?: { xcxHome: number; recommend?: number };
  homePage?: { live: number };
  liveGift?: { aCon?: number };
  pickGatherId: number;
  pollen?: object;
  /** What each kind of reward coins is for. */
  pollenDict?: Record<string, string>;
}

/** A movement of the cash red packet. */
export interface DeductionRecord {
  id: number;
  /** Why; `dict.deductionDetailType` has the texts. */
  type: number;
  /** Its sign tells income from spending. */
  change: number;
  /** Cents, without a sign. */
  amount: number;
  createdAt: string;
}

/** A movement of reward coins. */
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
  new: boolean;
}

/** Cents. */
interface DeductionTotals {
  /** What can be taken off orders. */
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
  /** `minId` continues after the last record shown, and is 1 when there is none. `type` is 1 for income, 0 for spending. */
  'GET /c/deduction/list': QueryCall<ShopPage & { minId?: number; type?: 0 | 1 }, DeductionRecord[]>;
  'GET /c/home/pollen': QueryCall<
    undefined,
    { consumable: number; locked: number; total: number; list: PollenRecord[] }
  >;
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

/** Every call of the shop service, keyed by method and path. */
export type ShopCalls = UserCalls & LiveRoomCalls & MallCalls & OrderCalls;
