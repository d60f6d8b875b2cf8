/*
 * Shows the current date range as a button and opens a menu of ranges at the button's height on
 * the screen. The range itself belongs to the parent; only the menu's position and visibility are
 * kept here.
 */
import { useRef, useState } from 'react';
import { Text, View } from 'react-native';
import { Icon, PressView } from '#/components';
import { ModalDropDown } from '#/features/publishing';
import { scaleStyle } from '#/theme';
import type { StatisticsRange } from './useStatistics';

export function RangeButton({ dateLabel, dateSelect, onSelected }: StatisticsRange) {
  // The measured view has `collapsable={false}` because Android may otherwise drop a view that
  // only groups others, leaving nothing to measure.
  const label = useRef<View>(null);
  const [isOpen, setOpen] = useState(false);
  const [top, setTop] = useState(0);
  const close = () => setOpen(false);

  // Measures on each press, because the button moves when the page scrolls and an older position
  // would be wrong. The menu opens inside the callback, once its `top` is known.
  function changeDate() {
    label.current?.measureInWindow((_x, y) => {
      setTop(y);
      setOpen(true);
    });
  }
  return (
    <>
      <PressView bounce={false} hitSlop={10} aria-expanded={isOpen} style={styles.button} onPress={changeDate}>
        {/* Without this view, phones would draw a text smaller than the icon one pixel higher. */}
        <View ref={label} collapsable={false}>
          <Text style={styles.label}>{dateLabel}</Text>
        </View>
        <Icon name="down" size={14} color="#666" />
      </PressView>
      <ModalDropDown
        modalVisible={isOpen}
        selected={dateSelect}
        top={top}
        dismiss={close}
        onSelected={(choice) => {
          // The menu closes first, then the parent learns of the choice and can load the new
          // range.
          close();
          onSelected(choice);
        }}
      />
    </>
  );
}

const styles = scaleStyle({
  button: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  label: { fontSize: 26, color: '$BlackM' },
});
