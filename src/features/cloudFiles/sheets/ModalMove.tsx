import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { Icon, PressView, Toast } from '#/components';
import type { NetworkDiskFile } from '#/net/contract/cloud';
import { useCloudFiles } from '#/store/selectors';
import { scalePx, scaleStyle } from '#/theme';
import { createFolder } from '../createFolder';
import { cloudIcons } from '../icons';
import { findNavTree, type FolderStep, getDelayering } from '../tree';
import { CloudCreateFolderModal } from './CloudCreateFolderModal';
import { CloudSheet, type SheetProps } from './CloudSheet';

/** Breadcrumbs of the current folder; a press opens a folder. The root looks like a link even while it is open. */
const FolderPath = ({ path, onOpen }: { path: FolderStep[]; onOpen: (id: number) => void }) => (
  <View style={styles.path}>
    {path.map(({ id, name }, index) => {
      const isOpen = index > 0 && index === path.length - 1;
      return (
        <PressView key={id} bounce={false} hitSlop={8} style={styles.step} onPress={() => onOpen(id)}>
          <Text style={[styles.pathName, isOpen && styles.openName]}>{name}</Text>
          {!isOpen && <Icon name="right" size={scalePx(24)} color="#999" />}
        </PressView>
      );
    })}
  </View>
);

export interface Move {
  NetworkDiskFiles: Pick<NetworkDiskFile, 'ID' | 'Level' | 'ParentID'>[];
}

interface ModalMoveProps extends SheetProps {
  /** The files and folders to move. */
  data: NetworkDiskFile[];
  /** `false` when the entries may be from different folders: the sheet then opens at the root. */
  samePid?: boolean;
  onConfirm: (body: Move) => void;
}

/** Asks for the target folder of a move. Reopens at the last folder until other entries are selected. */
export function ModalMove({ data, samePid = true, onConfirm, ...sheet }: ModalMoveProps) {
  const entries = getDelayering(useCloudFiles());
  const origin = samePid ? (data[0]?.ParentID ?? 0) : 0;
  const selection = data.map(({ ID }) => ID).join();
  const [opened, setOpened] = useState<{ folderId: number; selection: string }>();
  const folderId = opened?.selection === selection ? opened.folderId : origin;
  const show = (id: number) => setOpened({ folderId: id, selection });
  const [isNaming, setNaming] = useState(false);

  const path = findNavTree(entries, folderId);
  const level = path.at(-1)?.level ?? 0;
  const content = entries.filter(({ ParentID }) => ParentID === folderId);
  const folders = content.filter((entry) => entry.FileType === 'folder' && !data.some(({ ID }) => ID === entry.ID));

  function moveHere() {
    const areHere = data.every(({ ID }) => content.some((entry) => entry.ID === ID));
    if (areHere) return Toast.showWarn('不能移動至同級目錄');
    onConfirm({ NetworkDiskFiles: data.map(({ ID }) => ({ ID, Level: level + 1, ParentID: folderId })) });
  }
  async function create(name: string) {
    setNaming(false);
    const created = await createFolder(name, { ParentID: folderId, Level: level + 1 });
    if (created?.id) show(created.id);
  }

  return (
    <CloudSheet accessibilityLabel="選擇移動位置" {...sheet}>
      <View style={styles.sheet}>
        <View style={styles.header}>
          {folderId === 0 ? (
            <View style={styles.icon} />
          ) : (
            <PressView accessibilityLabel="返回上級" style={styles.icon} onPress={() => show(path.at(-2)?.id ?? 0)}>
              <Icon name="back" size={scalePx(40)} />
            </PressView>
          )}
          <Text accessibilityRole="header" style={styles.title}>
            選擇移動位置
          </Text>
          <PressView accessibilityLabel="關閉" style={styles.icon} onPress={sheet.onClose}>
            <Icon name="close" size={scalePx(36)} />
          </PressView>
        </View>
        <FolderPath path={path} onOpen={show} />
        <ScrollView style={styles.folders}>
          {folders.map(({ ID, Name }) => (
            <PressView key={ID} bounce={false} style={styles.folder} onPress={() => show(ID)}>
              <Icon name={cloudIcons.folder} size={scalePx(52)} color="#FFC44D" />
              <Text numberOfLines={1} style={styles.name}>
                {Name}
              </Text>
            </PressView>
          ))}
        </ScrollView>
        <View style={styles.bar}>
          <PressView style={styles.action} onPress={() => setNaming(true)}>
            <Icon name={cloudIcons.newFolder} size={scalePx(40)} />
            <Text style={styles.actionText}>新建文件夾</Text>
          </PressView>
          <PressView style={styles.action} onPress={moveHere}>
            <Icon name={cloudIcons.moveTo} size={scalePx(40)} color="#06A7FF" />
            <Text style={[styles.actionText, styles.move]}>移動到此</Text>
          </PressView>
        </View>
      </View>
      <CloudCreateFolderModal
        isVisible={isNaming}
        // A new folder may have the name of one that is to be moved away.
        taken={folders.map(({ Name }) => Name)}
        onClose={() => setNaming(false)}
        onConfirm={create}
      />
    </CloudSheet>
  );
}

const styles = scaleStyle({
  sheet: { height: 700 },
  header: { flexDirection: 'row', alignItems: 'center', height: 96, paddingHorizontal: 16 },
  icon: { width: 72, height: 72, alignItems: 'center', justifyContent: 'center' },
  title: { flex: 1, fontSize: 32, fontWeight: '600', textAlign: 'center', color: '#333' },
  folders: { flex: 1 },
  folder: { flexDirection: 'row', alignItems: 'center', gap: 20, height: 96, paddingHorizontal: 30 },
  name: { flex: 1, fontSize: 30, fontWeight: '700', color: '#333' },
  bar: { flexDirection: 'row', borderTopWidth: 1, borderTopColor: '$Divider' },
  action: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 12, height: 100 },
  actionText: { fontSize: 28, color: '#333' },
  move: { color: '#06A7FF' },
  path: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 10, paddingHorizontal: 30, paddingBottom: 16 },
  step: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%' },
  pathName: { flexShrink: 1, fontSize: 26, fontWeight: '700', color: '#333' },
  openName: { fontWeight: '400', color: '#999' },
});
