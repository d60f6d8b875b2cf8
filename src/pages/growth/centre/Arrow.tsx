import { StyleSheet, View } from 'react-native';
import { Icon, PressView } from '#/components';
import { moderateScale, themeMap } from '#/theme';

interface ArrowProps {
  direction: 'left' | 'right';
  label: string;
  /** There is no further page. */
  disable: boolean;
  onPress: () => void;
}

/** A column beside the pages that turns them. */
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
