import type { Routes } from '../route';

export type AuthorParams = {
  /** `type` is sent as `Kind` when the user follows or unfollows somebody in the list. */
  MySubscription: { type?: number | string } | undefined;
  /** Opened by web pages. A missing portrait or name is taken from the account. */
  microNewsSelf: { ItemInfo: { ID: number | string; Portrait?: string; NickName?: string } } | undefined;
  /** Opened by web pages. Name and portrait are shown until the account has loaded. */
  Ip: { id?: number | string; userName?: string; portrait?: string } | undefined;
  /** `categoriesId` is unused: the page always opens with its first tab. */
  SelfMedia: { ID: number | string | undefined; categoriesId?: number };
};

export const authorRoutes: Routes<AuthorParams> = {
  microNewsSelf: { title: '微頭條主頁', screen: () => import('./MicroNewsSelfScreen') },
  MySubscription: { title: '我的關註', screen: () => import('./MySubscriptionScreen') },
  Ip: { title: '自媒體詳情', screen: () => import('./IpProfileScreen'), isPublic: true },
  SelfMedia: { title: '自媒體', screen: () => import('./SelfMediaScreen'), isPublic: true, gestureEnabled: false },
};
