import { ScrollView, type StyleProp, Text, type ViewStyle } from 'react-native';
import { Icon, PressView } from '#/components';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import type { PublishOption, VisibilityScope } from './optionRules';

interface PublishOptionsProps {
  options?: readonly PublishOption[];
  /** Called with the pressed option; the caller computes the new list. */
  onChangeOption?: (option: PublishOption) => void;
  /** Ignored, like `onChangeScope`: users get no choice, since the service publishes every work to everybody. */
  scope?: VisibilityScope;
  onChangeScope?: (scope: VisibilityScope) => void;
  style?: StyleProp<ViewStyle>;
}

export function PublishOptions({ options = [], onChangeOption, style }: PublishOptionsProps) {
  return (
    <ScrollView style={[styles.list, style]} contentContainerStyle={styles.rows}>
      {options.map((option) => (
        <PressView
          key={option.label}
          accessibilityRole="checkbox"
          aria-checked={option.isChecked}
          style={styles.row}
          onPress={() => onChangeOption?.(option)}
        >
          <Icon
            name={option.isChecked ? 'check-box' : 'check-box-empty'}
            size={scalePx(36)}
            color={themeMap.$Primary}
          />
          <Text style={styles.label}>{option.label}</Text>
        </PressView>
      ))}
    </ScrollView>
  );
}

const styles = scaleStyle({
  list: { flexGrow: 0, maxHeight: 320 },
  rows: { paddingVertical: 20 },
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: 10 },
  label: { marginLeft: 10, fontSize: 28, color: '#333' },
});
