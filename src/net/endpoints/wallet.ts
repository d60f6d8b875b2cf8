import { main } from './endpoint';

export const getAmountTotal = main('/UserHandler/AmountStat');
export const getBalanceStat = main('/UserHandler/BalanceStat');
export const getHoneyStat = main('/UserHandler/HoneyStat');
export const getGoldStat = main('/UserHandler/GoldStat');
export const getHashRateStat = main('/UserHandler/HashRateStat');
export const getIntegrationStatTotal = main('/UserHandler/IntegrationStat');
export const getYueBaoTotal = main('/UserHandler/YuebaoStat');
export const getIntegrationStat = main('/Integration/Stat');

export const getBills = main('/UserHandler/Bills');
export const getHoneyBills = main('/UserHandler/HoneyBills');
export const getGoldBills = main('/UserHandler/GoldBills');
export const getHashRateBills = main('/UserHandler/HashRateBills');
export const getIntegrationBills = main('/UserHandler/IntegrationBills');
export const getYuebaoBills = main('/UserHandler/YuebaoBills');

export const getUserIntegral = main('/UserHandler/GetUserIntegral');
export const getUserOrlvane = main('/UserHandler/GetUserOrlvane');
export const orlvaneWithdraw = main('/UserHandler/OrlvaneWithdraw');
export const getOrlvaneWithdraw = main('/UserHandler/GetOrlvaneWithdraw');

export const getBanks = main('/Util/UtilHandler/GetBank');
export const getUserBanks = main('/UserHandler/GetBank');
export const handleCreateBank = main('/UserHandler/CreateBank');
export const handleDeleteBank = main('/UserHandler/DeleteBank');
export const getWalletAddress = main('/UserHandler/GetAddress');
export const handleCreateWalletAddress = main('/UserHandler/CreateAddress');
export const handleDeleteWalletAddress = main('/UserHandler/DeleteAddress');
export const handleUserBalanceWithdraw = main('/UserHandler/Withdraw');
export const getWithdraw = main('/UserHandler/GetWithdraw');

export const postPayment = main('/UserHandler/Payment');
export const postPaymentCallback = main('/UserHandler/PaymentCallback');
export const postPaymentRecord = main('/UserHandler/PaymentRecord');
export const postVipConfig = main('/UserHandler/GetBecomeVipConfig');
export const getHoneyRechargeConfig = main('/Honey/GetHoneyRechargeConfig');

export const getCoinStat = main('/Wallet/CoinStat');
export const getCoinRechargeInfo = main('/Wallet/GetRechargeInfo');
export const getCoinBills = main('/Wallet/CoinBills');
export const toWalletBSCTransfer = main('/Wallet/BSCTransfer');
export const toIntegrationToMIRELCOIN = main('/Wallet/IntegrationToMIRELCOIN');
export const toYuebaoConvert = main('/Wallet/YuebaoConvert');
