import type { Examples } from '../route';
import type { ArticleParams } from './routes';

export const examples: Examples<ArticleParams> = {
  ArticleDetail: { ID: 1501 },
  Reply: {
    TargetType: 6,
    id: 1001,
    item: {
      ID: 1001001,
      TargetID: 1001,
      Content: '文中的數字有出處嗎？想拿去做課堂報告。',
      CommentTime: 1767225600,
      CommentCount: 7,
      LightCount: 12,
      LightStatus: 1,
    },
  },
  VideoDetail: { ID: 2001 },
  microNewsDetail: { ID: 4004 },
  hotDetailScreen: { ID: 1001, num: 4 },
};
