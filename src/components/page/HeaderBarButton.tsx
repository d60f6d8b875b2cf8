import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, type ViewStyle } from 'react-native';
import { moderateScale, themeMap } from '#/theme';
import { PressView } from '../pressables/PressView';

interface HeaderBarButtonProps {
  text: string;
  onPress: () => void;
  accessibilityLabel?: string;
  /** Content before the text, such as an icon. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/**
 * A small outlined button for the end of a header bar. A change of its text mounts a new button, so the second tap of a
 * double tap on "編輯" does not press "完成".
 */
export const HeaderBarButton = ({ text, children, style, textStyle, ...press }: HeaderBarButtonProps) => (
  <PressView key={text} hitSlop={10} {...press} style={[styles.button, style]}>
    {children}
    {/* Not enlarged with the system's text, so that five characters fit into the header of the narrowest phones. */}
    <Text allowFontScaling={false} style={[styles.text, textStyle]}>
      {text}
    </Text>
  </PressView>
);

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    height: moderateScale(24),
    paddingHorizontal: moderateScale(8),
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: themeMap.$Primary,
    borderRadius: moderateScale(24),
  },
  text: { fontSize: moderateScale(12), color: themeMap.$Primary },
});
