import type { ComponentProps } from 'react';
import { TextInput } from '#/components';
import { useKeyboardShown } from '#/platform/device/keyboard';
import { useUpdateEffect } from '#/utils/hooks/hooks';
import { scaleStyle } from '#/utils/theme';

const MAX_LENGTH = 20;

/** A white field across the room, which brings the keyboard and asks to go when that hides. */
export function KeyboardField({ onClose, ...field }: ComponentProps<typeof TextInput> & { onClose: () => void }) {
  const isKeyboardShown = useKeyboardShown();
  useUpdateEffect(() => {
    if (!isKeyboardShown) onClose();
  }, [isKeyboardShown]);
  return (
    <TextInput
      autoFocus
      maxLength={MAX_LENGTH}
      accessibilityLabel={field.placeholder}
      style={styles.field}
      {...field}
    />
  );
}

const styles = scaleStyle({ field: { width: '100%', padding: 20, fontSize: 28, backgroundColor: '$White' } });
