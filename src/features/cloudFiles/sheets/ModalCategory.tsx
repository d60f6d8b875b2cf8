import { useState } from 'react';
import { useStackNavigation } from '#/navigation';
import { ChoiceRows } from './ChoiceRows';
import { CloudSheet, type SheetProps } from './CloudSheet';

const CATEGORIES = [
  { label: '視頻', FileType: 'video' },
  { label: '圖片', FileType: 'image' },
] as const;

type Category = (typeof CATEGORIES)[number];

/** Asks for a file type and opens the list of files of that type. */
export function ModalCategory(props: SheetProps) {
  const navigation = useStackNavigation();
  const [chosen, setChosen] = useState<Category>();
  function choose(category: Category) {
    setChosen(category);
    props.onClose();
    navigation.push('cloudType', category);
  }
  return (
    <CloudSheet title="文件分類" {...props}>
      <ChoiceRows rows={CATEGORIES} chosen={chosen} onChoose={choose} />
    </CloudSheet>
  );
}
