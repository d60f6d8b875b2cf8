import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { type Answers, askInSheet, overlaySlot, PickerPanel, PressView, Toast } from '#/components';
import { attempt } from '#/net/attempt';
import type { RegionNode } from '#/net/contract/orders';
import { scalePx, scaleStyle } from '#/theme';
import { loadProvinces, storedProvinces } from './provinces';
import { downToDistrict, regionName, startPath } from './regions';

const ROW_HEIGHT = 70;
/** Number of rows visible above the selected one when the column opens. */
const ROWS_ABOVE = 5;

interface RegionColumnProps {
  name: string;
  regions: readonly RegionNode[];
  chosen: RegionNode | undefined;
  /** Called only for another region, as it also resets the columns below. */
  onChoose: (region: RegionNode) => void;
}

function RegionColumn({ name, regions, chosen, onChoose }: RegionColumnProps) {
  const column = useRef<ScrollView>(null);
  const showChosen = () => {
    const firstVisible = regions.findIndex((region) => region === chosen) - ROWS_ABOVE;
    column.current?.scrollTo({ y: Math.max(0, firstVisible) * scalePx(ROW_HEIGHT), animated: false });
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

const LEVELS = ['省份', '城市', '地區'];

interface RegionSheetProps extends Answers<number> {
  provinces: readonly RegionNode[];
  defaultId: number | undefined;
}

function RegionSheet({ provinces, defaultId, confirm, cancel }: RegionSheetProps) {
  const [path, setPath] = useState(() => startPath(provinces, defaultId));
  return (
    <PickerPanel
      style={styles.panel}
      headerStyle={styles.header}
      onCancel={cancel}
      onConfirm={() => confirm(path.at(-1)!.id)}
    >
      <View style={styles.columns}>
        {LEVELS.map((name, level) => (
          <RegionColumn
            // Another parent region gets a new column, which scrolls to its selected row.
            key={`${name} ${path[level - 1]?.id}`}
            name={name}
            regions={level > 0 ? (path[level - 1]?.Children ?? []) : provinces}
            chosen={path[level]}
            onChoose={(region) => setPath(downToDistrict([...path.slice(0, level), region]))}
          />
        ))}
      </View>
    </PickerPanel>
  );
}

const slot = overlaySlot();

/** Lets the user pick a district, and returns the names of districts. */
export const ModalAddr = {
  /** Resolves with the district's id. Rejects when the user cancels or the regions cannot be loaded. */
  async picker({ defaultId }: { defaultId?: number } = {}): Promise<number> {
    const load = () => attempt(loadProvinces, '地區加載失敗，請稍後再試');
    const stored = storedProvinces();
    const provinces = stored.length ? stored : (await Toast.showLoadingWhile(load))?.answer;
    if (!provinces?.length) throw new Error('The regions have not loaded, or there are none');
    return askInSheet<number>(slot, (answers) => (
      <RegionSheet provinces={provinces} defaultId={defaultId} {...answers} />
    ));
  },
  hide: slot.hide,
  getRegionNameById: (id: number, separator = ' ') => regionName(storedProvinces(), id, separator),
};

const styles = scaleStyle({
  panel: { height: 900 },
  header: { height: 100, borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: '$Divider' },
  columns: { flex: 1, flexDirection: 'row' },
  column: { flex: 1 },
  rows: { paddingTop: 10, paddingBottom: 140 },
  row: { height: ROW_HEIGHT, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 10 },
  name: { fontSize: 28, color: '$Black' },
  chosen: { color: '$Primary' },
});
