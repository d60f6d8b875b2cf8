import { type Ref, useEffect, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import { Platform, StyleSheet, TextInput as Field, type TextInputProps as FieldProps } from 'react-native';
import { fitRows, growsWithText, onComposing, putCursorAtEnd } from '#/platform/device/keyboard';
import { themeMap } from '#/theme';
import { normalizeAmount } from '#/utils/figures/money';
import { useTextLimit } from './useTextLimit';

export interface TextInputHandle {
  /** The entered text of an uncontrolled field, trimmed. */
  readonly value: string;
  focus(): void;
  blur(): void;
  isFocused(): boolean;
  /** Resets an uncontrolled field to its default text. */
  clear(): void;
  setValue(text: string): void;
}

export interface TextInputProps extends FieldProps {
  ref?: Ref<TextInputHandle>;
  /** Called when Backspace is pressed in the empty field, except during the hold or quick presses that emptied it. */
  onEmptyBackspace?: () => void;
}

/** Number of letters beyond the limit that an input method may compose; the longest syllable is "zhuang". */
const ROOM_TO_COMPOSE = 6;

/** After the press that has emptied the field, Backspace events less than this many ms apart still belong to it. */
const ONE_PRESS = 600;

/** Tells a Backspace press in the empty field from the one that has emptied it. */
function useEmptyBackspace(onEmptyBackspace?: () => void) {
  /** When the press that has emptied the field was last reported, by the change or by its key. */
  const emptyingPressAt = useRef(-Infinity);
  const noteEmptying = () => void (emptyingPressAt.current = Date.now());
  function pressEmpty() {
    // Android may report the key after the change that it has caused. Each further report prolongs the press.
    if (Date.now() - emptyingPressAt.current < ONE_PRESS) noteEmptying();
    else onEmptyBackspace?.();
  }
  return { noteEmptying, pressEmpty };
}

/**
 * An uncontrolled text field; when a `value` is given, it is controlled. With the keyboard "decimal-pad" it normalizes
 * typed amounts for calculations and for the services.
 */
export function TextInput({
  defaultValue = '',
  maxLength,
  onChangeText,
  onEmptyBackspace,
  style,
  ref,
  ...rest
}: TextInputProps) {
  const [ownText, setOwnText] = useState(defaultValue);
  const text = rest.value ?? ownText;
  // On iPhones, `maxLength` also counts letters being composed, so the last words before the limit could not be typed.
  // Numbers, email addresses and passwords are not composed.
  const isComposable = Platform.OS === 'ios' && !!maxLength && !rest.keyboardType && !rest.secureTextEntry;
  const { shown, limit, endComposing } = useTextLimit(text, isComposable ? maxLength : undefined);
  const field = useRef<Field>(null);
  const { noteEmptying, pressEmpty } = useEmptyBackspace(onEmptyBackspace);
  const isAmount = rest.keyboardType === 'decimal-pad';
  // In browsers, an amount as it is typed while an input method composes it: changing its full-width digits would
  // double them. It is '' until the first digit, and undefined while nothing is composed.
  const [composedAmount, setComposedAmount] = useState<string>();
  useEffect(() => void (isAmount && onComposing(field.current, setComposedAmount)), [isAmount]);
  // The owner may have refused or changed the amount.
  const showsComposed = composedAmount && normalizeAmount(composedAmount) === text;
  useImperativeHandle(ref, () => ({
    value: ownText.trim(),
    focus: () => field.current?.focus(),
    blur: () => field.current?.blur(),
    isFocused: () => field.current?.isFocused() ?? false,
    clear: () => setOwnText(defaultValue),
    setValue: setOwnText,
  }));
  useEffect(() => {
    if (rest.autoFocus) putCursorAtEnd(field.current);
  }, [rest.autoFocus]);
  useLayoutEffect(() => fitRows(field.current), [shown]);
  return (
    <Field
      ref={field}
      selectionColor={themeMap.$Primary}
      placeholderTextColor={themeMap.$BlackXL}
      underlineColorAndroid="transparent"
      // iPhones have no return key on their number keyboards, so a bar above them holds this button. Without a label it
      // would be empty or English.
      inputAccessoryViewButtonLabel="完成"
      {...rest}
      value={showsComposed ? composedAmount : shown}
      maxLength={isComposable ? maxLength + ROOM_TO_COMPOSE : maxLength}
      style={[styles.field, rest.multiline && growsWithText, style]}
      onChangeText={(typed) => {
        const next = isAmount ? normalizeAmount(typed) : limit(typed);
        if (composedAmount !== undefined) setComposedAmount(typed);
        if (!next) noteEmptying();
        setOwnText(next);
        onChangeText?.(next);
      }}
      onEndEditing={(event) => {
        endComposing();
        rest.onEndEditing?.(event);
      }}
      onKeyPress={(event) => {
        rest.onKeyPress?.(event);
        if (event.nativeEvent.key === 'Backspace' && !text) pressEmpty();
      }}
    />
  );
}

const styles = StyleSheet.create({
  // Chrome's own focus ring, of the style "auto", ignores the width.
  field: { padding: 0, color: themeMap.$BlackS, outlineStyle: 'solid', outlineWidth: 0 },
});
