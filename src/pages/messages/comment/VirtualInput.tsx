import { type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native';
import { PressView } from '#/components';
import { moderateScale } from '#/theme';

interface VirtualInputProps {
  boxStyle?: StyleProp<ViewStyle>;
  placeholder?: string;
  openInputModal: () => void;
}

/** A button that looks like a text field and opens the sheet with the real one. */
export const VirtualInput = ({ boxStyle, placeholder = '我來說兩句', openInputModal }: VirtualInputProps) => (
  <PressView bounce={false} style={[styles.bar, boxStyle]} onPress={openInputModal}>
    <Text style={styles.text}>{placeholder}</Text>
  </PressView>
);

const styles = StyleSheet.create({
  bar: {
    height: moderateScale(35),
    margin: moderateScale(10),
    justifyContent: 'center',
    paddingHorizontal: moderateScale(14),
    borderRadius: moderateScale(18),
    backgroundColor: '#f2f3f5',
  },
  text: { fontSize: moderateScale(13), color: '#999' },
});
