import { type ReactNode, type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Loading, PressView, TextInput, type TextInputHandle, Toast } from '#/components';
import { onKeyboard } from '#/platform/device/keyboard';
import { KeyboardStickyView } from '#/platform/views/keyboardViews';
import { useIsLogin } from '#/store/logins';
import { useUserInfo } from '#/store/selectors';
import { scaleStyle } from '#/theme';
import { i18n } from '#/utils/i18n';

export interface CommentContainerHandle {
  showContentInput(): void;
}

export interface CommentContainerProps {
  /** Resolves with whether the text was published; if not, the text stays in the field. */
  onPublish: (text: string) => Promise<boolean>;
  /** Content of the bar that is shown while the text field is closed. */
  children: (showContentInput: () => void) => ReactNode;
  placeholder?: string;
  initialText?: string;
  publishLabel?: string;
  /** Message for an attempt to publish an empty text. */
  emptyNotice?: string;
  /** Lets the field grow with its text, and hides the button while the field is empty. */
  multiline?: boolean;
  /** Called when the text field opens or closes; one that is hidden after a login counts as open. */
  onWriting?: (isWriting: boolean) => void;
  ref?: Ref<CommentContainerHandle>;
}

/**
 * The text being written; undefined while the field is closed. After a logout it waits for its writer: after the next
 * login it is hidden until the user is known, and dropped for another one. A guest's text has no `writerID` and stays.
 */
function useDraft() {
  const { ID: userID } = useUserInfo();
  const [draft, setDraft] = useState<{ text: string; writerID?: number }>();
  if (draft?.writerID && userID && draft.writerID !== userID) setDraft(undefined);
  const isHidden = useIsLogin() && !userID && draft?.writerID !== undefined;
  const write = (text: string) => setDraft({ text, writerID: userID ?? draft?.writerID });
  return { draft, isHidden, write, setDraft };
}

/** The comment bar at the bottom of a page. A tap replaces it by a text field above the keyboard. */
export function CommentContainer({
  onPublish,
  children,
  placeholder = i18n('goodFirst'),
  initialText = '',
  publishLabel = i18n('publish'),
  emptyNotice = i18n('publishTip'),
  multiline = false,
  onWriting,
  ref,
}: CommentContainerProps) {
  const { bottom } = useSafeAreaInsets();
  const field = useRef<TextInputHandle>(null);
  /** The text being sent or published. It is not sent again, even if changed and restored, until the field closes. */
  const sent = useRef<string>(undefined);
  const { draft, isHidden, write, setDraft } = useDraft();
  const [isSending, setSending] = useState(false);

  const isWriting = draft !== undefined;
  const report = useEffectEvent((value: boolean) => onWriting?.(value));
  useEffect(() => {
    if (!isWriting) return;
    sent.current = undefined;
    report(true);
    return () => report(false);
  }, [isWriting]);

  const open = () => write(draft?.text ?? initialText);
  useImperativeHandle(ref, () => ({
    showContentInput() {
      open();
      // A field that was open already ignores `autoFocus`.
      field.current?.focus();
    },
  }));
  // Android's back key hides the keyboard but leaves the focus in the field.
  useEffect(() => onKeyboard('hide', () => field.current?.blur()), []);

  async function publish() {
    const text = draft?.text ?? '';
    if (!text.trim()) return Toast.showWarn(emptyNotice);
    if (text === sent.current) return;
    sent.current = text;
    setSending(true);
    const isPublished = await onPublish(text).finally(() => setSending(false));
    // Text that was changed while the request was pending stays in the field.
    if (isPublished) setDraft((newest) => (newest?.text === text ? undefined : newest));
    else sent.current = undefined;
  }

  return (
    <KeyboardStickyView offset={{ opened: bottom }} style={[styles.edge, { paddingBottom: bottom }]}>
      {!isWriting || isHidden ? (
        children(open)
      ) : (
        <View style={styles.row}>
          <View style={styles.box}>
            <TextInput
              ref={field}
              autoFocus
              multiline={multiline}
              value={draft.text}
              placeholder={placeholder}
              placeholderTextColor="#9E9E9E"
              style={styles.field}
              onChangeText={write}
              onBlur={() => !draft.text && setDraft(undefined)}
            />
          </View>
          {(!multiline || draft.text !== '') && (
            <PressView bounce={false} debounceTime={0} hideKeyboard={false} style={styles.button} onPress={publish}>
              {isSending && <Loading style={StyleSheet.absoluteFill} />}
              <Text style={[styles.label, isSending && styles.hidden]}>{publishLabel}</Text>
            </PressView>
          )}
        </View>
      )}
    </KeyboardStickyView>
  );
}

const FIELD_COLOR = '#f4f4f5';

const styles = scaleStyle({
  edge: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: '#ECECEC', backgroundColor: '$White' },
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 6, paddingHorizontal: 20, paddingVertical: 22 },
  box: { flex: 1, borderRadius: 10, backgroundColor: FIELD_COLOR },
  field: {
    minHeight: 76,
    maxHeight: 200,
    paddingHorizontal: 20,
    paddingVertical: 18,
    fontSize: 28,
    lineHeight: 40,
    color: '#000',
  },
  button: {
    height: 76,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderRadius: 10,
    backgroundColor: FIELD_COLOR,
  },
  label: { fontSize: 32, color: '$Primary' },
  hidden: { opacity: 0 },
});
