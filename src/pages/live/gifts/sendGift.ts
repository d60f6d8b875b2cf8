import { Alert, Toast } from '#/components';
import { canAfford, loadEvidence, payAlone, spend, storedBalance } from '#/features/payment';
import { toNavigate } from '#/navigation';
import { attempt } from '#/net/attempt';
import type { LiveGiftRecord, LivePlayerRoom } from '#/net/contract/liveRooms';
import { postGiftOrder, postGiftOrderPay } from '#/net/endpoints/liveGifts';
import { currentLogin } from '#/net/session';

const PAID = 1;

/** Milliseconds within which the room should have shown a paid gift. */
const PATIENCE = 2000;

function offerCoins() {
  Alert.alert('溫馨提示', '您賬戶金幣余額不足', [
    { text: '關閉', style: 'cancel' },
    { text: '購買金幣', onPress: () => toNavigate('purchaseHoney') },
  ]);
}

/**
 * Orders a gift and pays for it with gold coins. Never rejects; resolves to true if the service has accepted the
 * payment, even if `payState` does not confirm it. `countShown` returns how many gifts the room's chat has shown.
 */
export async function sendGift(room: LivePlayerRoom, gift: LiveGiftRecord, num: number, countShown: () => number) {
  if (!Number.isSafeInteger(num) || num < 1) return void Toast.showWarn('請輸入數字');
  const isEnough = () => storedBalance('TotalHoney') >= (gift.price ?? 0) * num;
  if (!(await canAfford(isEnough, offerCoins))) return;

  const body = { giftId: gift.id, num, liveId: room.id, followId: room.userId };
  const placeOrder = async () => (await postGiftOrder({ body })).orderId;
  const placed = await payAlone(() => attempt(placeOrder, '贈送失敗，請稍後再試'));
  if (!placed) return;
  const orderId = placed.answer;
  if (!orderId) return void Toast.showError('暫無訂單ID');

  const login = currentLogin();
  // The chat may show the gift before the payment's answer arrives.
  const shownBefore = countShown();
  const outcome = await spend(() => postGiftOrderPay({ body: { orderId, channel: 'honey' }, showError: false }), {
    // Asking before each gift whether the last one was paid would slow the room down.
    once: false,
  });
  if (outcome.status !== 'paid') return;
  if (outcome.answer?.payState === PAID) {
    // Updates the coins.
    loadEvidence();
    // A chat that has lost its connection shows nobody's gifts, and the user would send this one again.
    setTimeout(() => {
      if (login.isCurrent() && countShown() === shownBefore) Toast.showSuccess('贈送成功');
    }, PATIENCE);
  } else Toast.showError('支付異常，請稍後再試');
  return true;
}
