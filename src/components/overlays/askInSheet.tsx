import { type ReactNode, useEffect, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { onLeavingScreen } from '#/navigation';
import type { overlaySlot } from './overlayLayer';
import { Sheet } from './Sheet';

export interface Answers<Answer> {
  confirm: (answer: Answer) => void;
  cancel: () => void;
}

interface QuestionProps<Answer> {
  draw: (answers: Answers<Answer>) => ReactNode;
  onConfirm: (answer: Answer) => void;
  onCancel: () => void;
  style?: StyleProp<ViewStyle>;
}

function Question<Answer>({ draw, onConfirm, onCancel, style }: QuestionProps<Answer>) {
  /** What to call once the sheet has closed; undefined until the user has answered. */
  const [settle, setSettle] = useState<() => void>();
  useEffect(() => onLeavingScreen(onCancel), [onCancel]);
  // Only the first press counts: later ones come while the sheet is closing.
  const cancel = () => setSettle((first) => first ?? onCancel);
  const confirm = (answer: Answer) => setSettle((first) => first ?? (() => onConfirm(answer)));
  return (
    <Sheet isVisible={!settle} accessibilityLabel="請選擇" style={style} onClose={cancel} onModalHide={settle}>
      {draw({ confirm, cancel })}
    </Sheet>
  );
}

/**
 * Asks the user in a sheet. The promise resolves after the sheet has closed. It rejects without a reason when the user
 * cancels, when another screen opens, and when another sheet takes this one's place.
 */
export function askInSheet<Answer>(
  slot: ReturnType<typeof overlaySlot>,
  draw: QuestionProps<Answer>['draw'],
  style?: StyleProp<ViewStyle>,
) {
  return new Promise<Answer>((resolve, reject) => {
    const handleConfirm = (answer: Answer) => {
      resolve(answer);
      slot.hide();
    };
    // Removing the sheet rejects the promise, unless it has been resolved before.
    slot.show(<Question draw={draw} onConfirm={handleConfirm} onCancel={slot.hide} style={style} />, reject);
  });
}
