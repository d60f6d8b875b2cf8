import { useRef } from 'react';
import { type TextInputHandle, Toast } from '#/components';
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
    {entry && <NameForm entry={entry} onClose={sheet.onClose} onConfirm={onConfirm} />}
  </CloudSheet>
);

function NameForm({ entry, onClose, onConfirm }: Omit<ModalReNameProps, 'data'> & { entry: NetworkDiskFile }) {
  const input = useRef<TextInputHandle>(null);
  function confirm() {
    const Name = input.current?.value;
    if (!Name) return Toast.showWarn('請輸入文件名');
    if (Name === entry.Name) return Toast.showWarn('存在重名文件');
    onConfirm({ NetworkDiskFiles: [{ ID: entry.ID, Name }] });
  }
  return (
    <>
      <NameInput ref={input} accessibilityLabel="文件名" defaultValue={entry.Name} onSubmitEditing={confirm} />
      <SheetButtons confirmText="確定" onCancel={onClose} onConfirm={confirm} />
    </>
  );
}
