export { ActionSheetPay } from './ActionSheetPay';
export { ModalPayPassword } from './ModalPayPassword';
export { type PaymentOptions, type PaymentOutcome, spend, spendAtMain, whenPaid } from './outcome';
export { handleChargeImmediatePayment, payForVideo } from './payForVideo';
export { handlePay, handlePaypal, handlePayProduct, handlePayRechange, pay, payOrders, payRecharge } from './payment';
export { AliPay, getAliPayInstalled, handleGoToDownload, WxPay } from './paymentApps';
export { payByPaypal } from './paypal';
export { QuickAmounts } from './QuickAmounts';
export { useFreshWallet } from './useFreshWallet';
export {
  getCoinInfo,
  getCoinTotal,
  getUserBankList,
  getUserWalletAddressList,
  getUserWalletBalance,
  getYueBaoData,
} from './wallet';
export { whileBooked } from './whileBooked';
