export { ArticleItemTwo } from './ArticleItemTwo';
export { VideoItemTwo } from './VideoItemTwo';
