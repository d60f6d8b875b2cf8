import { useState } from 'react';
import { Text, View } from 'react-native';
import { scaleStyle } from '#/theme';
import { PurchaseHoney, TITLE } from './PurchaseHoney';

/** Notes for buyers of gold coins. Pressing the pay button counts as consent to the terms. */
export function Reminder() {
  const [isReading, setReading] = useState(false);
  return (
    <View style={styles.lines}>
      <Text accessibilityRole="header" style={styles.title}>
        溫馨提示
      </Text>
      <Text style={styles.line}>
        1.購買金幣前，請先閱讀
        <Text accessibilityRole="link" style={styles.link} onPress={() => setReading(true)}>
          {TITLE}
        </Text>
      </Text>
      <Text style={styles.line}>2.充值獲得的金幣為虛擬貨幣，一般不可退換，除非法律或協議 另有的規定除外。</Text>
      <Text style={styles.line}>3.未滿18周歲的未成年人應在法定監護人同意後進行充值。</Text>
      <Text style={styles.line}>4.點擊充值即表示您已閱讀並同意</Text>
      <PurchaseHoney visible={isReading} onClose={() => setReading(false)} />
    </View>
  );
}

const styles = scaleStyle({
  lines: { gap: 8, paddingHorizontal: 12 },
  title: { marginBottom: 4, fontSize: 28, fontWeight: 'bold', color: '$BlackM' },
  line: { fontSize: 24, lineHeight: 38, color: '$BlackL' },
  link: { color: '$Primary' },
});
