import { Text } from 'react-native';
import { LinearGradient, PressView } from '#/components';
import type { ShopBankCard } from '#/net/contract/orders';
import { SwipeableWrap } from '#/platform/views/SwipeableWrap';
import { tailOf } from '#/utils/figures/bankCard';
import { scalePx, scaleStyle } from '#/theme';

interface BankCardRowProps {
  card: ShopBankCard;
  onPress?: () => void;
  onUnbind: () => void;
}

const UNBIND_WIDTH = scalePx(130);
const MASK = '****  ****  ****  ';

/** A bank card; swiping it to the left reveals the button that removes it. */
export const BankCardRow = ({ card: { bankName, cardId }, onPress, onUnbind }: BankCardRowProps) => (
  <SwipeableWrap
    actionsWidth={UNBIND_WIDTH}
    renderActions={() => (
      <PressView style={styles.unbind} onPress={onUnbind}>
        <Text style={styles.unbindText}>解綁</Text>
      </PressView>
    )}
  >
    <PressView disable={!onPress} accessibilityRole={onPress ? 'button' : 'none'} style={styles.face} onPress={onPress}>
      <LinearGradient colors={['#F7776B', '#DF3B4A']} style={styles.card}>
        <Text numberOfLines={1} style={styles.bank}>
          {bankName}
        </Text>
        <Text style={styles.kind}>儲蓄卡</Text>
        <Text numberOfLines={1} style={styles.number}>
          {MASK + tailOf(cardId)}
        </Text>
      </LinearGradient>
    </PressView>
  </SwipeableWrap>
);

const styles = scaleStyle({
  face: { paddingHorizontal: 24 },
  card: { height: 240, justifyContent: 'center', paddingHorizontal: 40, borderRadius: 20 },
  bank: { fontSize: 34, fontWeight: 'bold', color: '$White' },
  kind: { marginTop: 8, fontSize: 24, color: 'rgba(255, 255, 255, 0.8)' },
  number: { marginTop: 32, fontSize: 36, letterSpacing: 1, color: '$White' },
  unbind: { width: '100%', alignItems: 'center', justifyContent: 'center', backgroundColor: '$Primary' },
  unbindText: { fontSize: 30, color: '$White' },
});
