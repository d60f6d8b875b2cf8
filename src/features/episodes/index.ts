export {
  getOfferedEpisodes,
  getPurchasedFilterArray,
  getShortReduxItem,
  loadEpisodeAddresses,
  PERMISSION,
  setUnLockAllVideoUrlsAction,
} from './episodes';
export { isPlayRefused, checkPlayRights, playCheckBody } from './playRights';
export { getVideoPlayUri, handleGoldCoinPayment, handleVipPayment } from './payToWatch';
export { ADDRESS_FAILURE, handleSelectedShortDramas, onBuyBulkShortPlay } from './unlock';
