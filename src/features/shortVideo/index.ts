export { classification } from './classification';
export {
  type FeedItem,
  getAppointAttrData,
  getShortPlayAppointAttrData,
  type MicroVideoItem,
  type ShortPlayItem,
} from './feedItem';
export { getShortCompleteData } from './getShortCompleteData';
export { type MicroVideoPlayOptions, onViewMicroVideoPlay } from './onViewMicroVideoPlay';
export { setShortSelectActions, storeFeedItems } from './storeFeedItems';
