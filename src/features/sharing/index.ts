export { ModalShare } from './ModalShare';
export { PosterPage } from './PosterPage';
export { handleShare, onShareImage, shareMiniProgram } from './share';
export { shareAndReport } from './shareAndReport';
export { getProductShareSelf } from './sharePaths';
export { useSaveToAlbum } from './useSaveToAlbum';
