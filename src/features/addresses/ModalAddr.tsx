import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type Answers, askInSheet, overlaySlot, PickerPanel } from '#/components';
import type { Region } from '#/net/contract/orders';
import { store } from '#/store/store';
import { scaleStyle } from '#/utils/theme';
import { RegionColumn } from './RegionColumn';
import { downToDistrict, mapRegions, startPath } from './regions';

const LEVELS = ['省份', '城市', '地區'];

interface RegionSheetProps extends Answers<number> {
  provinces: readonly Region[];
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
            key={`${name} ${path[level - 1]?.id}`}
            name={name}
            regions={level ? (path[level - 1]?.Children ?? []) : provinces}
            chosen={path[level]}
            onChoose={(region) => setPath(downToDistrict([...path.slice(0, level), region]))}
          />
        ))}
      </View>
    </PickerPanel>
  );
}

const slot = overlaySlot();
const storedProvinces = () => store.getState().orderReducer.regions?.Children ?? [];

/** Asks for a district of the shop's regions, and tells the names of regions. */
export const ModalAddr = {
  /** Answers the district's id; fails when the user backs out, and while the regions are not loaded. */
  picker({ defaultId }: { defaultId?: number } = {}): Promise<number> {
    const provinces = storedProvinces();
    if (!provinces.length) return Promise.reject();
    return askInSheet<number>(slot, (answers) => (
      <RegionSheet provinces={provinces} defaultId={defaultId} {...answers} />
    ));
  },
  hide: slot.hide,
  getRegionArrayById: (id: number) => mapRegions(storedProvinces(), id),
  getRegionNameById: (id: number, separator = ' ') =>
    mapRegions(storedProvinces(), id)
      .map(({ name }) => name)
      .join(separator),
};

const styles = scaleStyle({
  panel: { height: 900 },
  header: { height: 100, borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: '$Divider' },
  columns: { flex: 1, flexDirection: 'row' },
});
