import type { Examples } from '../route';
import type { LiveParams } from './routes';

export const examples: Examples<LiveParams> = {
  livePlayer: { id: 3001 },
  livePlayerGift: { id: 3002 },
  livePlayerRecord: { id: 3004 },
  livePlayerRecordGift: { id: 3005 },
  liveNoticeInfo: { id: 3003 },
  liveShare: { id: 3003 },
  giftLive: undefined,
};
