import type { Dayjs } from 'dayjs';
import { View } from 'react-native';
import { scaleStyle } from '#/theme';
import { Picker, type PickerRow } from './Picker';

interface Limits {
  minimum: Dayjs;
  maximum: Dayjs;
}

interface DateWheelsProps extends Limits {
  value: Dayjs;
  onChange: (update: (date: Dayjs) => Dayjs) => void;
}

/** Clamps a date to the allowed range. */
export function within(date: Dayjs, { minimum, maximum }: Limits) {
  if (date.isBefore(minimum, 'day')) return minimum;
  return date.isAfter(maximum, 'day') ? maximum : date;
}

const rows = (from: number, to: number, unit: string): PickerRow[] =>
  Array.from({ length: to - from + 1 }, (_, offset) => ({ value: from + offset, label: from + offset + unit }));

/** Three wheels for year, month and day, which offer only dates within the limits. */
export function DateWheels({ value, minimum, maximum, onChange }: DateWheelsProps) {
  const firstMonth = value.isSame(minimum, 'year') ? minimum.month() + 1 : 1;
  const lastMonth = value.isSame(maximum, 'year') ? maximum.month() + 1 : 12;
  const firstDay = value.isSame(minimum, 'month') ? minimum.date() : 1;
  const lastDay = value.isSame(maximum, 'month') ? maximum.date() : value.daysInMonth();

  // Two wheels may stop at the same time, so each updates only its own part of the current date.
  const change = (update: (date: Dayjs) => Dayjs) => onChange((date) => within(update(date), { minimum, maximum }));
  return (
    <View style={styles.wheels}>
      <Picker
        accessibilityLabel="年"
        data={rows(minimum.year(), maximum.year(), '年')}
        value={value.year()}
        onValueChange={(year) => change((date) => date.year(year))}
      />
      <Picker
        accessibilityLabel="月"
        data={rows(firstMonth, lastMonth, '月')}
        value={value.month() + 1}
        onValueChange={(month) => change((date) => date.month(month - 1))}
      />
      <Picker
        accessibilityLabel="日"
        data={rows(firstDay, lastDay, '日')}
        value={value.date()}
        // The month wheel may just have moved to a shorter month.
        onValueChange={(day) => change((date) => date.date(Math.min(day, date.daysInMonth())))}
      />
    </View>
  );
}

const styles = scaleStyle({ wheels: { flexDirection: 'row' } });
