import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { moderateScale, themeMap } from '#/theme';
import { PressView, type PressViewProps } from '../pressables/PressView';

interface SubmitButtonProps extends Omit<PressViewProps, 'style' | 'children'> {
  text?: string;
  buttonStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  boxStyle?: StyleProp<ViewStyle>;
  /** Leaves out the box around the button, with its margins and `boxStyle`. */
  isPure?: boolean;
}

/** The wide red button at the foot of a form. */
export function SubmitButton({
  text = '確定',
  disable = false,
  buttonStyle,
  textStyle,
  boxStyle,
  isPure = false,
  ...rest
}: SubmitButtonProps) {
  const button = (
    <PressView {...rest} disable={disable} style={[styles.button, buttonStyle, disable && styles.disabled]}>
      <Text style={[styles.text, textStyle]}>{text}</Text>
    </PressView>
  );
  return isPure ? button : <View style={[styles.box, boxStyle]}>{button}</View>;
}

const styles = StyleSheet.create({
  box: { marginVertical: moderateScale(10), paddingHorizontal: moderateScale(10) },
  button: {
    height: moderateScale(45),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: moderateScale(30),
    backgroundColor: themeMap.$Primary,
  },
  disabled: { backgroundColor: themeMap.$BlackXL },
  text: { fontSize: moderateScale(16), color: themeMap.$White },
});
