export { ActionSheetPay } from './ActionSheetPay';
export { handleChargeImmediatePayment } from './handleChargeImmediatePayment';
export { ModalPayPassword } from './ModalPayPassword';
export {
  AliPay,
  getAliPayInstalled,
  handleGoToDownload,
  handlePay,
  handlePaypal,
  handlePayProduct,
  handlePayRechange,
  WxPay,
} from './payment';
export {
  getCoinInfo,
  getCoinTotal,
  getUserBankList,
  getUserWalletAddressList,
  getUserWalletBalance,
  getYueBaoData,
} from './wallet';
