import { useState } from 'react';
import { Text, View } from 'react-native';
import { PressView } from '#/components';
import { scaleStyle } from '#/theme';

interface Choice<Value> {
  label: string;
  value: Value;
}

interface RadioChoiceGroupProps<Value> {
  data: readonly Choice<Value>[];
  value?: Value;
  onChange: (choice: Choice<Value>) => void;
}

/** A row of radio buttons that keeps its selection, as some parents pass a fixed `value`; a new one replaces it. */
export function RadioChoiceGroup<Value extends string | number>({
  data,
  value,
  onChange,
}: RadioChoiceGroupProps<Value>) {
  const [{ lastValue, selected }, setSelection] = useState({ lastValue: value, selected: value });
  if (lastValue !== value) setSelection({ lastValue: value, selected: value });
  return (
    <View role="radiogroup" style={styles.group}>
      {data.map((choice) => {
        const isSelected = choice.value === selected;
        return (
          <PressView
            key={choice.value}
            bounce={false}
            accessibilityRole="radio"
            aria-checked={isSelected}
            hitSlop={8}
            style={styles.choice}
            onPress={() => {
              setSelection({ lastValue: value, selected: choice.value });
              onChange(choice);
            }}
          >
            <View style={[styles.ring, isSelected && styles.selected]} />
            <Text style={styles.label}>{choice.label}</Text>
          </PressView>
        );
      })}
    </View>
  );
}

const styles = scaleStyle({
  group: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 36, rowGap: 24 },
  choice: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  ring: { width: 30, height: 30, borderWidth: 2, borderColor: '#dadde3', borderRadius: 15 },
  selected: { borderColor: '#2695ff', backgroundColor: '#2695ff' },
  label: { fontSize: 26, color: '#666' },
});
