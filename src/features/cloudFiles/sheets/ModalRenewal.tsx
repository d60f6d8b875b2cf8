import { useState } from 'react';
import type { SheetProps } from './CloudSheet';
import { type RenewalPeriod, RenewalSheet } from './RenewalSheet';

interface ModalRenewalProps extends SheetProps {
  /** Called without a choice when no period is selected. */
  onConfirm: (choice?: { label: RenewalPeriod; checked: false }) => void;
}

/** A `RenewalSheet` that clears its selection with each answer. Closing it by a tap beside it or the back key keeps it. */
export function ModalRenewal({ onConfirm, ...sheet }: ModalRenewalProps) {
  const [chosen, setChosen] = useState<RenewalPeriod>();
  const end = (answer: () => void) => () => {
    setChosen(undefined);
    answer();
  };
  return (
    <RenewalSheet
      {...sheet}
      chosen={chosen}
      onChoose={setChosen}
      onCancel={end(sheet.onClose)}
      onConfirm={end(() => onConfirm(chosen && { label: chosen, checked: false }))}
    />
  );
}
