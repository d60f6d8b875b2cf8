export { ModalShare, shareOptions } from './ModalShare';
export { handleShare, shareMiniProgram } from './share';
export { shareAndReport } from './shareAndReport';
export {
  getCommonSharePath,
  getDLUrl,
  getItemSharePath,
  getItemSharePathJD,
  getLiveAnchorInfoSharePath,
  getLiveNoticeInfoSharePath,
  getLivePlayerSharePath,
  getLiveRecordSharePath,
  getProductShareJd,
  getProductShareSelf,
} from './sharePaths';
