import { StyleSheet, View } from 'react-native';
import { Icon, PressView } from '#/components';
import { moderateScale, themeMap } from '#/theme';

interface ArrowProps {
  direction: 'left' | 'right';
  label: string;
  /** Disabled on the first or last page. */
  disable: boolean;
  onPress: () => void;
}

/** An arrow button beside the pages that opens the next or previous one. */
export const Arrow = ({ direction, label, disable, onPress }: ArrowProps) => (
  <View style={styles.column}>
    <PressView accessibilityLabel={label} disable={disable} style={styles.arrow} onPress={onPress}>
      <Icon name={direction} size={moderateScale(28)} color={themeMap.$BlackXL} />
    </PressView>
  </View>
);

const HEIGHT = moderateScale(60);

const styles = StyleSheet.create({
  column: { width: moderateScale(30), backgroundColor: themeMap.$White },
  arrow: { height: HEIGHT, marginTop: moderateScale(270) - HEIGHT / 2, alignItems: 'center', justifyContent: 'center' },
});
