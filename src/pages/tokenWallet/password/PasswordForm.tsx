import type { ReactNode } from 'react';
import { PageView, SubmitButton } from '#/components';
import { dismissKeyboard, useKeyboardShown } from '#/platform/device/keyboard';
import { KeyboardAwareScrollView } from '#/platform/views/keyboardViews';
import { scaleStyle } from '#/theme';
import { useUpdateEffect } from '#/utils/hooks/hooks';

interface PasswordFormProps {
  title?: string;
  onSubmit: () => void;
  children: ReactNode;
}

/** The layout of a password form: its rows and the submit button. */
export function PasswordForm({ title, onSubmit, children }: PasswordFormProps) {
  // Android's back key hides the keyboard but leaves the field focused, so the focus is removed here.
  const isKeyboardShown = useKeyboardShown();
  useUpdateEffect(() => {
    if (!isKeyboardShown) dismissKeyboard();
  }, [isKeyboardShown]);

  return (
    <PageView title={title}>
      <KeyboardAwareScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.rows}>
        {children}
      </KeyboardAwareScrollView>
      <SubmitButton onPress={onSubmit} />
    </PageView>
  );
}

const styles = scaleStyle({ rows: { paddingTop: 20, paddingBottom: 40 } });
