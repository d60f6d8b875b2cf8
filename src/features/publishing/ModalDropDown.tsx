import { StyleSheet, Text, View } from 'react-native';
import { Modal, PressView } from '#/components';
import { scaleStyle } from '#/theme';

interface ModalDropDownProps {
  modalVisible?: boolean;
  /** Value of the selected row; 0 for none. */
  selected?: number;
  /** Distance of the card from the top of the screen, in points. */
  top?: number;
  dismiss?: () => void;
  onSelected?: (value: number) => void;
}

export const CUSTOM_RANGE = 3;

/** Date ranges of a fixed length, which end yesterday. */
export const presetRanges = [
  { value: 1, label: '近7天', days: 7 },
  { value: 2, label: '近30天', days: 30 },
];

const ranges = [...presetRanges, { value: CUSTOM_RANGE, label: '自定義時間' }];

/** A menu with date ranges for statistics; it stays open until the caller closes it. */
export function ModalDropDown({ modalVisible, selected = 0, top = 0, dismiss, onSelected }: ModalDropDownProps) {
  return (
    <Modal
      coverScreen
      isVisible={modalVisible}
      accessibilityLabel="時間範圍"
      backdropOpacity={0}
      animationIn="fadeIn"
      animationInTiming={150}
      onClose={dismiss}
    >
      <View style={[cardStyle, { top }]}>
        {ranges.map(({ value, label }) => (
          <PressView
            key={value}
            bounce={false}
            accessibilityRole="radio"
            aria-checked={value === selected}
            style={[styles.row, value === CUSTOM_RANGE && styles.custom]}
            onPress={() => onSelected?.(value)}
          >
            <Text style={[styles.label, value === selected && styles.selected]}>{label}</Text>
          </PressView>
        ))}
      </View>
    </Modal>
  );
}

// In points, as `top` is; the other styles are in px of the design.
const { cardStyle } = StyleSheet.create({
  cardStyle: {
    position: 'absolute',
    right: 32,
    width: 112,
    height: 142,
    borderRadius: 3,
    backgroundColor: '#fff',
    boxShadow: '0 1px 4px 5px rgba(0, 0, 0, 0.05)',
  },
});

const styles = scaleStyle({
  row: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  custom: { borderTopWidth: 2, borderTopColor: 'rgba(0, 0, 0, 0.04)' },
  label: { fontSize: 28, color: '#000' },
  selected: { color: '#F75555' },
});
