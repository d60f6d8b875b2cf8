import { StyleSheet, Text } from 'react-native';
import { Icon, PressView } from '#/components';
import { moderateScale, themeMap } from '#/theme';

/** A button that shows other programmes in the block above it. */
export const TurnButton = ({ onPress }: { onPress: () => void }) => (
  <PressView style={styles.button} onPress={onPress}>
    <Icon name="refresh" size={moderateScale(14)} color={themeMap.$Primary} />
    <Text style={styles.text}>換一換</Text>
  </PressView>
);

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignSelf: 'center',
    alignItems: 'center',
    gap: moderateScale(5),
    height: moderateScale(32),
    paddingHorizontal: moderateScale(36),
    borderRadius: moderateScale(16),
    backgroundColor: '#F6F7F8',
  },
  text: { fontSize: moderateScale(13), color: themeMap.$BlackM },
});
