import { StyleSheet, Text, View } from 'react-native';
import { KeyboardAvoidingView } from '#/platform/views/keyboardViews';
import { moderateScale, themeMap, windowWidth } from '#/theme';
import { PressView } from '../pressables/PressView';
import { TextInput, type TextInputProps } from './TextInput';

interface EditInfoContainerProps extends TextInputProps {
  title: string;
  cancel: () => void;
  confirm: () => void;
}

/** A bar above the keyboard that edits one text. It opens the keyboard; once that closes, the screen removes the bar. */
export const EditInfoContainer = ({ title, cancel, confirm, ...input }: EditInfoContainerProps) => (
  <KeyboardAvoidingView behavior="padding" pointerEvents="box-none" style={styles.space}>
    <View style={styles.panel}>
      <Text style={styles.title}>{title}</Text>
      <TextInput
        accessibilityLabel={title}
        autoFocus
        multiline
        blurOnSubmit
        onSubmitEditing={confirm}
        style={styles.input}
        {...input}
      />
      <View style={styles.buttons}>
        <BarButton text="取消" color={themeMap.$BlackL} onPress={cancel} />
        <BarButton text="確定" color={themeMap.$Primary} onPress={confirm} />
      </View>
    </View>
  </KeyboardAvoidingView>
);

const BarButton = ({ text, color, onPress }: { text: string; color: string; onPress: () => void }) => (
  // Closing the keyboard would unmount this bar before its button gets the press.
  <PressView hideKeyboard={false} onPress={onPress} style={[styles.button, { borderColor: color }]}>
    <Text style={[styles.buttonText, { color }]}>{text}</Text>
  </PressView>
);

const styles = StyleSheet.create({
  space: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end' },
  panel: {
    alignItems: 'center',
    paddingVertical: moderateScale(12),
    backgroundColor: themeMap.$PageBg,
    // The shadow separates the bar from the page, which has the same background colour.
    boxShadow: '0 0 16px rgba(0, 0, 0, 0.12)',
  },
  title: { fontSize: moderateScale(12), color: themeMap.$BlackM },
  input: {
    width: windowWidth * 0.95,
    // Room for three to seven lines of text.
    minHeight: moderateScale(76),
    maxHeight: moderateScale(156),
    marginVertical: moderateScale(10),
    padding: moderateScale(8),
    borderRadius: moderateScale(4),
    fontSize: moderateScale(14),
    lineHeight: moderateScale(20),
    textAlignVertical: 'top',
    color: '#000000',
    backgroundColor: themeMap.$White,
  },
  buttons: {
    flexDirection: 'row',
    alignSelf: 'flex-end',
    gap: moderateScale(10),
    paddingHorizontal: windowWidth * 0.025,
  },
  button: {
    paddingVertical: moderateScale(5),
    paddingHorizontal: moderateScale(16),
    borderWidth: 1,
    borderRadius: moderateScale(16),
  },
  buttonText: { fontSize: moderateScale(13) },
});
