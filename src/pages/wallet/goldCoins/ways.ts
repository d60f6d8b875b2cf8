import { BALANCE, PAYMENT_WAY_LIST } from '#/utils/constants';
import type { Way } from '../components/PaymentWays';
import { purse } from '../icons';

const [wechat, alipay, paypal] = PAYMENT_WAY_LIST;

export const ways: readonly Way[] = [
  { ...alipay, label: '支付寶\u3000' },
  wechat,
  { id: BALANCE, label: '余額支付', icon: { name: purse, color: '#F5A623' } },
  paypal,
];
