import { useState } from 'react';
import { Text, View } from 'react-native';
import { defaultWay } from '#/features/payment';
import { QuantityRow } from '#/features/products';
import { useParams } from '#/navigation';
import type { SelfProduct, Sku } from '#/net/contract/mall';
import { KeyboardAwareScrollView } from '#/platform/views/keyboardViews';
import { useShopSettings } from '#/store/selectors';
import { calcPrice } from '#/utils/figures/money';
import type { PaymentWay } from '#/utils/paymentWays';
import { DeductionPanel } from './DeductionPanel';
import { OrderProductRow } from './OrderProductRow';
import { AmountRow, NoteRow, SumRow } from './OrderRows';
import { panelStyles } from './panelStyles';
import { PayBar } from './PayBar';
import { PaymentWaySelector } from './PaymentWaySelector';
import { amountsOf, canDeliver, giftOf } from './purchase';
import { RecipientInfo } from './RecipientInfo';
import { useCheckout } from './useCheckout';
import type { Recipient } from './useRecipient';

interface ProductOrderProps {
  product: SelfProduct;
  sku: Sku;
  /** Whether the shop still sells the variant. If not, an order that exists can still be paid. */
  isSold: boolean;
  /** The buyer's balance of cash red packets, in cents. */
  balance: number;
  recipient: Recipient;
  onFailed: () => void;
}

/** The form for ordering a single product: address, quantity and deduction. */
export function ProductOrder({ product, sku, isSold, balance, recipient, onFailed }: ProductOrderProps) {
  const { qty, gatherId, anchorId, receiptRegion = product.receiptRegion } = useParams('selfProductOrder');
  const deductionScale = useShopSettings()?.deductionScale;
  // Web pages may pass any text as `qty`.
  const [quantity, setQuantity] = useState(() => Math.max(1, Math.floor(Number(qty)) || 1));
  const [note, setNote] = useState('');
  const [isDeducting, setDeducting] = useState(false);
  const [way, setWay] = useState<PaymentWay>(defaultWay);
  const { checkOut, notice } = useCheckout({ isSold, isDeducting, onFailed });

  const amounts = amountsOf({ sku, quantity, balance, deductionScale, gather: product.Gather, isDeducting });
  const { recipientInfo } = recipient;
  const isDeliverable = canDeliver(receiptRegion, recipientInfo);
  const isBlocked = !isDeliverable && !recipient.isUnknown;
  const obstacle = isBlocked && (recipientInfo ? '該商品在該地區暫不支持銷售，非常抱歉！' : '請填寫地址');

  function submit() {
    if (!recipientInfo) return;
    const ordered = {
      num: quantity,
      id: sku.id,
      gatherId: Number(gatherId) || product.Gather?.id || 0,
      deduction: amounts.deduction > 0 ? amounts.deduction : undefined,
      anchorId: Number(anchorId) || undefined,
    };
    return checkOut(way, recipientInfo, { skus: [ordered], note }, amounts.total);
  }

  return (
    <>
      <KeyboardAwareScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={panelStyles.page}>
        <RecipientInfo {...recipient} />
        <View style={panelStyles.panel}>
          <OrderProductRow
            image={sku.image}
            productName={sku.name || product.name}
            price={calcPrice(sku.price)}
            num={quantity}
            attrText={sku.attrText}
          />
          <QuantityRow quantity={quantity} onChange={setQuantity} />
          <NoteRow onChangeText={setNote} />
          <SumRow pieces={quantity} amount={calcPrice(amounts.goods)} />
        </View>
        {amounts.deductible > 0 && (
          <DeductionPanel
            deductible={amounts.deductible}
            balance={balance}
            balanceLeft={amounts.balanceLeft}
            deductionScale={deductionScale}
            checked={isDeducting}
            onToggle={() => setDeducting(!isDeducting)}
          />
        )}
        <View style={panelStyles.panel}>
          <AmountRow label="商品金額" cents={amounts.goods} />
          <AmountRow label="訂單運費" cents={amounts.delivery} />
          {amounts.deduction > 0 && <AmountRow isDiscount label="抵扣金抵扣" cents={amounts.deduction} />}
          <AmountRow label="訂單總計" cents={amounts.total} />
        </View>
        <View style={[panelStyles.panel, panelStyles.row]}>
          <Text style={panelStyles.label}>贈現金紅包</Text>
          <Text style={panelStyles.value}>HK${giftOf(sku, quantity)}</Text>
        </View>
        <PaymentWaySelector way={way} handleChangePay={setWay} />
      </KeyboardAwareScrollView>
      <PayBar
        total={amounts.total}
        deduction={amounts.deduction}
        notice={obstacle || notice}
        disable={!isDeliverable}
        onPay={submit}
      />
    </>
  );
}
