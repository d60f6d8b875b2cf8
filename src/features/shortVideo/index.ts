export { classification } from './classification';
export {
  type FeedItem,
  feedKey,
  getAppointAttrData,
  getShortPlayAppointAttrData,
  isLandscape,
  type MicroVideo,
  type ShortPlay,
} from './feedItem';
export { getShortCompleteData } from './getShortCompleteData';
export { ShortVideoItem, type ShortVideoItemProps } from './item/ShortVideoItem';
export { likeOfVideo } from './item/likeOfVideo';
export type { ItemTasks } from './item/useSheets';
export { getListedVideos, getRecommendedVideos } from './microVideos';
export { type MicroVideoPlayOptions, onViewMicroVideoPlay } from './onViewMicroVideoPlay';
export { useMicroVideos } from './overlay/useMicroVideos';
export { PagerScreen } from './pager/PagerScreen';
export { type FeedPage, feedPage, useFeedList } from './pager/useFeedList';
export { useMayPlay } from './pager/useMayPlay';
export { VideoPager, type VideoPagerProps } from './pager/VideoPager';
