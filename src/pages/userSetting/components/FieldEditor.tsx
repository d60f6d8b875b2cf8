import { useRef } from 'react';
import { EditInfoContainer } from '#/components';
import { useUpdateInfo } from '#/features/account';
import { dismissKeyboard, useKeyboardShown } from '#/platform/device/keyboard';
import { useUserInfo } from '#/store/selectors';
import { useUpdateEffect } from '#/utils/hooks/hooks';
import { useBackKey } from '#/utils/hooks/useBackKey';
import { useTopToast } from '#/utils/hooks/useTopToast';
import { editBoxes, faultOf, type TextField } from '../editBoxes';

interface FieldEditorProps {
  field: TextField;
  text: string;
  onChangeText: (text: string) => void;
  onClose: () => void;
}

/** The editor for one text field of the user's profile. It closes together with the keyboard. */
export function FieldEditor({ field, text, onChangeText, onClose }: FieldEditorProps) {
  const openToastShow = useTopToast();
  const updateInfo = useUpdateInfo();
  const stored = useUserInfo()[field];
  const { title, toValue, isContact = false, inputMode } = editBoxes[field];

  // The loading overlay hides the keyboard, which must not close the editor: a rejected text has to be corrected.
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
    const fault = faultOf(field, text);
    if (fault) return openToastShow(fault);
    const value = toValue(text);
    // A stored address may have capitals, which `toValue` removes. Hiding the keyboard closes the editor.
    if (isContact && (text === stored || value === stored)) return dismissKeyboard();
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
