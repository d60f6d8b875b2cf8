import { type StyleProp, Text, type ViewStyle } from 'react-native';
import { PressView } from '#/components';
import { scaleStyle } from '#/theme';

interface SlotTabProps {
  title: string;
  note: string;
  isSelected: boolean;
  onSelect: () => void;
  style: StyleProp<ViewStyle>;
}

export const SlotTab = ({ title, note, isSelected, onSelect, style }: SlotTabProps) => (
  <PressView
    accessibilityRole="tab"
    aria-selected={isSelected}
    bounce={false}
    debounceTime={0}
    style={[styles.tab, style]}
    onPress={onSelect}
  >
    <Text style={[styles.title, isSelected && styles.selectedTitle]}>{title}</Text>
    <Text style={[styles.note, isSelected && !!note && styles.selectedNote]}>{note}</Text>
  </PressView>
);

const styles = scaleStyle({
  tab: { height: 120, alignItems: 'center', justifyContent: 'center', gap: 6 },
  title: { fontSize: 30, lineHeight: 40, fontWeight: 'bold', color: '$BlackS' },
  selectedTitle: { color: '$Red' },
  note: {
    minHeight: 34,
    overflow: 'hidden',
    paddingHorizontal: 12,
    borderRadius: 17,
    fontSize: 21,
    lineHeight: 34,
    color: '$BlackM',
  },
  selectedNote: { backgroundColor: '$Red', color: '$White' },
});
