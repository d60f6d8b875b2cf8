import { Text, View } from 'react-native';
import { PressView } from '#/components';
import { scaleStyle } from '#/utils/theme';

interface TitleTabsProps {
  titles: string[];
  index: number;
  onSelect: (index: number) => void;
}

/** Titles side by side, of which the chosen one is red. */
export function TitleTabs({ titles, index, onSelect }: TitleTabsProps) {
  return (
    <View role="tablist" style={styles.row}>
      {titles.map((title, at) => (
        <PressView
          key={title}
          accessibilityRole="tab"
          aria-selected={at === index}
          style={styles.tab}
          onPress={() => onSelect(at)}
        >
          <Text style={[styles.title, at === index && styles.chosen]}>{title}</Text>
        </PressView>
      ))}
    </View>
  );
}

const styles = scaleStyle({
  row: { flexDirection: 'row' },
  tab: { padding: 20 },
  title: { fontSize: 32, color: '$BlackS' },
  chosen: { color: '$Primary' },
});
