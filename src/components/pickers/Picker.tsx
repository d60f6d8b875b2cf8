import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Gradient } from '#/platform/views/Gradient';
import { WheelScroller } from '#/platform/views/WheelScroller';
import { scalePx, themeMap } from '#/theme';
import { barText } from '../page/barText';

export interface PickerRow {
  value: number;
  label: string;
}

interface PickerProps {
  data: readonly PickerRow[];
  /** The selected value, whose row is in the middle; without a match the first row is shown there. */
  value?: number;
  onValueChange: (value: number) => void;
  accessibilityLabel?: string;
  textColor?: string;
  style?: StyleProp<ViewStyle>;
}

const VISIBLE_ROWS = 5;
const rowHeight = scalePx(84);

/** A wheel of rows; the row that stops in the middle is selected. */
export function Picker({
  data,
  value,
  onValueChange,
  accessibilityLabel,
  textColor = themeMap.$BlackS,
  style,
}: PickerProps) {
  const match = data.findIndex((row) => row.value === value);
  const index = Math.max(match, 0);
  const select = (next: number) => {
    const row = data[next];
    if (row && row.value !== value) onValueChange(row.value);
  };
  return (
    <View style={[styles.wheel, style]}>
      <WheelScroller
        index={index}
        rowHeight={rowHeight}
        visibleRows={VISIBLE_ROWS}
        accessibilityLabel={accessibilityLabel}
        onRest={select}
      >
        {data.map((row, rowIndex) => (
          <View key={row.value} style={styles.row}>
            <Text
              {...barText}
              role="option"
              aria-selected={rowIndex === index}
              numberOfLines={1}
              adjustsFontSizeToFit
              style={[styles.label, { color: textColor }]}
            >
              {row.label}
            </Text>
          </View>
        ))}
      </WheelScroller>
      <Gradient colors={['#ffffffee', '#ffffff99']} style={[styles.shade, styles.above]} />
      <Gradient colors={['#ffffff99', '#ffffffee']} style={[styles.shade, styles.below]} />
    </View>
  );
}

const styles = StyleSheet.create({
  // `height` holds in a row of wheels; in a column, `flex` overrules it, but not `maxHeight`.
  wheel: { flex: 1, height: rowHeight * VISIBLE_ROWS, maxHeight: rowHeight * VISIBLE_ROWS },
  row: {
    height: rowHeight,
    justifyContent: 'center',
    paddingHorizontal: 8,
    // In browsers, this stops the wheel with a row in the middle. React Native's types lack it, so it is spread.
    ...{ scrollSnapAlign: 'center' },
  },
  label: { fontSize: 16, textAlign: 'center' },
  shade: { position: 'absolute', left: 0, right: 0, height: rowHeight * 2, pointerEvents: 'none' },
  above: { top: 0, borderBottomWidth: StyleSheet.hairlineWidth, borderColor: '#ECECEC' },
  below: { bottom: 0, borderTopWidth: StyleSheet.hairlineWidth, borderColor: '#ECECEC' },
});
