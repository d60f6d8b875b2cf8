import type { Examples } from '../route';
import type { ActivityLiveParams } from './routes';

export const examples: Examples<ActivityLiveParams> = { LiveDetail: { ID: 1 }, activityLive: undefined };
