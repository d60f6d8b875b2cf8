import type { ComponentProps, ReactNode } from 'react';
import { View } from 'react-native';
import { TextInput } from '#/components';
import { useKeyboardShown } from '#/platform/device/keyboard';
import { scaleStyle } from '#/theme';
import { useUpdateEffect } from '#/utils/hooks/hooks';

const MAX_LENGTH = 20;

interface KeyboardFieldProps extends ComponentProps<typeof TextInput> {
  onClose: () => void;
  /** Content beside the text field. */
  children?: ReactNode;
}

/** A text field with the keyboard open. Calls `onClose` when the keyboard hides. */
export function KeyboardField({ onClose, children, ...field }: KeyboardFieldProps) {
  const isKeyboardShown = useKeyboardShown();
  useUpdateEffect(() => {
    if (!isKeyboardShown) onClose();
  }, [isKeyboardShown]);
  return (
    <View style={styles.bar}>
      <TextInput
        autoFocus
        maxLength={MAX_LENGTH}
        accessibilityLabel={field.placeholder}
        placeholderTextColor="#9E9E9E"
        style={styles.field}
        {...field}
      />
      {children}
    </View>
  );
}

const styles = scaleStyle({
  bar: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingVertical: 16,
    paddingHorizontal: 24,
    backgroundColor: '$White',
  },
  field: {
    flex: 1,
    height: 72,
    paddingHorizontal: 28,
    borderRadius: 36,
    fontSize: 28,
    color: '$BlackS',
    backgroundColor: '#F4F4F5',
  },
});
