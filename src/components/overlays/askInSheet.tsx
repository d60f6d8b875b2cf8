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
  success: (answer: Answer) => void;
  fail: () => void;
  style?: StyleProp<ViewStyle>;
}

function Question<Answer>({ draw, success, fail, style }: QuestionProps<Answer>) {
  const [settle, setSettle] = useState<() => void>();
  useEffect(() => onLeavingScreen(fail), [fail]);
  // What is pressed while the sheet slides away comes too late.
  const cancel = () => setSettle((first) => first ?? fail);
  const confirm = (answer: Answer) => setSettle((first) => first ?? (() => success(answer)));
  return (
    <Sheet isVisible={!settle} style={style} onClose={cancel} onModalHide={settle}>
      {draw({ confirm, cancel })}
    </Sheet>
  );
}

/**
 * Asks the user in a sheet. The answer comes when the sheet has slid away; it fails without a reason when the user backs
 * out, when another screen comes in front, and when the slot is given to another sheet or hidden meanwhile.
 */
export function askInSheet<Answer>(
  slot: ReturnType<typeof overlaySlot>,
  draw: QuestionProps<Answer>['draw'],
  style?: StyleProp<ViewStyle>,
) {
  return new Promise<Answer>((resolve, reject) => {
    const success = (answer: Answer) => {
      resolve(answer);
      slot.hide();
    };
    slot.show(<Question draw={draw} success={success} fail={slot.hide} style={style} />, reject);
  });
}
