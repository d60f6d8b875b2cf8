import { useState } from 'react';
import { View } from 'react-native';
import { PageView, statusUntil, Toast } from '#/components';
import { defaultWay } from '#/features/payment';
import { changeCart, getProList, REMOVAL } from '#/features/products';
import { useHaveArrived, useRequest } from '#/loading';
import { useParams } from '#/navigation';
import { getOrderFreight } from '#/net/endpoints/mall';
import { reportError } from '#/platform/reportError';
import { KeyboardAwareScrollView } from '#/platform/views/keyboardViews';
import { calcPrice, toCents } from '#/utils/figures/money';
import type { PaymentWay } from '#/utils/paymentWays';
import { totalsOf } from '../cart/cartLine';
import { useOrderChanges } from '../order/useOrderChanges';
import type { OrdersParams } from '../routes';
import { OrderProductRow } from './OrderProductRow';
import { AmountRow, MissingAmountRow, NoteRow, SumRow } from './OrderRows';
import { panelStyles } from './panelStyles';
import { PayBar } from './PayBar';
import { PaymentWaySelector } from './PaymentWaySelector';
import { RecipientInfo } from './RecipientInfo';
import { useCheckout } from './useCheckout';
import { useRecipient } from './useRecipient';

type Selection = Pick<OrdersParams['selfProductOrderCart'], 'carts' | 'amount'>;

/** The selected products and their total: at first as they were in the cart, then with the shop's current prices. */
function useCartLines(selection: Selection) {
  return useRequest(
    async (): Promise<Selection> => {
      const newest = await getProList(selection.carts.map(({ id }) => id));
      const carts = selection.carts.map((line) => ({ ...line, ...newest.find(({ id }) => id === line.id) }));
      return { carts, amount: totalsOf(carts).amount };
    },
    { initData: selection },
  );
}

/** The order confirmation for the products selected in the cart. */
export default function SelfProductOrderCartScreen() {
  const { carts: selected = [], amount: selectedAmount = '0.00', pieces = 0 } = useParams('selfProductOrderCart') ?? {};
  const skus = selected.map(({ id, number }) => ({ id, num: number }));
  const lines = useCartLines({ carts: selected, amount: selectedAmount });
  const { carts, amount } = lines.value!;
  const freight = useRequest(async () => {
    const { totoalMoneyDelivery } = await getOrderFreight({ query: { skus: JSON.stringify(skus) } });
    if (totoalMoneyDelivery === undefined) throw new Error('The service sent no freight');
    return Number(totoalMoneyDelivery);
  });
  const recipient = useRecipient();
  const hasArrived = useHaveArrived([lines, freight, recipient]);
  // Reloads the prices after a payment attempt, because the payment app may have shown newer ones.
  useOrderChanges(lines.reload);
  const [note, setNote] = useState('');
  const [way, setWay] = useState<PaymentWay>(defaultWay);
  const { checkOut, notice } = useCheckout({
    onOrdered: () => void changeCart(skus.map(({ id }) => ({ skuId: id, num: REMOVAL }))).catch(reportError),
    onFailed: lines.reload,
  });

  const goods = toCents(amount);
  const delivery = freight.value ?? 0;
  const total = goods + delivery;
  const lacksDelivery = freight.value === undefined;

  function submit() {
    const { recipientInfo } = recipient;
    if (!recipientInfo) return Toast.showWarn('請填寫地址');
    return checkOut(way, recipientInfo, { skus, note }, total);
  }

  return (
    <PageView reachesEdge statusObj={statusUntil(hasArrived)}>
      <KeyboardAwareScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={panelStyles.page}>
        <RecipientInfo {...recipient} />
        <View style={panelStyles.panel}>
          {carts.map(({ id, image, name, price, number, attrText }) => (
            <OrderProductRow
              key={id}
              image={image}
              productName={name}
              price={calcPrice(price)}
              num={number}
              attrText={attrText}
            />
          ))}
          <NoteRow onChangeText={setNote} />
          <SumRow pieces={pieces} amount={amount} />
        </View>
        <View style={panelStyles.panel}>
          <AmountRow label="商品金額" cents={goods} />
          {freight.hasFailed ? (
            <MissingAmountRow label="訂單運費" onRetry={freight.reload} />
          ) : (
            <AmountRow label="訂單運費" cents={delivery} />
          )}
          <AmountRow label={lacksDelivery ? '訂單總計（未含運費）' : '訂單總計'} cents={total} />
        </View>
        <PaymentWaySelector way={way} handleChangePay={setWay} />
      </KeyboardAwareScrollView>
      <PayBar
        total={total}
        lacksDelivery={lacksDelivery}
        notice={notice}
        disable={!carts.length || recipient.isUnknown}
        onPay={submit}
      />
    </PageView>
  );
}
