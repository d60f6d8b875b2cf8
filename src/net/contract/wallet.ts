import type { Call, MainCounts, MainPage, UnusedCall } from './call';

/** The user's balances; money, gold coins and points are in hundredths. */
export interface WalletTotals {
  TotalAmount: number;
  TotalHashRate: number;
  /** The total of gold coins, as is `TotalHoney`. */
  TotalGold: number;
  TotalHoney: number;
  TotalIntegration: number;
  TotalPaymentAmount: number;
  /** In whole tokens. */
  TotalMIRELCOIN: number;
}

export interface WalletBankCard {
  ID: number;
  /** The four-digit code of the bank, which determines its logo and colour. */
  BankCode: string;
  BankName: string;
  Card: string | number;
}

/** A wallet address to which the user can withdraw money. */
export interface WalletAddress {
  ID: number;
  Address: string;
  Chain: string;
  CreatedAt: string;
}

/** Totals of the balance treasure (餘額寶), in cents. */
export interface YuebaoTotal {
  YuebaoTotal: number;
  YuebaoTotalIncome: number;
  YuebaoYesterdayIncome: number;
}

/** Balances of tokens and their value in CNY, as decimal texts. */
export interface CoinTotal {
  BalanceBNB: string;
  BalanceBNBCny: string;
  BalanceMIRELCOIN: string;
  BalanceMIRELCOINCny: string;
  BalanceUSDT: string;
  BalanceUSDTCny: string;
}

/** Address and network for depositing tokens. */
export interface CoinRechargeInfo {
  BscAddress: string;
  Chain: string;
}

export interface CoinBill {
  ID: number;
  /** Direction of the transaction: 1 incoming, otherwise outgoing. */
  Type: number;
  Amount: string;
  CoinType: 'MIRELCOIN' | 'BNB' | 'USDT';
  From: string;
  To: string;
  NetworkFee: string;
  Gas: string;
  Remark: string;
  CreatedAt: string;
}

export interface TokenTransfer {
  CoinType: CoinBill['CoinType'];
  PayPassword: string;
  ToAddress: string;
  /** Amount in tokens, as a decimal text. */
  ToAmount: string;
}

/** A transaction in a bill; amounts are in hundredths. */
export interface Bill {
  ID: number;
  Remark: string;
  /** 1 for income. */
  Type: number;
  Amount: number;
  CreatedAt: string;
}

/** `Kind` is a kind of reward, or '' for all. `Type`: 1 income, -1 expense, 0 both. */
interface BillPage extends MainPage {
  Condition: {
    Kind: string;
    Type: 0 | 1 | -1;
    /** When the user last refreshed the list of all bills, in epoch milliseconds. */
    Stamp?: number;
    KindLabel?: string;
    TypeLabel?: string;
  };
}

type Bills = MainCounts & { Data?: Bill[] };

export type DayTotals<Asset extends string> = Record<`Today${Asset}` | `Yesterday${Asset}` | `Total${Asset}`, number>;

/** A transaction of points or Orlvane coins. */
export interface CoinRecord {
  Describe: string;
  /** 1 for income. */
  Type: number;
  /** Number of points, or of units of 10^-12 Orlvane coins. */
  Amount: number;
  /** Time of the transaction in epoch seconds. */
  CreateAt: number;
}

/** A withdrawal of Orlvane coins; amounts are in units of 10^-12, times in epoch seconds, or 0 when unset. */
export interface OrlvaneWithdrawal {
  Address: string;
  Amount: number;
  Fee: number;
  Describe: string;
  /** State of the withdrawal: 1 under review, 2 approved, 3 rejected, 4 transferred. */
  Status: number;
  CreateAt: number;
  TransferAt: number;
}

/** A withdrawal of money. */
export interface WithdrawalRecord {
  ID: number;
  /** Target wallet address; '' for a withdrawal to a bank card. */
  Address: string;
  /** Amount in cents. */
  Amount: number;
  /** State of the withdrawal, as in `OrlvaneWithdrawal`. */
  Status: 1 | 2 | 3 | 4;
  RefuseRemark?: string;
  CreatedAt: string;
}

/** VIP plans; prices are in cents. */
export interface VipConfig {
  ID: number;
  Name: string;
  Price: number;
  ShowPrice: number;
  LocalCurrency: string;
  LocalCurrencyPrice: number;
}

export interface HoneyRechargeConfig {
  ID: number;
  /** Price in cents. */
  Amount: number;
  /** The gold coins for this price, in hundredths. */
  HoneyAmount: number;
}

export interface PaymentRequest {
  /** 1 VIP, 2 paid video, 3 blind box, 11 purchase of gold coins, 12 spending of gold coins, 21 partner upgrade. */
  Kind: 1 | 2 | 3 | 11 | 12 | 21;
  Channel?: string;
  VipConfigID?: number;
  VideoID?: number;
  ResourceID?: number;
  BoxesId?: number | string;
  Device?: 1;
  /** Amount in cents for which the user buys gold coins, in place of a `HoneyRechargeConfigID`. */
  HoneyPrice?: number;
  HoneyRechargeConfigID?: number;
}

