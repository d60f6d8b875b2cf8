import type { Examples } from '../route';
import type { CloudParams } from './routes';

export const examples: Examples<CloudParams> = {
  Cloud: undefined,
  cloudShare: undefined,
  cloudType: { label: '視頻', FileType: 'video' },
  cloudShareDetail: { id: 1 },
};
