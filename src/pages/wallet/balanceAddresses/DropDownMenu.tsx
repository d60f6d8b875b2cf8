import { useState } from 'react';
import { Text, View } from 'react-native';
import { Icon, PressView } from '#/components';
import { scalePx, scaleStyle } from '#/theme';

interface DropDownMenuProps {
  options: string[];
  value: string;
  initSelectedText?: string;
  onSelect: (option: string) => void;
}

/** A dropdown whose options open below the field. */
export function DropDownMenu({ options, value, initSelectedText = '請選擇', onSelect }: DropDownMenuProps) {
  const [isOpen, setOpen] = useState(false);
  return (
    <View style={styles.menu}>
      <PressView bounce={false} aria-expanded={isOpen} style={styles.field} onPress={() => setOpen(!isOpen)}>
        <Text style={[styles.text, !value && styles.placeholder]}>{value || initSelectedText}</Text>
        <Icon name={isOpen ? 'up' : 'down'} size={scalePx(30)} color="#999" />
      </PressView>
      {isOpen &&
        options.map((option) => (
          <PressView
            key={option}
            bounce={false}
            accessibilityRole="radio"
            aria-checked={option === value}
            style={styles.option}
            onPress={() => {
              setOpen(false);
              onSelect(option);
            }}
          >
            <Text style={[styles.text, option === value && styles.chosen]}>{option}</Text>
          </PressView>
        ))}
    </View>
  );
}

const styles = scaleStyle({
  menu: { borderRadius: 12, backgroundColor: '$PageBg', overflow: 'hidden' },
  field: { flexDirection: 'row', alignItems: 'center', height: 88, paddingHorizontal: 24 },
  option: {
    height: 80,
    justifyContent: 'center',
    marginHorizontal: 24,
    borderTopWidth: 1,
    borderTopColor: '$Divider',
  },
  text: { flex: 1, fontSize: 28, lineHeight: 80, color: '$BlackS' },
  placeholder: { color: '$BlackL' },
  chosen: { color: '$Primary' },
});
