import { useEffect } from 'react';
import { Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '#/components';
import { announce } from '#/platform/views/announce';
import { scaleStyle } from '#/theme';
import { calcPrice } from '#/utils/figures/money';

/** Amounts are in cents. */
interface PayBarProps {
  total: number;
  deduction?: number;
  /** True if the delivery fee is still unknown and therefore not part of the total. */
  lacksDelivery?: boolean;
  /** What the buyer has to know about the order, such as why it cannot be paid. */
  notice?: string;
  disable?: boolean;
  onPay: () => void;
}

export function PayBar({ total, deduction, lacksDelivery, notice, disable, onPay }: PayBarProps) {
  const { bottom } = useSafeAreaInsets();
  useEffect(() => {
    if (notice) announce(notice);
  }, [notice]);
  return (
    <View style={[styles.bar, { paddingBottom: bottom }]}>
      {notice && (
        <Text role="status" style={styles.notice}>
          {notice}
        </Text>
      )}
      <View style={styles.row}>
        <View style={styles.amounts}>
          <Text style={styles.label}>
            合計：<Text style={styles.total}>HK${calcPrice(total)}</Text>
          </Text>
          {lacksDelivery && <Text style={styles.detail}>未含運費</Text>}
          {!!deduction && <Text style={styles.detail}>已使用現金紅包，抵扣{calcPrice(deduction)}</Text>}
        </View>
        <Button isGradient noEarlyPress title="去支付" disable={disable} style={styles.button} onPress={onPay} />
      </View>
    </View>
  );
}

const styles = scaleStyle({
  bar: { backgroundColor: '$White' },
  notice: {
    paddingVertical: 14,
    paddingHorizontal: 30,
    fontSize: 24,
    lineHeight: 34,
    textAlign: 'center',
    color: '#d9632c',
    backgroundColor: '#fff3e8',
  },
  row: { minHeight: 116, flexDirection: 'row', alignItems: 'center', gap: 20, paddingHorizontal: 30 },
  amounts: { flex: 1, gap: 4 },
  label: { fontSize: 28, color: '$BlackS' },
  total: { fontSize: 38, fontWeight: '$Medium', color: '$Primary' },
  detail: { fontSize: 22, color: '$BlackL' },
  button: { width: 230, height: 80, borderRadius: 40 },
});
