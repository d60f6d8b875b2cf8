import { useRef } from 'react';
import { type TextInputHandle, Toast } from '#/components';
import { CloudSheet, type SheetProps } from './CloudSheet';
import { NameInput } from './NameInput';
import { SheetButtons } from './SheetButtons';

interface CloudCreateFolderModalProps extends SheetProps {
  /** Names of existing folders in the same folder. */
  taken: string[];
  onConfirm: (name: string) => void;
}

export function CloudCreateFolderModal({ taken, onConfirm, ...sheet }: CloudCreateFolderModalProps) {
  const input = useRef<TextInputHandle>(null);
  function confirm() {
    const name = input.current?.value;
    if (!name) return Toast.showWarn('請輸入文件夾名稱');
    if (taken.includes(name)) return Toast.showWarn('存在重名文件');
    onConfirm(name);
  }
  return (
    <CloudSheet title="新建文件夾" {...sheet}>
      <NameInput ref={input} placeholder="請輸入文件夾名稱" onSubmitEditing={confirm} />
      <SheetButtons confirmText="確認" onCancel={sheet.onClose} onConfirm={confirm} />
    </CloudSheet>
  );
}
