import { useState } from 'react';
import { Toast } from '#/components';
import type { NetworkDiskFile } from '#/net/contract/cloud';
import { CloudSheet, type SheetProps } from './CloudSheet';
import { NameInput } from './NameInput';
import { SheetButtons } from './SheetButtons';

export interface Renaming {
  NetworkDiskFiles: Pick<NetworkDiskFile, 'ID' | 'Name'>[];
}

interface ModalReNameProps extends SheetProps {
  /** Selected entries, of which the first is renamed. */
  data: NetworkDiskFile[];
  onConfirm: (body: Renaming) => void;
}

export const ModalReName = ({ data: [entry], onConfirm, ...sheet }: ModalReNameProps) => (
  <CloudSheet title="重命名" {...sheet}>
    {entry && <NameForm entry={entry} onCancel={sheet.onClose} onConfirm={onConfirm} />}
  </CloudSheet>
);

interface NameFormProps {
  entry: NetworkDiskFile;
  onCancel: () => void;
  onConfirm: (body: Renaming) => void;
}

function NameForm({ entry, onCancel, onConfirm }: NameFormProps) {
  const [typed, setTyped] = useState(entry.Name);
  function confirm() {
    const Name = typed.trim();
    if (!Name) return Toast.showWarn('請輸入文件名');
    if (Name === entry.Name) return Toast.showWarn('存在重名文件');
    onConfirm({ NetworkDiskFiles: [{ ID: entry.ID, Name }] });
  }
  return (
    <>
      <NameInput
        accessibilityLabel="文件名"
        defaultValue={entry.Name}
        onChangeText={setTyped}
        onSubmitEditing={confirm}
      />
      <SheetButtons confirm="確定" onCancel={onCancel} onConfirm={confirm} />
    </>
  );
}
