import { useState } from 'react';
import { useStackNavigation } from '#/navigation';
import { ChoiceRows } from './ChoiceRows';
import { CloudSheet, type SheetProps } from './CloudSheet';

const CATEGORIES = [
  { label: '視頻', value: 'video' },
  { label: '圖片', value: 'image' },
] as const;

/** Asks for a file type and opens the list of files of that type. */
export function ModalCategory(props: SheetProps) {
  const navigation = useStackNavigation();
  const [chosen, setChosen] = useState<'video' | 'image'>();
  function choose(FileType: 'video' | 'image') {
    setChosen(FileType);
    props.onClose();
    navigation.push('cloudType', { label: CATEGORIES.find(({ value }) => value === FileType)!.label, FileType });
  }
  return (
    <CloudSheet title="文件分類" {...props}>
      <ChoiceRows rows={CATEGORIES} chosen={chosen} onChoose={choose} />
    </CloudSheet>
  );
}
