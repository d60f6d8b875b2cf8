import { useRef } from 'react';
import { ScrollView, Text } from 'react-native';
import { PressView } from '#/components';
import type { RegionNode } from '#/net/contract/orders';
import { scalePx, scaleStyle } from '#/theme';

const ROW_HEIGHT = 70;
/** Number of rows visible above the selected one when the column opens. */
const ROWS_ABOVE = 5;

interface RegionColumnProps {
  name: string;
  regions: readonly RegionNode[];
  chosen: RegionNode | undefined;
  onChoose: (region: RegionNode) => void;
}

export function RegionColumn({ name, regions, chosen, onChoose }: RegionColumnProps) {
  const column = useRef<ScrollView>(null);
  const showChosen = () => {
    const rowsBefore = regions.findIndex((region) => region === chosen) - ROWS_ABOVE;
    column.current?.scrollTo({ y: Math.max(0, rowsBefore) * scalePx(ROW_HEIGHT), animated: false });
  };
  return (
    <ScrollView
      ref={column}
      role="radiogroup"
      aria-label={name}
      showsVerticalScrollIndicator={false}
      style={styles.column}
      contentContainerStyle={styles.rows}
      onLayout={showChosen}
    >
      {regions.map((region) => (
        <PressView
          key={region.id}
          accessibilityRole="radio"
          aria-checked={region === chosen}
          bounce={false}
          debounceTime={0}
          style={styles.row}
          onPress={() => region !== chosen && onChoose(region)}
        >
          <Text numberOfLines={1} style={[styles.name, region === chosen && styles.chosen]}>
            {region.name}
          </Text>
        </PressView>
      ))}
    </ScrollView>
  );
}

const styles = scaleStyle({
  column: { flex: 1 },
  rows: { paddingTop: 10, paddingBottom: 140 },
  row: { height: ROW_HEIGHT, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 10 },
  name: { fontSize: 28, color: '$Black' },
  chosen: { color: '$Primary' },
});
