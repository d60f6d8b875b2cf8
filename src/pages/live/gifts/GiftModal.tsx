import { useEffect, useEffectEvent, useState } from 'react';
import { Text, View } from 'react-native';
import coin from '#/assets/pictures/coin.svg';
import { Icon, Image, PressView, Sheet, Toast } from '#/components';
import { KeyboardField } from '#/features/liveRoom';
import { getUserWalletBalance, useFreshWallet } from '#/features/payment';
import { toNavigate } from '#/navigation';
import { attempt } from '#/net/attempt';
import type { LivePlayerRoom } from '#/net/contract/liveRooms';
import { useWalletBalance } from '#/store/selectors';
import { getLiveGifts } from '#/store/slices/liveReducer';
import { useAppDispatch, useAppSelector } from '#/store/store';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { amountText } from '#/utils/figures/money';
import { GiftPager } from './GiftPager';
import { sendGift } from './sendGift';
import { SendPill } from './SendPill';

interface GiftModalProps {
  playerDetail: LivePlayerRoom;
  /** Returns how many gifts the room's chat has shown. */
  countShown: () => number;
  isVisible: boolean;
  onClose: () => void;
}

/** The sheet for choosing a gift and its quantity. Closing it keeps both; it opens once the gifts have loaded. */
export function GiftModal({ playerDetail, countShown, isVisible, onClose }: GiftModalProps) {
  const dispatch = useAppDispatch();
  /** Undefined until loaded. */
  const gifts = useAppSelector(({ liveReducer }) => liveReducer.giftList || undefined);
  const [chosenId, setChosenId] = useState<number>();
  const giftId = chosenId ?? gifts?.[0]?.id;
  const [count, setCount] = useState(1);
  const [isTyping, setTyping] = useState(false);
  if (isTyping && !isVisible) setTyping(false);
  useFreshWallet(() => getUserWalletBalance({ isAction: true, dispatch, showError: false }));

  // Retries loading the gifts, because the request at the app's start may have failed.
  const isWaiting = isVisible && !gifts;
  const loadGifts = useEffectEvent(async () => {
    const done = await attempt(() => dispatch(getLiveGifts()), '禮物加載失敗，請稍後再試');
    if (!done) onClose();
  });
  useEffect(() => {
    if (isWaiting) void loadGifts();
  }, [isWaiting]);

  async function handlePay() {
    const gift = gifts?.find(({ id }) => id === giftId);
    if (gift && (await sendGift(playerDetail, gift, count, countShown))) onClose();
  }

  function handleCountChange(text: string) {
    if (Number.isNaN(Number(text))) Toast.showWarn('請輸入數字');
    else setCount(Number(text));
  }

  function buyCoins() {
    onClose();
    toNavigate('purchaseHoney');
  }

  return (
    <Sheet accessibilityLabel="禮物" isVisible={isVisible && !!gifts} style={styles.sheet} onClose={onClose}>
      <GiftPager gifts={gifts ?? []} chosenId={giftId} onChoose={setChosenId} />
      <View style={styles.row}>
        <Balance onPress={buyCoins} />
        <SendPill count={count} setCount={setCount} onPressCount={() => setTyping(true)} onSend={handlePay} />
      </View>
      {isTyping && (
        <KeyboardField
          placeholder="請輸入數量~"
          keyboardType="number-pad"
          returnKeyType="done"
          onChangeText={handleCountChange}
          onClose={() => setTyping(false)}
        />
      )}
    </Sheet>
  );
}

function Balance({ onPress }: { onPress: () => void }) {
  const coins = amountText(useWalletBalance().TotalHoney);
  return (
    <PressView accessibilityLabel={`金幣 ${coins}`} style={styles.balance} onPress={onPress}>
      <Image src={coin} style={styles.coin} />
      <Text style={styles.coins}>{coins}</Text>
      <Icon name="right" size={scalePx(28)} color={themeMap.$White} />
    </PressView>
  );
}

const styles = scaleStyle({
  sheet: { backgroundColor: 'rgba(0, 0, 0, 0.9)' },
  row: {
    height: 140,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 30,
  },
  balance: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  coin: { width: 36, height: 36 },
  coins: { fontSize: 28, color: '$White' },
});
