import { useState } from 'react';
import { type RenewalPeriod, RenewalSheet } from './RenewalSheet';
import type { SheetProps } from './CloudSheet';

interface ModalRenewalProps extends SheetProps {
  /** Gets nothing when no period was chosen. */
  onConfirm: (choice?: { label: RenewalPeriod; checked: false }) => void;
}

/** A `RenewalSheet` that forgets the choice when it closes. */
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
