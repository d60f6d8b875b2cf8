import { Text, View } from 'react-native';
import { Icon, PressView } from '#/components';
import { scalePx, scaleStyle } from '#/theme';
import { CloudSheet, type SheetProps } from './CloudSheet';

const PERIODS = ['90', '180', '360'] as const;

export type RenewalPeriod = (typeof PERIODS)[number];

interface RenewalSheetProps extends SheetProps {
  chosen?: RenewalPeriod;
  onChoose: (period: RenewalPeriod) => void;
  onCancel?: () => void;
  onConfirm: () => void;
}

/** Asks by how many days a share is extended. */
export const RenewalSheet = ({ chosen, onChoose, onConfirm, onCancel, ...sheet }: RenewalSheetProps) => (
  <CloudSheet {...sheet}>
    <View style={styles.header}>
      <PressView style={styles.side} onPress={onCancel ?? sheet.onClose}>
        <Text style={styles.cancel}>取消</Text>
      </PressView>
      <Text accessibilityRole="header" style={styles.title}>
        有效期設置
      </Text>
      <PressView style={styles.side} onPress={onConfirm}>
        <Text style={styles.confirm}>確定</Text>
      </PressView>
    </View>
    <View role="radiogroup">
      {PERIODS.map((period) => (
        <PressView
          key={period}
          accessibilityRole="radio"
          aria-checked={period === chosen}
          style={styles.row}
          onPress={() => onChoose(period)}
        >
          <Text style={styles.text}>
            <Text style={styles.days}>{period}</Text>天內有效
          </Text>
          {period === chosen && <Icon name="check" size={scalePx(36)} color="#2695FF" />}
        </PressView>
      ))}
    </View>
  </CloudSheet>
);

const styles = scaleStyle({
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  side: { padding: 30 },
  cancel: { fontSize: 28, color: '#ccc' },
  title: { fontSize: 32, fontWeight: '600', color: '#333' },
  confirm: { fontSize: 28, color: '#000' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 96,
    paddingHorizontal: 36,
  },
  text: { fontSize: 28, color: '#333' },
  days: { fontSize: 30, color: '#2695FF' },
});
