import type { Examples } from '../route';
import type { BroadcastParams } from './routes';

export const examples: Examples<BroadcastParams> = {
  liveCreate: undefined,
  liveRecordList: undefined,
  liveNoticeInfoMe: { id: 3009 },
  livePusher: { liveId: '3009' },
  livePusherGift: { liveId: 3008 },
};
