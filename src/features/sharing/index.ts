export { ModalShare, shareOptions } from './ModalShare';
export { handleShare, onShareImage, shareMiniProgram } from './share';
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
