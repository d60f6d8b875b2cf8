import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type Answers, askInSheet, overlaySlot, PickerPanel, Toast } from '#/components';
import { attempt } from '#/net/attempt';
import type { RegionNode } from '#/net/contract/orders';
import { scaleStyle } from '#/theme';
import { loadProvinces, storedProvinces } from './provinces';
import { RegionColumn } from './RegionColumn';
import { downToDistrict, mapRegions, startPath } from './regions';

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

/** The picker for districts, and the function for their names. */
export const ModalAddr = {
  /** Resolves with the district's id. Rejects when the user cancels or the regions cannot be loaded. */
  async picker({ defaultId }: { defaultId?: number } = {}): Promise<number> {
    const loading = storedProvinces().length ? undefined : Toast.showLongLoading();
    const loaded = await attempt(loadProvinces, '地區加載失敗，請稍後再試');
    loading?.destroy();
    const provinces = loaded?.answer;
    if (!provinces?.length) throw new Error('There are no regions to choose from');
    return askInSheet<number>(slot, (answers) => (
      <RegionSheet provinces={provinces} defaultId={defaultId} {...answers} />
    ));
  },
  hide: slot.hide,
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
