import { randomBytes } from 'node:crypto';
import { refuse } from '../service';
import type { User, World } from '../world';
import { book } from './ledger';
import type { Payment } from './records';

interface Purchase extends Pick<Payment, 'title' | 'amount' | 'deliver'> {
  channel: string;
}

/** Starts a payment and returns the data for the payment SDK. Payments from the balance succeed at once. */
export function pay(world: World, user: User, { channel, ...purchase }: Purchase) {
  if (channel === 'balance') {
    book(world, user, { asset: 'Amount', amount: -purchase.amount, kind: 'PAYMENT', remark: purchase.title });
    purchase.deliver();
    return undefined;
  }
  const id = `KS${world.now()}${randomBytes(3).toString('hex')}`;
  world.payments.push({ id, isPaid: false, ...purchase });
  const sign = randomBytes(16).toString('hex');
  switch (channel) {
    case 'eft_wechat_hk':
      return {
        partnerid: '1500000001',
        prepayid: id,
        noncestr: sign,
        sign,
        timestamp: String(Math.floor(world.now() / 1000)),
      };
    case 'eft_alipay_cn':
    case 'eft_alipay_hk':
      return new URLSearchParams({
        out_trade_no: id,
        subject: purchase.title,
        total_amount: (purchase.amount / 100).toFixed(2),
        sign,
      }).toString();
    case 'paypal':
      return { clientId: 'kestro-sandbox', currency: 'HKD', paypalId: id };
    default:
      return refuse(1001, '不支援的支付方式');
  }
}

/** Completes a payment, as the payment company's callback does. */
export function settle(world: World, id: string) {
  const payment = world.payments.find((one) => one.id === id);
  if (!payment || payment.isPaid) return;
  payment.isPaid = true;
  payment.deliver();
}
