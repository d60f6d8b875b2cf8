import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Modal } from './Modal';
import type { overlaySlot } from './overlayLayer';

export interface Answers<Answer> {
  confirm: (answer: Answer) => void;
  cancel: () => void;
}

interface SheetProps<Answer> {
  draw: (answers: Answers<Answer>) => ReactNode;
  success: (answer: Answer) => void;
  fail: () => void;
}

function Sheet<Answer>({ draw, success, fail }: SheetProps<Answer>) {
  const [settle, setSettle] = useState<() => void>();
  // What is pressed while the sheet slides away comes too late.
  const cancel = () => setSettle((first) => first ?? fail);
  const confirm = (answer: Answer) => setSettle((first) => first ?? (() => success(answer)));
  return (
    <Modal
      isVisible={!settle}
      style={styles.bottom}
      onBackdropPress={cancel}
      onBackButtonPress={cancel}
      onModalHide={settle}
    >
      {draw({ confirm, cancel })}
    </Modal>
  );
}

/**
 * Asks the user in a sheet at the bottom edge. The answer comes when the sheet has slid away; it fails without a reason
 * when the user backs out, and when the slot is given to another sheet or hidden meanwhile.
 */
export function askInSheet<Answer>(slot: ReturnType<typeof overlaySlot>, draw: SheetProps<Answer>['draw']) {
  return new Promise<Answer>((resolve, reject) => {
    const success = (answer: Answer) => {
      resolve(answer);
      slot.hide();
    };
    slot.show(<Sheet draw={draw} success={success} fail={slot.hide} />, reject);
  });
}

const styles = StyleSheet.create({ bottom: { justifyContent: 'flex-end' } });
