export {
  decipherAddress,
  getAnalysisSubtitleURL,
  getFirstVideoUri,
  getVideoDefinition,
  getVideoPreview,
  onSetVideoQuality,
  type VideoQualityOption,
} from './playAddress';
export { VideoDefaultProgress } from './VideoDefaultProgress';
export { BackButton } from './controls/BarButton';
export { LoadingCover, NoSourceCover } from './controls/covers';
export { turnScreen, useFullScreen } from './fullScreen';
export { SoundLayer, useIsSilenced } from './SoundLayer';
export { AnimHeart } from './AnimHeart';
export { TencentVodPlayerView, type VodViewHandle } from './TencentVodPlayerView';
export { TXViewSuper, type TXViewSuperHandle } from './TXViewSuper';
export { KestroShortPlayer } from './short/KestroShortPlayer';
export { ProgressBar } from './short/ProgressBar';
export { ShortVideoPlayer, type ShortVideoPlayerHandle } from './short/ShortVideoPlayer';
export { canShowSubtitles } from './vod/subtitles';
export { usePlayerLimit } from './usePlayerLimit';
export { VodPlayer, type VodPlayerHandle } from './vod/VodPlayer';
