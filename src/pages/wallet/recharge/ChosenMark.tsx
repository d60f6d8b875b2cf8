import { View } from 'react-native';
import { Icon } from '#/components';
import { scalePx, scaleStyle, themeMap } from '#/theme';

/** The tick in the corner of the selected cell. */
export const ChosenMark = () => (
  <View style={styles.corner}>
    <Icon name="check" size={scalePx(24)} color={themeMap.$White} />
  </View>
);

const styles = scaleStyle({
  corner: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    width: 42,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopLeftRadius: 16,
    backgroundColor: '$Primary',
  },
});
