export { createPager, type FetchPage, type PageRequest, type PagerOptions, type PagerState } from './pager';
export {
  type InfinityList,
  STILL_LOADING,
  useHaveArrived,
  useInfinityList,
  useRefreshing,
  useRequest,
} from './requests';
export { sharePending } from './sharePending';
