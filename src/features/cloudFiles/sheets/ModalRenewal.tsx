import { useState } from 'react';
import type { SheetProps } from './CloudSheet';
import { type RenewalPeriod, RenewalSheet } from './RenewalSheet';

interface ModalRenewalProps extends SheetProps {
  /** Called without a choice when no period is selected. `checked` is false for every choice. */
  onConfirm: (choice?: { label: RenewalPeriod; checked: false }) => void;
}

/** A `RenewalSheet` whose two buttons clear the selection. A tap beside the sheet and the back key keep it. */
export function ModalRenewal({ onConfirm, ...sheet }: ModalRenewalProps) {
  const [chosen, setChosen] = useState<RenewalPeriod>();
  return (
    <RenewalSheet
      {...sheet}
      chosen={chosen}
      onChoose={setChosen}
      onCancel={() => {
        setChosen(undefined);
        sheet.onClose();
      }}
      onConfirm={() => {
        setChosen(undefined);
        onConfirm(chosen && { label: chosen, checked: false });
      }}
    />
  );
}
