import { useRef } from 'react';
import { EditInfoContainer } from '#/components';
import { dismissKeyboard, useKeyboardShown } from '#/platform/device/keyboard';
import { useUserInfo } from '#/store/selectors';
import { useUpdateEffect } from '#/utils/hooks/hooks';
import { useBackKey } from '#/utils/hooks/useBackKey';
import { useTopToast } from '#/utils/hooks/useTopToast';
import { editBoxes, findFault, type TextField } from '../editBoxes';
import type { UpdateInfo } from '../useUpdateInfo';

interface FieldEditorProps {
  field: TextField;
  text: string;
  onChangeText: (text: string) => void;
  onClose: () => void;
  updateInfo: UpdateInfo;
}

/** The box in which one text of the user's record is edited; it stays for as long as the keyboard does. */
export function FieldEditor({ field, text, onChangeText, onClose, updateInfo }: FieldEditorProps) {
  const showMessage = useTopToast();
  const stored = useUserInfo()[field];
  const { title, toValue, isContact = false, inputMode } = editBoxes[field];

  // The loading layer takes the keyboard away, yet a refused text must stay to be corrected.
  const isSaving = useRef(false);
  const isKeyboardShown = useKeyboardShown();
  useUpdateEffect(() => {
    if (!isKeyboardShown && !isSaving.current) onClose();
  }, [isKeyboardShown]);

  useBackKey(() => {
    onClose();
    return true;
  });

  async function confirm() {
    const fault = findFault(field, text);
    if (fault) return showMessage(fault);
    const value = toValue(text);
    if (isContact && value === stored) return dismissKeyboard();
    isSaving.current = true;
    const isSaved = await updateInfo({ [field]: value });
    isSaving.current = false;
    if (isSaved) onClose();
  }

  return (
    <EditInfoContainer
      title={title}
      defaultValue={text}
      blurOnSubmit={!isContact}
      inputMode={inputMode}
      onChangeText={onChangeText}
      cancel={onClose}
      confirm={confirm}
    />
  );
}
