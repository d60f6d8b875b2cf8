import { useState } from 'react';
import { handleGoldCoinPayment, handleVipPayment } from '#/features/episodes';
import {
  ActionSheetPay,
  handleChargeImmediatePayment,
  handlePay,
  handlePaypal,
  ModalPayPassword,
} from '#/features/payment';
import { Asking } from '../components/Asking';
import { Example, Tries } from '../components/Example';

const vipOrder = { Kind: 1, VipConfigID: 1 } as const;

export default function Payments() {
  const [outcome, setOutcome] = useState<unknown>();
  const [password, setPassword] = useState<string>();
  const [isOpen, setOpen] = useState(false);

  const showOutcome = (payment: Promise<unknown>) => {
    setOutcome('pending');
    payment.then((answer) => setOutcome(answer ?? 'done')).catch(() => setOutcome('failed'));
  };

  return (
    <>
      <Asking title="ActionSheetPay" questions={{ open: () => ActionSheetPay().then(({ value }) => value) }} />
      <Example title="ModalPayPassword" answer={password}>
        <Tries tries={{ open: () => setOpen(true) }} />
        <ModalPayPassword
          title="請輸入安全密碼"
          isVisible={isOpen}
          onClose={() => setOpen(false)}
          onConfirm={(digits) => {
            setPassword(digits);
            setOpen(false);
          }}
        />
      </Example>
      <Example title="handlePay, handlePaypal, handleChargeImmediatePayment" answer={outcome}>
        <Tries
          tries={{
            WeChat: () => showOutcome(handlePay('wechat', vipOrder)),
            Alipay: () => showOutcome(handlePay('alipay', vipOrder)),
            balance: () => showOutcome(handlePay('balance', vipOrder)),
            PayPal: () => showOutcome(handlePaypal({ ...vipOrder, Channel: 'paypal' })),
            video: () => showOutcome(handleChargeImmediatePayment({ VideoID: 1 })),
          }}
        />
      </Example>
      <Example title="handleVipPayment, handleGoldCoinPayment">
        <Tries
          tries={{
            VIP: () => void handleVipPayment(),
            'coins, enough': () => void handleGoldCoinPayment({ price: 3 }),
            'coins, too few': () => void handleGoldCoinPayment({ under: true }),
          }}
        />
      </Example>
    </>
  );
}
