import { Alert, Toast } from '#/components';
import {
  canAfford,
  getUserWalletBalance,
  handlePay,
  payByPaypal,
  reloadLater,
  storedBalance,
  whileBooked,
} from '#/features/payment';
import { toNavigate, useParams, useStackNavigation } from '#/navigation';
import { reportError } from '#/platform/reportError';
import { store } from '#/store/store';
import { handleMoneyConversion } from '#/utils/figures/money';
import { BALANCE, type PaymentWay, PAYPAL } from '#/utils/paymentWays';
import { type CoinOrder, toPurchase } from './coinOrder';

const COIN_BOOKING_TIME = 1000;

const walletButton = { text: '查看余額', onPress: () => toNavigate('walletMax') };

const reload = () => getUserWalletBalance({ isAction: true, dispatch: store.dispatch, showError: false });
const balance = () => storedBalance('TotalAmount');

const tellBalance = () =>
  Alert.alert('溫馨提示', `当前账户余额为${handleMoneyConversion({ value: balance() })}，不能继续支付。`, [
    { text: '取消', style: 'cancel' },
    walletButton,
  ]);

/** Checks the balance for a price tier. For other amounts, the service decides. */
const isCovered = ({ tier }: CoinOrder) => canAfford(() => !tier || balance() >= tier.Amount, tellBalance);

/** Returns a function that buys gold coins. It calls `clearForm` only if it then offers to buy more. */
export function useCoinPurchase(clearForm: () => void) {
  const navigation = useStackNavigation();
  // Web pages pass all params as strings.
  const isForTask = String(useParams('purchaseHoney')?.isTaskRecharge) === 'true';

  async function showPaid(earlier?: string) {
    if (!(await whileBooked(COIN_BOOKING_TIME))) return;
    if (isForTask) {
      navigation.goBack();
      return Toast.showSuccess(earlier ?? '支付成功');
    }
    clearForm();
    Alert.alert('溫馨提示', earlier ?? '充值成功', [{ text: '繼續充值', style: 'cancel' }, walletButton]);
    reload().catch(reportError);
  }

  return async (way: PaymentWay, order: CoinOrder) => {
    if (way === BALANCE && !(await isCovered(order))) return;
    const purchase = { Kind: 11, ...toPurchase(order) } as const;
    const { status, earlier } = await (way === PAYPAL
      ? payByPaypal(purchase)
      : handlePay(way, { ...purchase, Device: 1 }));
    if (status !== 'paid') return;
    reloadLater(reload);
    // The success of a new PayPal payment is shown by PayPal's page, and the form stays filled.
    if (earlier || way !== PAYPAL) await showPaid(earlier);
  };
}
