import { useState } from 'react';
import { handleGoldCoinPayment, handleVipPayment } from '#/features/episodes';
import {
  ActionSheetPay,
  handleChargeImmediatePayment,
  handlePay,
  handlePaypal,
  ModalPayPassword,
} from '#/features/payment';
import { Example, Tries } from '../components/Example';

const vip = { Kind: 1, VipConfigID: 1 } as const;

export default function Payments() {
  const [way, setWay] = useState<unknown>();
  const [outcome, setOutcome] = useState<unknown>();
  const [password, setPassword] = useState<string>();
  const [isOpen, setOpen] = useState(false);

  const follow = (payment: Promise<unknown>) => {
    setOutcome('pending');
    payment.then((answer) => setOutcome(answer ?? 'done')).catch(() => setOutcome('failed'));
  };

  return (
    <>
      <Example title="ActionSheetPay" answer={way}>
        <Tries
          tries={{
            open: () =>
              void ActionSheetPay()
                .then(({ value }) => setWay(value))
                .catch(() => setWay('canceled')),
          }}
        />
      </Example>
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
            WeChat: () => follow(handlePay('wechat', vip)),
            Alipay: () => follow(handlePay('alipay', vip)),
            balance: () => follow(handlePay('balance', vip)),
            PayPal: () => follow(handlePaypal({ ...vip, Channel: 'paypal' })),
            video: () => follow(handleChargeImmediatePayment({ VideoID: 1 })),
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
