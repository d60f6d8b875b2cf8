import dayjs, { type ConfigType } from 'dayjs';
import { useState } from 'react';
import { View } from 'react-native';
import { scaleStyle } from '#/theme';
import { type Answers, askInSheet } from '../overlays/askInSheet';
import { overlaySlot } from '../overlays/overlayLayer';
import { Picker, type PickerRow } from './Picker';
import { PickerPanel } from './PickerPanel';

interface Options {
  /** Defaults to now. Its day is the first one offered, with all its hours. */
  minTime?: ConfigType;
  /** Defaults to a week from now. As many days are offered as there are whole ones between the two times. */
  maxTime?: ConfigType;
  title?: string;
  /** The time proposed at first; by default the beginning of the first day. */
  defaultValue?: ConfigType;
}

const rowsFrom0 = (count: number, label: (value: number) => string): PickerRow[] =>
  Array.from({ length: count }, (_, value) => ({ value, label: label(value) }));

const hours = rowsFrom0(24, (value) => `${value}時`);
const minutes = rowsFrom0(60, (value) => `${value}分`);

function TimeWheels({ minTime, maxTime, title, defaultValue, confirm, cancel }: Options & Answers<Date>) {
  // Read once, as the present time moves on while the user chooses.
  const [now] = useState(() => dayjs());
  const first = minTime === undefined ? now : dayjs(minTime);
  const last = maxTime === undefined ? now.add(7, 'day') : dayjs(maxTime);
  const proposed = defaultValue === undefined ? first.startOf('day') : dayjs(defaultValue);
  const [dayOffset, setDayOffset] = useState(Math.max(0, proposed.diff(first.startOf('day'), 'day')));
  const [hour, setHour] = useState(proposed.hour());
  const [minute, setMinute] = useState(proposed.minute());
  // If `maxTime` is before `minTime`, as many days are offered after `minTime`.
  const days = rowsFrom0(Math.abs(last.diff(first, 'day')), (offset) => first.add(offset, 'day').format('MM月DD日'));
  const chosen = first.add(dayOffset, 'day').hour(hour).minute(minute).second(0);
  return (
    <PickerPanel title={title} style={styles.panel} onCancel={cancel} onConfirm={() => confirm(chosen.toDate())}>
      <View style={styles.wheels}>
        <Picker data={days} value={dayOffset} accessibilityLabel="日期" onValueChange={setDayOffset} />
        <Picker data={hours} value={hour} accessibilityLabel="時" onValueChange={setHour} />
        <Picker data={minutes} value={minute} accessibilityLabel="分" onValueChange={setMinute} />
      </View>
    </PickerPanel>
  );
}

const slot = overlaySlot();

/** Asks for a day, hour and minute, by default within the next seven days. */
export const ModalDateTime = {
  picker: (options?: Options) => askInSheet<Date>(slot, (answers) => <TimeWheels {...options} {...answers} />),
  hide: slot.hide,
};

const styles = scaleStyle({ panel: { height: 500 }, wheels: { flexDirection: 'row' } });
