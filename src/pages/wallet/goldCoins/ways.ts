import type { IconDrawing } from '#/assets/drawing';
import type { IconName } from '#/assets/icons';
import { ALIPAY, BALANCE, type PaymentWay, PAYPAL, WECHAT } from '#/utils/constants';
import { purse } from '../icons';

interface Way {
  id: PaymentWay;
  label: string;
  icon: IconName | IconDrawing;
  color: string;
}

export const ways: readonly Way[] = [
  { id: ALIPAY, label: '支付寶\u3000', icon: 'alipay-square', color: '#1E9FF0' },
  { id: WECHAT, label: '微信支付', icon: 'wechat', color: '#4CB34F' },
  { id: BALANCE, label: '余額支付', icon: purse, color: '#F5A623' },
  { id: PAYPAL, label: 'PayPal支付', icon: 'paypal', color: '#0F5DAB' },
];
