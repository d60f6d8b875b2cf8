import type { Examples } from '../route';
import type { PublishingParams } from './routes';

export const examples: Examples<PublishingParams> = {
  microNewsCreate: undefined,
  MicroVideoCreate: {},
  DraftBox: undefined,
  MicroNewsAndVideoCreate: undefined,
  MicroNewsAndVideoPublish: {
    mediaTitle: '離島一日遊',
    mediaList: [{ type: 'TEXT', content: '趕在日出前上山。' }],
    createTime: 1_780_000_000,
    initChoices: { imgMode: 0, previewList: [] },
  },
  dataAssistant: undefined,
  creativeRights: undefined,
  creditScore: undefined,
  creditRecord: undefined,
  chooseShareScope: { type: 1, onConfirm: () => {} },
};
