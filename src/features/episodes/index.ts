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
export { askPlayRights, checkPlayRights, isPlayRefused, playCheckBody, whileOpening } from './playRights';
export { getVideoPlayUri, handleGoldCoinPayment, handleVipPayment } from './payToWatch';
export { ADDRESS_FAILURE, handleSelectedShortDramas, onBuyBulkShortPlay } from './unlock';
