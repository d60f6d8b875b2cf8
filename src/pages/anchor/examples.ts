import type { Examples } from '../route';
import type { AnchorParams } from './routes';

export const examples: Examples<AnchorParams> = {
  liveAnchorInfo: { userId: 10013 },
  liveAnchorCertification: undefined,
  liveAnchorUserinfo: { id: 3007, userId: 10017 },
  liveAnchorFans: { type: 1 },
  liveCenter: undefined,
};
