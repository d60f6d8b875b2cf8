import { StyleSheet, View } from 'react-native';
import { Icon, PressView } from '#/components';
import { moderateScale, themeMap } from '#/theme';

const LABELS = { left: '上一頁', right: '下一頁' };

interface ArrowProps {
  direction: keyof typeof LABELS;
  disable: boolean;
  onPress: () => void;
}

/** An arrow button beside the pages that opens the next or previous one. */
export const Arrow = ({ direction, disable, onPress }: ArrowProps) => (
  <View style={styles.column}>
    <PressView accessibilityLabel={LABELS[direction]} disable={disable} style={styles.arrow} onPress={onPress}>
      <Icon name={direction} size={moderateScale(28)} color={themeMap.$BlackXL} />
    </PressView>
  </View>
);

const HEIGHT = moderateScale(60);

const styles = StyleSheet.create({
  column: { width: moderateScale(30), backgroundColor: themeMap.$White },
  arrow: { height: HEIGHT, marginTop: moderateScale(270) - HEIGHT / 2, alignItems: 'center', justifyContent: 'center' },
});
