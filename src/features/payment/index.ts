export { ActionSheetPay, askShopWay } from './ActionSheetPay';
export { canAfford, storedBalance } from './canAfford';
export { ModalPayPassword } from './ModalPayPassword';
export { loadEvidence } from './outcome';
export { handlePay, handlePayProduct, handlePayRechange } from './payment';
export { payAlone } from './payAlone';
export { getChannel } from './paymentApps';
export { handlePaypal, payByPaypal } from './paypal';
export { wasPaid } from './payOnce';
export { listedDeed, loadOrder, orderKey, orderPayment } from './purchases';
export { QuickAmounts } from './QuickAmounts';
export { spend, spendAtMain, type SpendOptions } from './spend';
export { handleChargeImmediatePayment } from './videoPayment';
export { useFreshWallet } from './useFreshWallet';
export {
  getCoinInfo,
  getCoinTotal,
  getUserBankList,
  getUserWalletAddressList,
  getUserWalletBalance,
  getYueBaoData,
} from './wallet';
export { defaultWay, isServed } from './ways';
export { reloadLater, whileBooked } from './whileBooked';
