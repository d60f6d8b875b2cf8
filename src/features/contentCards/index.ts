export { ArticleItemFive } from './ArticleItemFive';
export { ArticleItemOne, ArticleItemThree, ArticleItemTwo } from './ArticleItems';
export { CardFacts } from './CardFacts';
export { CardFrame } from './CardFrame';
export { CardMicroNews } from './CardMicroNews';
export { CardMicroVideo } from './CardMicroVideo';
export {
  articlePicture,
  isMicroVideo,
  isOwnItem,
  isSelfMedia,
  isUnderReview,
  isVideo,
  selfMediaBlocks,
  videoCover,
} from './contentItem';
export { showOwnItemMenu } from './deleteItem';
export { ModalNFT, type ModalNFTHandle } from './ModalNFT';
export { NFTEntrance } from './NFTEntrance';
export { askWhyDisliked } from './NotInterestedButton';
export { openItem, routeOf } from './openItem';
export { PostHeader } from './PostHeader';
export { SelfMediaContent } from './SelfMediaContent';
export { VideoItemThree } from './VideoItemThree';
export { VideoItemTwo } from './VideoItemTwo';
export { VideoPoster } from './VideoPoster';
