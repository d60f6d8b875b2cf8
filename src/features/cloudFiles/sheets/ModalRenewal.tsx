import { useState } from 'react';
import { Text, View } from 'react-native';
import { Icon, PressView } from '#/components';
import { scalePx, scaleStyle } from '#/utils/theme';
import { Sheet, type SheetProps } from './Sheet';

const choices = ['90', '180', '360'].map((label) => ({ label, checked: false }));

type Renewal = (typeof choices)[number];

/** By how many days a share is to last longer. */
export function ModalRenewal({ onConfirm, ...sheet }: SheetProps & { onConfirm: (choice?: Renewal) => void }) {
  const [chosen, setChosen] = useState<Renewal>();
  const end = (answer: () => void) => () => {
    setChosen(undefined);
    answer();
  };
  return (
    <Sheet {...sheet}>
      <View style={styles.header}>
        <PressView style={styles.side} onPress={end(sheet.onClose)}>
          <Text style={styles.cancel}>取消</Text>
        </PressView>
        <Text accessibilityRole="header" style={styles.title}>
          有效期設置
        </Text>
        <PressView style={styles.side} onPress={end(() => onConfirm(chosen))}>
          <Text style={styles.confirm}>確定</Text>
        </PressView>
      </View>
      <View role="radiogroup">
        {choices.map((choice) => (
          <PressView
            key={choice.label}
            accessibilityRole="radio"
            aria-checked={choice === chosen}
            style={styles.row}
            onPress={() => setChosen(choice)}
          >
            <Text style={styles.text}>
              <Text style={styles.days}>{choice.label}</Text>天內有效
            </Text>
            {choice === chosen && <Icon name="check" size={scalePx(36)} color="#2695FF" />}
          </PressView>
        ))}
      </View>
    </Sheet>
  );
}

const styles = scaleStyle({
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  side: { padding: 30 },
  cancel: { fontSize: 28, color: '#ccc' },
  title: { fontSize: 32, fontWeight: '600', color: '#333' },
  confirm: { fontSize: 28, color: '#000' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 96,
    paddingHorizontal: 36,
  },
  text: { fontSize: 28, color: '#333' },
  days: { fontSize: 30, color: '#2695FF' },
});
