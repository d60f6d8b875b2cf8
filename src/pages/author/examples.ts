import type { Examples } from '../route';
import type { AuthorParams } from './routes';

export const examples: Examples<AuthorParams> = {
  microNewsSelf: { ItemInfo: { ID: 10004, NickName: '黃子軒' } },
  MySubscription: { type: 1 },
  Ip: { id: '10002', userName: '陳志遠' },
  SelfMedia: { ID: 10002 },
};
