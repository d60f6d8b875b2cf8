import { useState } from 'react';
import { Text, View } from 'react-native';
import type { IconDrawing } from '#/assets/drawing';
import { Icon, PressView } from '#/components';
import { cloudIcons, ModalCategory, ModalSort, type SortType } from '#/features/cloudFiles';
import type { NetworkDiskFile } from '#/net/contract/cloud';
import { scalePx, scaleStyle } from '#/theme';
import type { Selection } from './useSelection';

interface ToolBarProps {
  selection: Selection<NetworkDiskFile>;
  onChangeSort: (order: SortType) => void;
}

/** The toolbar above the files: filter, sort and edit; in selection mode, select all and cancel. */
export function ToolBar({ selection, onChangeSort }: ToolBarProps) {
  const [sheet, setSheet] = useState<'category' | 'sort'>();
  const close = () => setSheet(undefined);
  return (
    <View style={styles.bar}>
      {selection.isSelecting ? (
        <>
          <PressView hitSlop={10} onPress={selection.toggleAll}>
            <Text style={[styles.text, selection.isAll && styles.all]}>{selection.isAll ? '取消全選' : '全選'}</Text>
          </PressView>
          <PressView hitSlop={10} onPress={selection.end}>
            <Text style={styles.text}>取消</Text>
          </PressView>
        </>
      ) : (
        <>
          <Tool label="分類" icon={cloudIcons.category} onPress={() => setSheet('category')} />
          <Tool label="排序" icon={cloudIcons.sort} onPress={() => setSheet('sort')} />
          <Tool label="編輯" icon={cloudIcons.edit} onPress={selection.begin} />
        </>
      )}
      <ModalCategory isVisible={sheet === 'category'} onClose={close} />
      <ModalSort
        isVisible={sheet === 'sort'}
        onClose={close}
        onConfirm={(order) => {
          close();
          onChangeSort(order);
        }}
      />
    </View>
  );
}

const Tool = ({ label, icon, onPress }: { label: string; icon: IconDrawing; onPress: () => void }) => (
  <PressView hitSlop={10} style={styles.tool} onPress={onPress}>
    <Icon name={icon} size={scalePx(34)} color="#666" />
    <Text style={styles.text}>{label}</Text>
  </PressView>
);

const styles = scaleStyle({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 80,
    paddingHorizontal: 40,
    borderBottomWidth: 1,
    borderBottomColor: '$PageBg',
  },
  tool: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  text: { fontSize: 28, color: '#333' },
  all: { color: '#06A7FF' },
});
