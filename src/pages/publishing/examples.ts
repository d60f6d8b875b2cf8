import type { Examples } from '../route';
import type { PublishingParams } from './routes';

export const examples: Examples<PublishingParams> = {
  microNewsCreate: undefined,
  microNewsDetail: { ID: 4001 },
  microNewsSelf: { ItemInfo: { ID: 2, NickName: '阿梅' } },
  MicroVideoCreate: {},
  DraftBox: { ID: 1 },
  MicroNewsAndVideoCreate: undefined,
  MicroNewsAndVideoPublish: { ID: 1, mediaTitle: '離島一日遊', mediaList: [], initImgMode: 0 },
  dataAssistant: undefined,
  creativeRights: undefined,
  creditScore: undefined,
  creditRecord: undefined,
  chooseShareScope: { type: 1, onConfirm: () => {} },
  SelfMedia: { ID: 2 },
};
