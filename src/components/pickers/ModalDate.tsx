import dayjs, { type ConfigType } from 'dayjs';
import { useState } from 'react';
import { Text, View } from 'react-native';
import { scaleStyle } from '#/theme';
import { type Answers, askInSheet } from '../overlays/askInSheet';
import { overlaySlot } from '../overlays/overlayLayer';
import { Toast } from '../overlays/Toast';
import { PressView } from '../pressables/PressView';
import { DateWheels, within } from './DateWheels';
import { PickerPanel } from './PickerPanel';

interface CommonOptions {
  title?: string;
  minimumDate?: ConfigType;
  maximumDate?: ConfigType;
}

const limitsOf = ({ minimumDate, maximumDate }: CommonOptions) => ({
  minimum: dayjs(minimumDate || '1900-01-01'),
  maximum: dayjs(maximumDate || '2100-12-31'),
});

interface DateOptions extends CommonOptions {
  /** The date selected at first; an invalid one counts as today. */
  defaultValue?: ConfigType;
  useTwoDate?: false;
}

/** Two dates as texts, such as "2024-08-15". */
interface DateRange {
  startDate: string;
  endDate: string;
}

interface RangeOptions extends DateRange, CommonOptions {
  useTwoDate: true;
}

function OneDate({ title = '請選擇日期', defaultValue, confirm, cancel, ...options }: DateOptions & Answers<number>) {
  const limits = limitsOf(options);
  const [date, setDate] = useState(() => within(dayjs(defaultValue).isValid() ? dayjs(defaultValue) : dayjs(), limits));
  return (
    <PickerPanel title={title} headerStyle={styles.header} onCancel={cancel} onConfirm={() => confirm(date.valueOf())}>
      <DateWheels value={date} {...limits} onChange={setDate} />
    </PickerPanel>
  );
}

function TwoDates({ title = '請選擇日期', confirm, cancel, ...options }: RangeOptions & Answers<DateRange>) {
  const [range, setRange] = useState<DateRange>({ startDate: options.startDate, endDate: options.endDate });
  const [edited, setEdited] = useState<keyof DateRange>('startDate');

  const confirmRange = () => {
    if (range.endDate < range.startDate) Toast.showInfo('開始時間需要小於結束時間');
    else if (range.endDate === range.startDate) Toast.showInfo('開始時間等於結束時間');
    else confirm(range);
  };
  const box = (name: keyof DateRange, label: string) => (
    <PressView
      accessibilityLabel={`${label} ${range[name]}`}
      accessibilityRole="radio"
      aria-checked={edited === name}
      style={[styles.box, edited === name && styles.editedBox]}
      onPress={() => setEdited(name)}
    >
      <Text style={[styles.date, edited === name && styles.editedDate]}>{range[name]}</Text>
    </PressView>
  );
  return (
    <PickerPanel title={title} headerStyle={styles.header} onCancel={cancel} onConfirm={confirmRange}>
      <View style={styles.range}>
        {box('startDate', '開始時間')}
        <Text style={styles.to}>~</Text>
        {box('endDate', '結束時間')}
      </View>
      <DateWheels
        value={dayjs(range[edited])}
        {...limitsOf(options)}
        onChange={(change) =>
          setRange((now) => ({ ...now, [edited]: change(dayjs(now[edited])).format('YYYY-MM-DD') }))
        }
      />
    </PickerPanel>
  );
}

const slot = overlaySlot();

/** Resolves with the chosen date in milliseconds, or with two dates as texts. */
function picker(options: RangeOptions): Promise<DateRange>;
function picker(options?: DateOptions): Promise<number>;
function picker(options: RangeOptions | DateOptions = {}): Promise<DateRange | number> {
  return options.useTwoDate
    ? askInSheet<DateRange>(slot, (answers) => <TwoDates {...options} {...answers} />)
    : askInSheet<number>(slot, (answers) => <OneDate {...options} {...answers} />);
}

export const ModalDate = { picker, hide: slot.hide };

const styles = scaleStyle({
  header: { borderBottomWidth: 2, borderBottomColor: 'rgba(0, 0, 0, 0.04)' },
  range: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-evenly', marginVertical: 56 },
  box: {
    width: 288,
    height: 80,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: '#F8F8F8',
  },
  editedBox: { backgroundColor: '#FEF1F1' },
  date: { fontSize: 30, color: '#010101' },
  editedDate: { color: '#EE2D2F' },
  to: { fontSize: 52, color: '#000' },
});
