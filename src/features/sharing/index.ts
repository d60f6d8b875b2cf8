export { ModalShare, shareOptions } from './ModalShare';
export { PosterPage } from './PosterPage';
export { handleShare, onShareImage, onWeChatShareImage, shareMiniProgram } from './share';
export { shareAndReport } from './shareAndReport';
export {
  getCommonSharePath,
  getDLUrl,
  getItemSharePath,
  getItemSharePathBijia,
  getItemSharePathJD,
  getLiveAnchorInfoSharePath,
  getLiveNoticeInfoSharePath,
  getLivePlayerSharePath,
  getLiveRecordSharePath,
  getProductShareJd,
  getProductShareSelf,
  getWebviewSharePath,
} from './sharePaths';
export { useSaveToAlbum } from './useSaveToAlbum';
