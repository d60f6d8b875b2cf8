import dayjs from 'dayjs';
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { CheckBox, ModalDate, PressView, TextInput } from '#/components';
import { reportError } from '#/platform/reportError';
import { scaleStyle } from '#/theme';
import { getSexPickerList } from '#/utils/text/gender';

export interface FieldProps<Value> {
  value: Value | undefined;
  onChange: (value: Value) => void;
}

/** The initial value of the date picker. */
const USUAL_BIRTHDAY = '1997-07-01';

export const TextRow = ({ label, value, onChange }: FieldProps<string> & { label: string }) => (
  <Row label={label}>
    <TextInput
      accessibilityLabel={label}
      placeholder="請輸入"
      value={value}
      style={[styles.control, styles.value]}
      onChangeText={onChange}
    />
  </Row>
);

export const GenderView = ({ value, onChange }: FieldProps<number>) => (
  <Row label="性別">
    {getSexPickerList().map((sex) => (
      <CheckBox
        key={sex.value}
        label={sex.label}
        checked={sex.value === Number(value)}
        style={styles.choice}
        onPress={() => onChange(sex.value)}
      />
    ))}
  </Row>
);

export function BornRow({ value, onChange }: FieldProps<number>) {
  const handlePickerBorn = () =>
    ModalDate.picker({ defaultValue: value ?? USUAL_BIRTHDAY, maximumDate: Date.now() }).then(onChange, reportError);
  const isChosen = value !== undefined;
  return (
    <Row label="出生日期">
      <PressView bounce={false} style={styles.control} onPress={handlePickerBorn}>
        <Text style={[styles.value, !isChosen && styles.grey]}>
          {isChosen ? dayjs(value).format('YYYY-MM') : '請選擇'}
        </Text>
      </PressView>
    </Row>
  );
}

const Row = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={styles.row}>
    <Text numberOfLines={1} style={[styles.label, styles.grey]}>
      {label}
    </Text>
    {children}
  </View>
);

const styles = scaleStyle({
  row: {
    height: 98,
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: 30,
    borderBottomWidth: 1,
    borderBottomColor: '$Divider',
  },
  label: { width: 215, marginRight: 'auto', fontSize: 28 },
  control: { flex: 1, alignSelf: 'stretch', justifyContent: 'center' },
  value: { fontSize: 28, fontWeight: '$Medium', textAlign: 'right', color: '$BlackS' },
  grey: { color: '$BlackL' },
  choice: { marginLeft: 30 },
});
