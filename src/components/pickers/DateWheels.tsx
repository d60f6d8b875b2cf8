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
  onChange: (change: (value: Dayjs) => Dayjs) => void;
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
  const year = value.year();
  const month = value.month();
  const isFirstYear = year === minimum.year();
  const isLastYear = year === maximum.year();
  const isFirstMonth = isFirstYear && month === minimum.month();
  const isLastMonth = isLastYear && month === maximum.month();

  // Two wheels may stop at the same time, so each updates only its own part of the current date.
  const change = (turn: (now: Dayjs) => Dayjs) => onChange((now) => within(turn(now), { minimum, maximum }));
  return (
    <View style={styles.wheels}>
      <Picker
        accessibilityLabel="年"
        data={rows(minimum.year(), maximum.year(), '年')}
        value={year}
        onValueChange={(next) => change((now) => now.year(next))}
      />
      <Picker
        accessibilityLabel="月"
        data={rows(isFirstYear ? minimum.month() + 1 : 1, isLastYear ? maximum.month() + 1 : 12, '月')}
        value={month + 1}
        onValueChange={(next) => change((now) => now.month(next - 1))}
      />
      <Picker
        accessibilityLabel="日"
        data={rows(isFirstMonth ? minimum.date() : 1, isLastMonth ? maximum.date() : value.daysInMonth(), '日')}
        value={value.date()}
        onValueChange={(next) => change((now) => now.date(Math.min(next, now.daysInMonth())))}
      />
    </View>
  );
}

const styles = scaleStyle({ wheels: { flexDirection: 'row' } });
