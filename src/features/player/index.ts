export {
  decipherAddress,
  formatUrl,
  getAnalysisSubtitleURL,
  getFirstVideoUri,
  getPlayMediaType,
  getVideoDefinition,
  getVideoPreview,
  onSetVideoQuality,
  type VideoQualityOption,
} from './playAddress';
export { VideoDefaultProgress } from './VideoDefaultProgress';
