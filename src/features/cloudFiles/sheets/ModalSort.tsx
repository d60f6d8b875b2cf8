import { useState } from 'react';
import { ChoiceRows } from './ChoiceRows';
import { CloudSheet, type SheetProps } from './CloudSheet';

export type SortType = 1 | 2 | 4;

const ORDERS: { value: SortType; label: string }[] = [
  { value: 1, label: '按修改時間排序' },
  { value: 2, label: '按文件名排序' },
  { value: 4, label: '按文件大小排序' },
];

export function ModalSort({ onConfirm, ...sheet }: SheetProps & { onConfirm: (order: SortType) => void }) {
  const [chosen, setChosen] = useState<SortType>();
  function choose(order: SortType) {
    setChosen(order);
    onConfirm(order);
  }
  return (
    <CloudSheet title="文件分類" {...sheet}>
      <ChoiceRows rows={ORDERS} chosen={chosen} onChoose={choose} />
    </CloudSheet>
  );
}
