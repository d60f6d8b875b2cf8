import { useState } from 'react';
import { Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon, PressView } from '#/components';
import { ModalDelete, ModalMove, ModalReName, ModalShare, type Move, type Renaming } from '#/features/cloudFiles';
import type { NetworkDiskFile } from '#/net/contract/cloud';
import { device } from '#/platform/device/device';
import { scalePx, scaleStyle } from '#/theme';

const SHAREABLE = 2;
const media = ['image', 'img', 'video'];
/** The types of files that can be downloaded. On iOS, others would go to a folder that users cannot open. */
const downloadable = device.os === 'ios' ? media : [...media, 'audio', 'file'];

interface CloudFileActionBarProps {
  /** The selected files and folders. */
  data: NetworkDiskFile[];
  /** False if the selected files may be in different folders. */
  samePid?: boolean;
  /** Set inside a tab, where the tab bar already keeps clear of the phone's home indicator. */
  isInTab?: boolean;
  onConfirmDownLoad: (data: NetworkDiskFile[]) => void;
  onConfirmMove: (body: Move) => void;
  onConfirmReName: (body: Renaming) => void;
  onConfirmDelete: (body: { IDs: number[] }) => void;
}

/** The actions for the selected files. It asks for names, folders and confirmation; the screen sends the requests. */
export function CloudFileActionBar({
  data,
  samePid = true,
  isInTab = false,
  onConfirmDownLoad,
  onConfirmMove,
  onConfirmReName,
  onConfirmDelete,
}: CloudFileActionBarProps) {
  const { bottom } = useSafeAreaInsets();
  const [sheet, setSheet] = useState<'move' | 'rename' | 'share' | 'delete'>();
  const close = () => setSheet(undefined);
  function confirm(send: () => void) {
    close();
    send();
  }
  const single = data.length === 1 ? data[0] : undefined;
  const canDownload = single !== undefined && downloadable.includes(single.FileType);

  return (
    <View style={[styles.bar, { paddingBottom: isInTab ? 0 : bottom }]}>
      <Action label="下載" isAvailable={canDownload} onPress={() => onConfirmDownLoad(data)} />
      <Action label="移動" isAvailable={data.length > 0} onPress={() => setSheet('move')} />
      <Action label="重命名" isAvailable={single !== undefined} onPress={() => setSheet('rename')} />
      <Action label="分享" isAvailable={single?.EncodeType === SHAREABLE} onPress={() => setSheet('share')} />
      <Action label="刪除" isAvailable={data.length > 0} showsDots onPress={() => setSheet('delete')} />

      <ModalMove
        isVisible={sheet === 'move'}
        data={data}
        samePid={samePid}
        onClose={close}
        onConfirm={(body) => confirm(() => onConfirmMove(body))}
      />
      <ModalReName
        isVisible={sheet === 'rename'}
        data={data}
        onClose={close}
        onConfirm={(body) => confirm(() => onConfirmReName(body))}
      />
      <ModalShare isVisible={sheet === 'share'} data={data} onClose={close} />
      <ModalDelete
        isVisible={sheet === 'delete'}
        onClose={close}
        onConfirm={() => confirm(() => onConfirmDelete({ IDs: data.map(({ ID }) => ID) }))}
      />
    </View>
  );
}

interface ActionProps {
  label: string;
  isAvailable: boolean;
  /** Shows three dots instead of the label. */
  showsDots?: boolean;
  onPress: () => void;
}

function Action({ label, isAvailable, showsDots, onPress }: ActionProps) {
  const color = isAvailable ? '#000' : '#c4c6ca';
  return (
    <PressView accessibilityLabel={label} disable={!isAvailable} style={styles.action} onPress={onPress}>
      {showsDots ? (
        <Icon name="more" size={scalePx(44)} color={color} />
      ) : (
        <Text style={[styles.label, { color }]}>{label}</Text>
      )}
    </PressView>
  );
}

const styles = scaleStyle({
  bar: {
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    borderTopWidth: 1,
    borderTopColor: '$PageBg',
    backgroundColor: '$White',
  },
  action: { width: 110, height: 98, alignItems: 'center', justifyContent: 'center' },
  label: { fontSize: 28, fontWeight: '700' },
});
