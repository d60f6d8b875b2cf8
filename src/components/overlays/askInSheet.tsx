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
  const [answer, setAnswer] = useState<{ value: Answer } | 'cancelled'>();
  useEffect(() => onLeavingScreen(onCancel), [onCancel]);
  // Only the first press counts: later ones come while the sheet is closing.
  const close = (next: typeof answer) => setAnswer((first) => first ?? next);
  const cancel = () => close('cancelled');
  const tellAnswer = () => (answer && answer !== 'cancelled' ? onConfirm(answer.value) : onCancel());
  return (
    <Sheet isVisible={!answer} accessibilityLabel="請選擇" style={style} onClose={cancel} onModalHide={tellAnswer}>
      {draw({ confirm: (value) => close({ value }), cancel })}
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
    // Removing the sheet rejects the promise, unless it has been resolved before.
    const handleConfirm = (answer: Answer) => {
      resolve(answer);
      slot.hide();
    };
    slot.show(<Question draw={draw} onConfirm={handleConfirm} onCancel={slot.hide} style={style} />, reject);
  });
}
