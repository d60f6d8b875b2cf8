import type { Examples } from '../route';
import type { ShortVideoParams } from './routes';

export const examples: Examples<ShortVideoParams> = {
  ShortVideoPreview: { videoUrl: '/media/micro.mp4' },
  MicroVideoPlayPro: {
    userId: 10002,
    index: 1,
    body: { Offset: 1, Limit: 12, Conditions: { SortType: 1, Status: 2, CategoryType: 1, CategoryKind: 2 } },
  },
  MicroVideoAnimatePlay: {
    isRecommend: true,
    item: {
      shortPlay: false,
      id: 3001,
      uri: '/media/micro.mp4',
      poster: '',
      title: '海邊的黃昏',
      userId: 10002,
      userName: '阿樂',
    },
  },
  ShortPlayWatchAll: { resourceId: 501, count: 2 },
};
