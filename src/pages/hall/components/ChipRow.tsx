import { useRef } from 'react';
import { type LayoutRectangle, ScrollView, StyleSheet, Text, type TextStyle, type ViewStyle } from 'react-native';
import { PressView } from '#/components';
import type { Category } from '#/net/contract/items';
import { moderateScale, windowWidth } from '#/theme';
import { useUpdateEffect } from '#/utils/hooks/hooks';

interface ChipLook {
  chip?: ViewStyle;
  chosenChip: ViewStyle;
  text: TextStyle;
  chosenText: TextStyle;
}

interface ChipRowProps {
  choices: readonly Category[];
  value: number;
  onChange: (ID: number) => void;
  look: ChipLook;
  /** Where the selected chip is scrolled to: 0 is the left edge of the row, 1 the right edge. */
  viewPosition: number;
}

export function ChipRow({ choices, value, onChange, look, viewPosition }: ChipRowProps) {
  const scroller = useRef<ScrollView>(null);
  const places = useRef(new Map<number, LayoutRectangle>());

  function showChosen(animated: boolean) {
    const place = places.current.get(value);
    if (!place) return;
    const x = Math.max(place.x - (windowWidth - place.width) * viewPosition, 0);
    scroller.current?.scrollTo({ x, animated });
  }
  useUpdateEffect(() => showChosen(true), [value]);

  return (
    <ScrollView
      ref={scroller}
      horizontal
      role="radiogroup"
      showsHorizontalScrollIndicator={false}
      style={styles.row}
      contentContainerStyle={styles.chips}
    >
      {choices.map(({ ID, Name }) => (
        <PressView
          key={ID}
          accessibilityRole="radio"
          aria-checked={ID === value}
          style={[styles.chip, look.chip, ID === value && look.chosenChip]}
          onPress={() => onChange(ID)}
          onLayout={({ nativeEvent }) => {
            places.current.set(ID, nativeEvent.layout);
            if (ID === value) showChosen(false);
          }}
        >
          <Text style={[styles.text, look.text, ID === value && look.chosenText]}>{Name}</Text>
        </PressView>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: { flexGrow: 0, flexShrink: 0 },
  chips: { gap: moderateScale(4), paddingHorizontal: moderateScale(10), paddingTop: moderateScale(8) },
  chip: {
    height: moderateScale(28),
    justifyContent: 'center',
    paddingHorizontal: moderateScale(11),
    borderRadius: moderateScale(14),
  },
  text: { fontSize: moderateScale(13) },
});
