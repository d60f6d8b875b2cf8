import type { Call, MainCounts, MainPage, UnusedCall } from './call';

/** The user's totals; money, coins and points in hundredths. */
export interface WalletTotals {
  TotalAmount: number;
  TotalHashRate: number;
  TotalGold: number;
  TotalHoney: number;
  TotalIntegration: number;
  TotalPaymentAmount: number;
  TotalMIRELCOIN: number;
}

export interface WalletBankCard {
  ID: number;
  /** Four digits; they choose the bank's logo and colour. */
  BankCode: string;
  BankName: string;
  Card: string;
}

/** A wallet address that balance is withdrawn to. */
export interface WalletAddress {
  ID: number;
  Address: string;
  Chain: string;
  CreatedAt: string;
}

/** Totals of the balance treasure, in cents. */
export interface YuebaoTotal {
  YuebaoTotal: number;
  YuebaoTotalIncome: number;
  YuebaoYesterdayIncome: number;
}

/** Token balances and their worth in CNY, as decimal texts. */
export interface CoinTotal {
  BalanceBNB: string;
  BalanceBNBCny: string;
  BalanceMIRELCOIN: string;
  BalanceMIRELCOINCny: string;
  BalanceUSDT: string;
  BalanceUSDTCny: string;
}

/** Where tokens are sent to recharge the token wallet. */
export interface CoinRechargeInfo {
  BscAddress: string;
  Chain: string;
}

export interface CoinBill {
  ID: number;
  /** 1 comes in, everything else goes out. */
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
  /** A decimal text in the token itself. */
  ToAmount: string;
}

/** A line of a bill; amounts in hundredths. */
export interface Bill {
  ID: number;
  Remark: string;
  /** 1 is income. */
  Type: number;
  Amount: number;
  CreatedAt: string;
}

/** `Kind` is a kind of reward or the empty text for all; `Type` 1 income, -1 expense, 0 both. */
interface BillPage extends MainPage {
  Condition: {
    Kind: string;
    Type: 0 | 1 | -1;
    /** When the user last pulled for all bills, in milliseconds. */
    Stamp?: number;
    KindLabel?: string;
    TypeLabel?: string;
  };
}

interface Bills extends Partial<MainCounts> {
  Data?: Bill[];
}

export type DayTotals<Asset extends string> = Record<`Today${Asset}` | `Yesterday${Asset}` | `Total${Asset}`, number>;

/** A record of points or Orlvane coins. */
export interface CoinRecord {
  Describe: string;
  /** 1 is income. */
  Type: number;
  Amount: number;
  /** Seconds. */
  CreateAt: number;
}

/** A withdrawal of Orlvane coins; times in seconds, 0 while none. */
export interface OrlvaneWithdrawal {
  Address: string;
  /** In units of 10^-12. */
  Amount: number;
  Fee: number;
  Describe: string;
  /** 1 under review, 2 approved, 3 rejected, 4 transferred. */
  Status: number;
  CreateAt: number;
  TransferAt: number;
}

/** A withdrawal of balance. */
export interface WithdrawalRecord {
  ID: number;
  /** Empty when the money goes to a bank card. */
  Address: string;
  /** Cents. */
  Amount: number;
  Status: 1 | 2 | 3 | 4;
  RefuseRemark?: string;
  CreatedAt: string;
}

/** Prices in cents. */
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
  /** Cents. */
  Amount: number;
  /** Hundredths of a gold coin. */
  HoneyAmount: number;
}

/** 1 VIP, 2 paid video, 3 blind box, 11 recharge of gold coins, 12 spending of gold coins, 21 partner upgrade. */
export interface PaymentRequest {
  Kind: 1 | 2 | 3 | 11 | 12 | 21;
  Channel?: string;
  VipConfigID?: number;
  VideoID?: number;
  ResourceID?: number;
  BoxesId?: number | string;
  Device?: 1;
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
  /** `Day` is YYYYMMDD; `Type` 0 money moved, 1 income. */
  '/UserHandler/YuebaoBills': Call<MainPage & { Condition: { Day: string; Type: 0 | 1 } }, Bills>;
  '/UserHandler/GetUserIntegral': Call<MainPage, { List?: CoinRecord[]; TodayIntegral?: number }>;
  '/UserHandler/GetUserOrlvane': Call<MainPage, { List?: CoinRecord[]; TodayOrlvane?: number }>;
  '/UserHandler/OrlvaneWithdraw': Call<{ Address: string; Amount: number }>;
  '/UserHandler/GetOrlvaneWithdraw': Call<MainPage, { List?: OrlvaneWithdrawal[] }>;

  '/UserHandler/GetBank': Call<MainPage, Partial<MainCounts> & { Data?: WalletBankCard[] }>;
  '/UserHandler/CreateBank': Call<Omit<WalletBankCard, 'ID'> & { Name: string; Phone: string }>;
  '/UserHandler/DeleteBank': Call<{ ID: number }>;
  '/UserHandler/GetAddress': Call<MainPage, Partial<MainCounts> & { Data?: WalletAddress[] }>;
  '/UserHandler/CreateAddress': Call<Pick<WalletAddress, 'Address' | 'Chain'>>;
  '/UserHandler/DeleteAddress': Call<{ ID: number }>;
  /** `Kind` 1 goes to a wallet address, 2 to a bank card; cents. */
  '/UserHandler/Withdraw': Call<
    { Amount: number } & ({ Kind: 1; UserAddressID: number } | { Kind: 2; UserBankID: number })
  >;
  '/UserHandler/GetWithdraw': Call<MainPage, Partial<MainCounts> & { Data?: WithdrawalRecord[] }>;

  /** `Data` is JSON text with the channel's `credentials`. */
  '/UserHandler/Payment': Call<PaymentRequest, { Data?: string }>;
  '/UserHandler/GetBecomeVipConfig': Call<object, { Data: VipConfig[] }>;
  '/Honey/GetHoneyRechargeConfig': Call<object, { List: HoneyRechargeConfig[] }>;

  '/Wallet/CoinStat': Call<object, { Data?: CoinTotal }>;
  '/Wallet/GetRechargeInfo': Call<object, { Data?: CoinRechargeInfo }>;
  '/Wallet/CoinBills': Call<MainPage & { CoinType: CoinBill['CoinType'] }, Partial<MainCounts> & { Data?: CoinBill[] }>;
  '/Wallet/BSCTransfer': Call<Partial<TokenTransfer>>;
  /** Points times 100. */
  '/Wallet/IntegrationToMIRELCOIN': Call<{ ToAmount: number }>;
  /** `ConvertType` 1 into the treasure, 2 out of it; cents. */
  '/Wallet/YuebaoConvert': Call<{ ConvertType: 1 | 2; ToAmount: number }>;

  '/UserHandler/DccCreateTransaction': UnusedCall;
  '/UserHandler/DccQueryAddressInfo': UnusedCall;
  '/UserHandler/DccQueryAddressMnemonicAndJson': UnusedCall;
  '/UserHandler/PaymentCallback': UnusedCall;
  '/UserHandler/PaymentRecord': UnusedCall;
  '/Util/UtilHandler/GetBank': UnusedCall;
}
