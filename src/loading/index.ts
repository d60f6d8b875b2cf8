export { createPager, type FetchPage, type PageRequest, type PagerOptions, type PagerState } from './pager';
export { type InfinityList, useInfinityList, useRequest } from './requests';
export { sharePending } from './sharePending';
