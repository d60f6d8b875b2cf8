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
    initChoices: {
      categoryInfo: { value: 22, label: '資訊' },
      options: [{ type: 1, label: '是否原創', isChecked: true }],
      scope: { type: 1, label: '公開', desc: '所有人可見', isChecked: true },
    },
  },
  dataAssistant: undefined,
  creativeRights: undefined,
  creditScore: undefined,
  creditRecord: undefined,
  chooseShareScope: { type: 1, onConfirm: () => {} },
};
