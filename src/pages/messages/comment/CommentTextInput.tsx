import { StyleSheet, Text } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon, PressView, Sheet, TextInput } from '#/components';
import { moderateScale, themeMap, verticalScale } from '#/theme';
import { messagesIcons } from '../icons';

interface CommentTextInputProps {
  isOpen: boolean;
  cancel: () => void;
  placeholder?: string;
}

/** The comment field above the keyboard. Sending only closes it, because the service has no such comments yet. */
export function CommentTextInput({ isOpen, cancel, placeholder }: CommentTextInputProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <Sheet
      coverScreen
      accessibilityLabel={placeholder}
      isVisible={isOpen}
      backdropOpacity={0.15}
      style={[styles.panel, { paddingBottom: moderateScale(10) + bottom }]}
      onClose={cancel}
    >
      <TextInput autoFocus multiline placeholder={placeholder} style={styles.field} />
      <PressView style={styles.button} onPress={cancel}>
        <Icon name={messagesIcons.return} size={moderateScale(13)} color="#fff" />
        <Text style={styles.text}>發送</Text>
      </PressView>
    </Sheet>
  );
}

const LINE_HEIGHT = moderateScale(21);
const MIN_HEIGHT = verticalScale(35);

const styles = StyleSheet.create({
  panel: { gap: moderateScale(10), padding: moderateScale(10) },
  field: {
    minHeight: MIN_HEIGHT,
    maxHeight: moderateScale(120),
    paddingHorizontal: moderateScale(12),
    paddingVertical: (MIN_HEIGHT - LINE_HEIGHT) / 2,
    borderRadius: MIN_HEIGHT / 2,
    fontSize: moderateScale(14),
    lineHeight: LINE_HEIGHT,
    backgroundColor: '#f2f3f5',
  },
  button: {
    alignSelf: 'flex-end',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    width: moderateScale(70),
    height: moderateScale(30),
    borderRadius: moderateScale(15),
    backgroundColor: themeMap.$Red,
  },
  text: { fontSize: moderateScale(13), color: '#fff' },
});