export interface WalletCalls {
  '/UserHandler/AmountStat': Call<object, { Data: WalletTotals }>;
  '/UserHandler/BalanceStat': Call<object, { Data: DayTotals<'Balance'> }>;
  '/UserHandler/HoneyStat': Call<object, { Data: DayTotals<'Honey'> }>;
  '/UserHandler/GoldStat': Call<object, { Data: DayTotals<'Gold'> }>;
  '/UserHandler/HashRateStat': Call<object, { Data: DayTotals<'HashRate'> }>;
  '/UserHandler/IntegrationStat': Call<object, { Data: DayTotals<'Integration'> }>;
  '/UserHandler/YuebaoStat': Call<object, { Data?: YuebaoTotal }>;
  '/Integration/Stat': Call<object, { Data: { TotalIntegration: number; RewardTotalIntegration: number } }>;

  '/UserHandler/Bills': Call<BillPage, Bills>;
  '/UserHandler/HoneyBills': Call<BillPage, Bills>;
  '/UserHandler/GoldBills': Call<BillPage, Bills>;
  '/UserHandler/HashRateBills': Call<BillPage, Bills>;
  '/UserHandler/IntegrationBills': Call<BillPage, Bills>;
  /** `Day` is given as YYYYMMDD. `Type`: 0 transfers, 1 income. */
  '/UserHandler/YuebaoBills': Call<MainPage & { Condition: { Day: string; Type: 0 | 1 } }, Bills>;
  '/UserHandler/GetUserIntegral': Call<MainPage, { List?: CoinRecord[]; TodayIntegral?: number }>;
  '/UserHandler/GetUserOrlvane': Call<MainPage, { List?: CoinRecord[]; TodayOrlvane?: number }>;
  '/UserHandler/OrlvaneWithdraw': Call<{ Address: string; Amount: number }>;
  '/UserHandler/GetOrlvaneWithdraw': Call<MainPage, { List?: OrlvaneWithdrawal[] }>;

  '/UserHandler/GetBank': Call<MainPage, MainCounts & { Data?: WalletBankCard[] }>;
  '/UserHandler/CreateBank': Call<Omit<WalletBankCard, 'ID'> & { Name: string; Phone: string }>;
  '/UserHandler/DeleteBank': Call<{ ID: number }>;
  '/UserHandler/GetAddress': Call<MainPage, MainCounts & { Data?: WalletAddress[] }>;
  '/UserHandler/CreateAddress': Call<Pick<WalletAddress, 'Address' | 'Chain'>>;
  '/UserHandler/DeleteAddress': Call<{ ID: number }>;
  /** `Kind`: 1 withdraws to a wallet address, 2 to a bank card. The amount is in cents. */
  '/UserHandler/Withdraw': Call<
    { Amount: number } & ({ Kind: 1; UserAddressID: number } | { Kind: 2; UserBankID: number })
  >;
  '/UserHandler/GetWithdraw': Call<MainPage, MainCounts & { Data?: WithdrawalRecord[] }>;

  /** `Data` is a JSON text with the `credentials` for the payment method. */
  '/UserHandler/Payment': Call<PaymentRequest, { Data?: string }>;
  '/UserHandler/GetBecomeVipConfig': Call<object, { Data: VipConfig[] }>;
  '/Honey/GetHoneyRechargeConfig': Call<object, { List: HoneyRechargeConfig[] }>;

  '/Wallet/CoinStat': Call<object, { Data?: CoinTotal }>;
  '/Wallet/GetRechargeInfo': Call<object, { Data?: CoinRechargeInfo }>;
  '/Wallet/CoinBills': Call<MainPage & { CoinType: CoinBill['CoinType'] }, MainCounts & { Data?: CoinBill[] }>;
  /** Refused unless all fields are given. */
  '/Wallet/BSCTransfer': Call<Partial<TokenTransfer>>;
  /** `ToAmount` is the number of points times 100. */
  '/Wallet/IntegrationToMIRELCOIN': Call<{ ToAmount: number }>;
  /** `ConvertType`: 1 moves money into the treasure, 2 out of it. The amount is in cents. */
  '/Wallet/YuebaoConvert': Call<{ ConvertType: 1 | 2; ToAmount: number }>;

  '/UserHandler/DccCreateTransaction': UnusedCall;
  '/UserHandler/DccQueryAddressInfo': UnusedCall;
  '/UserHandler/DccQueryAddressMnemonicAndJson': UnusedCall;
  '/UserHandler/PaymentCallback': UnusedCall;
  '/UserHandler/PaymentRecord': UnusedCall;
  '/Util/UtilHandler/GetBank': UnusedCall;
}
