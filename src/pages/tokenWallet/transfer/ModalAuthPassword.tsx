import { useState } from 'react';
import { Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Modal, PressView, TextInput, Toast } from '#/components';
import { KeyboardStickyView } from '#/platform/views/keyboardViews';
import { moderateScale, scaleStyle } from '#/theme';
import { PASSWORD_LENGTH } from '../password/rules';

interface ModalAuthPasswordProps {
  isVisible: boolean;
  onClose: () => void;
  onConfirm: (password: string) => void;
  onForget: () => void;
}

/** The sheet that asks for the security password, placed above the keyboard. */
export function ModalAuthPassword({ isVisible, onClose, onConfirm, onForget }: ModalAuthPasswordProps) {
  const { bottom } = useSafeAreaInsets();
  const [entry, setEntry] = useState('');

  /** Clears the entered password, however the sheet is closed. */
  function close() {
    setEntry('');
    onClose();
  }
  function handleConfirm() {
    if (entry.length !== PASSWORD_LENGTH) return Toast.showWarn('請輸入6位數字密碼');
    close();
    onConfirm(entry);
  }
  function handleForget() {
    close();
    onForget();
  }

  return (
    <Modal
      coverScreen
      isVisible={isVisible}
      avoidKeyboard={false}
      backdropOpacity={0.25}
      accessibilityLabel="安全密碼驗證"
      style={styles.place}
      onClose={close}
    >
      {/* The open keyboard may cover the bottom padding, which only keeps clear of the home indicator. */}
      <KeyboardStickyView offset={{ closed: 0, opened: bottom }}>
        <View style={[styles.panel, { paddingBottom: bottom }]}>
          <View style={styles.content}>
            <Text accessibilityRole="header" style={styles.title}>
              安全密碼驗證
            </Text>
            <TextInput
              autoFocus
              secureTextEntry
              accessibilityLabel="請輸入安全密碼"
              placeholder="請輸入安全密碼"
              autoComplete="off"
              keyboardType="numeric"
              maxLength={PASSWORD_LENGTH}
              value={entry}
              style={styles.field}
              onChangeText={setEntry}
            />
            <PressView hitSlop={8} style={styles.forget} onPress={handleForget}>
              <Text style={styles.forgetText}>忘記密碼？</Text>
            </PressView>
            <View style={styles.buttons}>
              <PressView style={styles.button} onPress={close}>
                <Text style={styles.text}>取消</Text>
              </PressView>
              <PressView
                noEarlyPress
                hideKeyboard={false}
                style={[styles.button, styles.confirm]}
                onPress={handleConfirm}
              >
                <Text style={[styles.text, styles.confirmText]}>確定</Text>
              </PressView>
            </View>
          </View>
        </View>
      </KeyboardStickyView>
    </Modal>
  );
}

const styles = {
  ...scaleStyle({
    place: { justifyContent: 'flex-end' },
    panel: { borderTopLeftRadius: 20, borderTopRightRadius: 20, backgroundColor: '$White' },
    title: { fontSize: 32, fontWeight: 'bold', textAlign: 'center', color: '$BlackS' },
    field: { height: 84, borderWidth: 1, borderColor: '#cccccc', borderRadius: 8, fontSize: 30, textAlign: 'center' },
    forget: { alignSelf: 'flex-end' },
    forgetText: { fontSize: 26, color: '$BlackL' },
    buttons: { flexDirection: 'row', gap: 24 },
    button: {
      flex: 1,
      height: 80,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1,
      borderColor: '#cccccc',
      borderRadius: 40,
    },
    confirm: { borderColor: '$Primary', backgroundColor: '$Primary' },
    text: { fontSize: 30, color: '$BlackM' },
    confirmText: { color: '$White' },
  }),
  content: {
    height: moderateScale(210),
    justifyContent: 'space-between',
    paddingHorizontal: moderateScale(16),
    paddingVertical: moderateScale(14),
  },
} as const;
