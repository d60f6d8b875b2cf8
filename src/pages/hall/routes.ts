import type { ResourceID, StarRecord } from '#/net/contract/hall';
import type { Category } from '#/net/contract/items';
import type { Routes } from '../route';

export type HallParams = {
  /** `item` is the initially selected section, `category` the initially selected category. */
  Classify: { item?: Category; category?: Partial<Category> } | undefined;
  /**
   * `poster` is shown until the programme's video runs. The last three are unused: the playback position comes from the
   * programme's own record.
   */
  HallDetailScreen: {
    CurrentID: ResourceID;
    poster?: string;
    SerialNO?: number;
    CurrentEpisodeID?: number;
    SeekTime?: number;
  };
  /** `playSource` is the video's address, `current` its position in seconds. */
  lbPlayer: { res?: { playSource?: string; current?: number } } | undefined;
  videoHistory: undefined;
  actorCenter: undefined;
  actorDetail: { item: StarRecord };
  uploadSubtitles: { sourceId: ResourceID };
};

export const hallRoutes: Routes<HallParams> = {
  Classify: { title: '放映廳篩選', isPublic: true, screen: () => import('./ClassifyScreen') },
  HallDetailScreen: {
    title: '放映廳詳情',
    isBlack: true,
    isPublic: true,
    gestureEnabled: false,
    screen: () => import('./HallDetailScreen'),
  },
  lbPlayer: { title: '投屏電視設備', isPublic: true, screen: () => import('./LbPlayerScreen') },
  videoHistory: { title: '播放記錄', needsUser: true, screen: () => import('./VideoHistoryScreen') },
  actorCenter: { title: '藝人', isPublic: true, screen: () => import('./ActorCenterScreen') },
  actorDetail: { title: '藝人詳情', isPublic: true, screen: () => import('./ActorDetailScreen') },
  uploadSubtitles: { title: '上傳字幕', screen: () => import('./UploadSubtitlesScreen') },
};
