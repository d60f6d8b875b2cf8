import type { ShopBankCard, SupportedBank } from '#/net/contract/orders';
import type { WalletAddress, WalletBankCard } from '#/net/contract/wallet';
import type { PictureSource } from '#/platform/views/Picture';
import type { Routes } from '../route';
import type { TargetKind } from './balanceWithdrawal/rules';

/** `isSelect` turns the list into a selection of one row; `onDelete` receives the ID of a deleted one. */
type Choosing<Row> = { isSelect?: boolean; onSelect?: (row: Row) => void; onDelete?: (ID: number) => void } | undefined;

export type WalletParams = {
  vip: { callback?: () => void } | undefined;
  liveIncome: undefined;
  selfRecharge: undefined;
  userAccount: undefined;
  bankCardBind: { refresh?: () => void } | undefined;
  bankCardList: { onChange?: (card: ShopBankCard) => void; onDelete?: (id: number) => void } | undefined;
  /** `onChange` receives the selected bank, with its logo if the app has one. */
  bankCardSupport: { onChange?: (bank: SupportedBank & { icon?: PictureSource }) => void } | undefined;
  cashWithdrawal: undefined;
  cashWithdrawalList: undefined;
  cashWithdrawalStatus: undefined;
  purchaseHoney: { isTaskRecharge?: boolean } | undefined;
  walletMax: undefined;
  walletMaxAddress: Choosing<WalletAddress>;
  /** `type` is the number of an asset in `bills/assets.ts`. */
  walletMaxDetail: { type: number; name: string };
  WalletMaxDetailPro: undefined;
  /** `onSelect` receives the selected card, with its bank's logo if the app has one. */
  BankCardBindPro: Choosing<WalletBankCard & { icon?: PictureSource }>;
  WithdrawalRecords: undefined;
  BankCardWithdrawal: { kind: TargetKind };
  /** 1 moves money into the balance treasure, 0 out of it. */
  WalletTransfer: { value: 0 | 1 };
  WalletBalance: undefined;
  /** `scrollIndex` is the tab that opens first: 0 transfers, 1 earnings. */
  WalletBalanceDetail: { scrollIndex?: number } | undefined;
  TradingRules: undefined;
  HoneyRechargeRecords: undefined;
};

export const walletRoutes: Routes<WalletParams> = {
  vip: { title: '會員開通', needsUser: true, screen: () => import('./vip/VipPurchaseScreen') },
  liveIncome: { title: '直播收益', screen: () => import('./income/LiveIncomeScreen') },
  selfRecharge: { title: '充值', screen: () => import('./recharge/SelfRechargeScreen') },
  userAccount: { title: '賬戶余額', screen: () => import('./income/UserAccountScreen') },
  bankCardBind: { title: '綁卡', screen: () => import('./incomeCards/BankCardBindScreen') },
  bankCardList: { title: '我的銀行卡', screen: () => import('./incomeCards/BankCardListScreen') },
  bankCardSupport: { title: '支持銀行', screen: () => import('./banks/BankCardSupportScreen') },
  cashWithdrawal: { title: '提現', screen: () => import('./incomeWithdrawal/CashWithdrawalScreen') },
  cashWithdrawalList: { title: '提現記錄', screen: () => import('./incomeWithdrawal/CashWithdrawalListScreen') },
  cashWithdrawalStatus: { title: '提現', screen: () => import('./incomeWithdrawal/CashWithdrawalStatusScreen') },
  purchaseHoney: { title: '充值金幣', screen: () => import('./goldCoins/RechargeScreen') },
  walletMax: { title: '我的錢包', screen: () => import('./center/WalletMaxScreen') },
  walletMaxAddress: { title: '錢包地址', screen: () => import('./balanceAddresses/WalletMaxAddressScreen') },
  walletMaxDetail: { title: '資產明細', screen: () => import('./bills/WalletMaxDetailScreen') },
  WalletMaxDetailPro: { title: '賬單明細', screen: () => import('./bills/WalletMaxDetailProScreen') },
  BankCardBindPro: { title: '我的銀行卡', screen: () => import('./balanceCards/BankCardBindProScreen') },
  WithdrawalRecords: { title: '提現記錄', screen: () => import('./balanceWithdrawal/WithdrawalRecordsScreen') },
  BankCardWithdrawal: { title: '提現到銀行卡', screen: () => import('./balanceWithdrawal/BankCardWithdrawalScreen') },
  WalletTransfer: { title: '資產劃轉', screen: () => import('./treasure/WalletTransferScreen') },
  WalletBalance: { title: '余額寶', screen: () => import('./treasure/WalletBalanceScreen') },
  WalletBalanceDetail: { title: '我的余額寶', screen: () => import('./treasure/WalletBalanceDetailScreen') },
  TradingRules: { title: '交易規則', screen: () => import('./treasure/TradingRulesScreen') },
  HoneyRechargeRecords: { title: '金幣充值記錄', screen: () => import('./bills/HoneyRechargeRecordsScreen') },
};
