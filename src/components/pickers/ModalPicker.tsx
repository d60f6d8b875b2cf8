import { useState } from 'react';
import { scaleStyle, themeMap } from '#/theme';
import { type Answers, askInSheet } from '../overlays/askInSheet';
import { overlaySlot } from '../overlays/overlayLayer';
import { Picker, type PickerRow } from './Picker';
import { PickerPanel } from './PickerPanel';

interface Options {
  defaultValue?: number;
  title?: string;
}

interface OptionWheelProps extends Options, Answers<number | undefined> {
  data: readonly PickerRow[];
}

function OptionWheel({ data, defaultValue, title, confirm, cancel }: OptionWheelProps) {
  // Without a valid default value the first row is selected.
  const [value, setValue] = useState((data.find((row) => row.value === defaultValue) ?? data[0])?.value);
  return (
    <PickerPanel
      title={title}
      style={styles.panel}
      headerStyle={styles.header}
      onCancel={cancel}
      onConfirm={() => confirm(value)}
    >
      <Picker
        data={data}
        value={value}
        accessibilityLabel={title}
        textColor={themeMap.$Primary}
        onValueChange={setValue}
      />
    </PickerPanel>
  );
}

const slot = overlaySlot();

/** Asks for one of several options; resolves with its value, or with undefined if there are none. */
export const ModalPicker = {
  picker: (data: readonly PickerRow[], options?: Options) =>
    askInSheet<number | undefined>(slot, (answers) => <OptionWheel data={data} {...options} {...answers} />),
  hide: slot.hide,
};

const styles = scaleStyle({ panel: { height: 500 }, header: { height: 80 } });
