import { useState } from 'react';
import { Text, View } from 'react-native';
import { Icon, PressView } from '#/components';
import { Transition } from '#/platform/views/Transition';
import { scalePx, scaleStyle } from '#/theme';

interface DropDownMenuProps {
  options: string[];
  value: string;
  initSelectedText?: string;
  onSelect: (option: string) => void;
}

/** A dropdown whose options open below the field, over what follows it. */
export function DropDownMenu({ options, value, initSelectedText = '請選擇', onSelect }: DropDownMenuProps) {
  const [isOpen, setOpen] = useState(false);
  return (
    <View style={styles.menu}>
      <PressView bounce={false} aria-expanded={isOpen} style={styles.field} onPress={() => setOpen(!isOpen)}>
        <Text style={[styles.text, !value && styles.placeholder]}>{value || initSelectedText}</Text>
        <Icon name={isOpen ? 'up' : 'down'} size={scalePx(30)} color="#999" />
      </PressView>
      {isOpen && (
        <View style={styles.below}>
          <Transition
            isThere
            away={{ translateY: -scalePx(OPTION_HEIGHT * options.length) }}
            duration={250}
            style={styles.list}
          >
            {options.map((option, index) => (
              <PressView
                key={option}
                bounce={false}
                accessibilityRole="radio"
                aria-checked={option === value}
                style={[styles.option, index > 0 && styles.line]}
                onPress={() => {
                  setOpen(false);
                  onSelect(option);
                }}
              >
                <Text style={[styles.text, option === value && styles.chosen]}>{option}</Text>
              </PressView>
            ))}
          </Transition>
        </View>
      )}
    </View>
  );
}

const FIELD_HEIGHT = 88;
const OPTION_HEIGHT = 80;

const styles = scaleStyle({
  menu: { zIndex: 1 },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    height: FIELD_HEIGHT,
    paddingHorizontal: 24,
    borderRadius: 12,
    backgroundColor: '$PageBg',
  },
  // Clips the options, which slide out from under the field.
  below: { position: 'absolute', top: FIELD_HEIGHT, left: 0, right: 0, overflow: 'hidden' },
  list: { borderWidth: 1, borderColor: '$Divider', borderRadius: 12, backgroundColor: '$White' },
  option: { height: OPTION_HEIGHT, justifyContent: 'center', marginHorizontal: 24 },
  line: { borderTopWidth: 1, borderTopColor: '$Divider' },
  text: { flex: 1, fontSize: 28, lineHeight: OPTION_HEIGHT, color: '$BlackS' },
  placeholder: { color: '$BlackL' },
  chosen: { color: '$Primary' },
});
