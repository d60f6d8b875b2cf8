import { useState } from 'react';
import { type StyleProp, TextInput, View, type ViewStyle } from 'react-native';
import { scaleStyle } from '#/theme';

export const PASSWORD_LENGTH = 6;

interface PwdInputProps {
  accessibilityLabel?: string;
  maxLength?: number;
  style?: StyleProp<ViewStyle>;
  inputItemStyle?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<ViewStyle>;
  onChangeText?: (text: string) => void;
}

/** A password field with one box for each digit. */
export function PwdInput({
  accessibilityLabel,
  maxLength = PASSWORD_LENGTH,
  style,
  inputItemStyle,
  iconStyle,
  onChangeText,
}: PwdInputProps) {
  const [text, setText] = useState('');
  return (
    <View style={[styles.row, style]}>
      {Array.from({ length: maxLength }, (_, index) => (
        <View key={index} style={[styles.box, index > 0 && styles.divider, inputItemStyle]}>
          {index < text.length && <View style={[styles.dot, iconStyle]} />}
        </View>
      ))}
      {/* The invisible text field covers the boxes, so that a tap on any of them focuses it. */}
      <TextInput
        autoFocus
        caretHidden
        secureTextEntry
        accessibilityLabel={accessibilityLabel}
        autoComplete="off"
        inputMode="numeric"
        inputAccessoryViewButtonLabel="完成"
        maxLength={maxLength}
        value={text}
        style={styles.field}
        onChangeText={(next) => {
          setText(next);
          onChangeText?.(next);
        }}
      />
    </View>
  );
}

const styles = scaleStyle({
  row: { flexDirection: 'row', borderWidth: 2, borderColor: '#cccccc', backgroundColor: '$White' },
  box: { width: 90, height: 90, alignItems: 'center', justifyContent: 'center' },
  divider: { borderLeftWidth: 2, borderColor: '#cccccc' },
  dot: { width: 32, height: 32, borderRadius: 16, backgroundColor: '#222222' },
  // iPhones deliver no touches to a fully transparent view.
  field: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, opacity: 0.02 },
});
