import { Text, View } from 'react-native';
import { Alert, Icon, PressView } from '#/components';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { calcPrice, multiply } from '#/utils/figures/money';
import { TickBox } from '../components/TickBox';
import { orderIcons } from '../order/icons';
import { panelStyles } from './panelStyles';

const RULES = `1、抵扣金每筆訂單最高可抵用商品價格20%；
2、抵扣金不可抵用運費;
3、不可購買虛擬商品`;

const showBuyMoneyTip = () => Alert.alert('現金紅包使用說明', RULES, [{ text: '我知道了' }]);

/** Amounts are in cents. */
interface DeductionPanelProps {
  deductionScale: number | undefined;
  deductible: number;
  balance: number;
  /** The balance after the deduction. */
  balanceLeft: number;
  checked: boolean;
  onToggle: () => void;
}

/** The option to pay part of the price with cash red packets. */
export function DeductionPanel({
  deductionScale = 0,
  deductible,
  balance,
  balanceLeft,
  checked,
  onToggle,
}: DeductionPanelProps) {
  // Rounded, so that a fraction of a cent counts as nothing.
  const dollarsLeft = calcPrice(balanceLeft);
  return (
    <View style={[panelStyles.panel, styles.panel]}>
      <View style={styles.words}>
        <View style={styles.line}>
          <Text style={styles.title}>現金紅包（可抵金額{multiply(String(deductionScale), 100)}%）</Text>
          <PressView accessibilityLabel="現金紅包使用說明" hitSlop={scalePx(24)} onPress={showBuyMoneyTip}>
            <Icon name={orderIcons.question} size={scalePx(32)} color={themeMap.$BlackL} />
          </PressView>
          <Text style={styles.amount}>可抵扣{calcPrice(deductible)}元</Text>
        </View>
        <Text style={styles.rest}>
          總抵扣金{calcPrice(balance)},剩余{dollarsLeft}元{Number(dollarsLeft) > 0 && '，可下次抵扣'}
        </Text>
      </View>
      <TickBox accessibilityLabel="使用現金紅包" checked={checked} style={styles.tick} onPress={onToggle} />
    </View>
  );
}

const styles = scaleStyle({
  panel: { flexDirection: 'row', alignItems: 'center', paddingVertical: 24, paddingRight: 0 },
  words: { flex: 1, gap: 10 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6 },
  title: { fontSize: 28, color: '$BlackS' },
  amount: { flexGrow: 1, fontSize: 26, textAlign: 'right', color: '$Primary' },
  rest: { fontSize: 24, lineHeight: 34, color: '$BlackL' },
  tick: { paddingHorizontal: 24, paddingVertical: 20 },
});
