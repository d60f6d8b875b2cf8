export {
  getOfferedEpisodes,
  getPurchasedFilterArray,
  getShortReduxItem,
  loadEpisodeAddresses,
  NO_EPISODE,
  PERMISSION,
  setUnLockAllVideoUrlsAction,
  updateEpisodes,
} from './episodes';
export { askPlayRefused, checkPlayRights, isPlayRefused } from './playRights';
export { getVideoPlayUri, handleGoldCoinPayment, handleVipPayment } from './payToWatch';
export { ADDRESS_FAILURE, handleSelectedShortDramas, loadBought, onBuyBulkShortPlay } from './unlock';
