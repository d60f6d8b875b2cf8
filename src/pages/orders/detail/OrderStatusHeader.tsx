import { useState } from 'react';
import { Text, View } from 'react-native';
import type { SelfOrder } from '#/net/contract/orders';
import { useTitleFocus } from '#/platform/views/titleFocus';
import { scaleStyle } from '#/theme';
import { useInterval } from '#/utils/hooks/hooks';
import { remarkOn } from '../order/deadlines';
import { headingOf } from '../order/states';

export function OrderStatusHeader({ order }: { order: SelfOrder }) {
  const { status, createdAt, deliveryAt } = order;
  return (
    <View style={styles.header}>
      <Text ref={useTitleFocus()} accessibilityRole="header" style={styles.status}>
        {headingOf(order)}
      </Text>
      <Remark key={[status, createdAt, deliveryAt].join()} order={order} />
    </View>
  );
}

/** A separate component, because its countdown renders every second. A new `key` makes it read the clock anew. */
function Remark({ order }: { order: SelfOrder }) {
  const [now, setNow] = useState(Date.now);
  const { text, pace } = remarkOn(order, now);
  useInterval(() => setNow(Date.now()), pace);
  return text ? (
    <Text role="timer" style={styles.remark}>
      {text}
    </Text>
  ) : null;
}

const styles = scaleStyle({
  header: { minHeight: 120, justifyContent: 'center', gap: 10, paddingHorizontal: 40, paddingBottom: 10 },
  status: { fontSize: 40, lineHeight: 52, fontWeight: 'bold', color: '$White' },
  remark: { fontSize: 26, lineHeight: 34, fontVariant: ['tabular-nums'], color: '$White' },
});
