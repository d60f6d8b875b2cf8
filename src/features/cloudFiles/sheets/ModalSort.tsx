import { useState } from 'react';
import { ChoiceRows } from './ChoiceRows';
import { CloudSheet, type SheetProps } from './CloudSheet';

const ORDERS = [
  { type: 1, label: '按修改時間排序' },
  { type: 2, label: '按文件名排序' },
  { type: 4, label: '按文件大小排序' },
] as const;

type Order = (typeof ORDERS)[number];
export type SortType = Order['type'];

export function ModalSort({ onConfirm, ...sheet }: SheetProps & { onConfirm: (type: SortType) => void }) {
  const [chosen, setChosen] = useState<Order>();
  function choose(order: Order) {
    setChosen(order);
    onConfirm(order.type);
  }
  return (
    <CloudSheet title="文件分類" {...sheet}>
      <ChoiceRows rows={ORDERS} chosen={chosen} onChoose={choose} />
    </CloudSheet>
  );
}
