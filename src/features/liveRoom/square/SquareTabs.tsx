import { Text, View } from 'react-native';
import { PressView } from '#/components';
import { scaleStyle } from '#/utils/theme';
import { FOLLOWED, HOT, RECOMMENDED, type SquareTab } from './squareQuery';

const TABS = [
  [RECOMMENDED, '推薦'],
  [HOT, '熱門'],
  [FOLLOWED, '關註'],
] as const;

export function SquareTabs({ chosen, onChoose }: { chosen: SquareTab; onChoose: (tab: SquareTab) => void }) {
  return (
    <View accessibilityRole="tablist" accessibilityLabel="直播" style={styles.row}>
      {TABS.map(([tab, name]) => (
        <PressView
          key={tab}
          accessibilityRole="tab"
          aria-selected={tab === chosen}
          style={styles.tab}
          onPress={() => onChoose(tab)}
        >
          <Text style={[styles.name, tab === chosen && styles.chosen]}>{name}</Text>
        </PressView>
      ))}
    </View>
  );
}

const styles = scaleStyle({
  row: { flexDirection: 'row', paddingHorizontal: 6 },
  tab: { paddingHorizontal: 22, paddingVertical: 18 },
  name: { fontSize: 28, color: '$BlackL' },
  chosen: { fontWeight: '$Medium', color: '$Primary' },
});
