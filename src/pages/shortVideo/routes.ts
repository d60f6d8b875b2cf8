import type { MicroVideoPlayOptions } from '#/features/shortVideo';
import type { MainPage } from '#/net/contract/call';
import type { ItemConditions } from '#/net/contract/items';
import type { Routes } from '../route';

/** `poster` is the cover of the first video, shown while that loads. */
export type ShortVideoParams = {
  ShortVideoPreview: { videoUrl: string };
  MicroVideoPlayPro: {
    /** The author's ID. */
    userId: number;
    /** The index of the selected video in the previous screen's list. */
    index?: number;
    /** The selected video's ID. The pager starts with this video, or at `index` if it is not found. */
    itemId?: number;
    /** The previous screen's request for the last page that it has loaded. */
    body: MainPage & { Conditions: ItemConditions };
    /** Loads further pages from the recommendations. */
    isRecommend?: boolean;
    recommendPageSize?: number;
    poster?: string;
  };
  MicroVideoAnimatePlay: MicroVideoPlayOptions;
  /** `count` is the index of the first episode to play. */
  ShortPlayWatchAll: { resourceId: number; count?: number; poster?: string };
};

export const shortVideoRoutes: Routes<ShortVideoParams> = {
  ShortVideoPreview: {
    title: '短視頻',
    isBlack: true,
    isPublic: true,
    screen: () => import('./ShortVideoPreviewScreen'),
  },
  MicroVideoPlayPro: { title: '微視頻PRO', isBlack: true, screen: () => import('./MicroVideoPlayProScreen') },
  MicroVideoAnimatePlay: { title: '動畫微視頻', isBlack: true, screen: () => import('./MicroVideoAnimatePlayScreen') },
  ShortPlayWatchAll: {
    title: '短視頻全集',
    isBlack: true,
    screen: () => import('./ShortPlayWatchAllScreen'),
    isPublic: true,
  },
};
