import { StyleSheet, View } from 'react-native';
import type { IconName } from '#/assets/icons';
import { Icon, PressView } from '#/components';
import { moderateScale, themeMap } from '#/theme';

interface CapsuleProps {
  handleMore: () => void;
  goClose: () => void;
}

/** The menu and close buttons at the end of the header. */
export const Capsule = ({ handleMore, goClose }: CapsuleProps) => (
  <View style={styles.capsule}>
    <CapsuleButton name="more" label="更多" onPress={handleMore} />
    <View style={styles.line} />
    <CapsuleButton name="close" label="關閉" onPress={goClose} />
  </View>
);

interface CapsuleButtonProps {
  name: IconName;
  label: string;
  onPress: () => void;
}

const CapsuleButton = ({ name, label, onPress }: CapsuleButtonProps) => (
  <PressView accessibilityLabel={label} hitSlop={{ top: 8, bottom: 8 }} style={styles.button} onPress={onPress}>
    <Icon name={name} size={moderateScale(17)} color={themeMap.$BlackS} />
  </PressView>
);

const height = moderateScale(28);

const styles = StyleSheet.create({
  capsule: {
    height,
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: themeMap.$BlackXL,
    borderRadius: height / 2,
  },
  line: { width: StyleSheet.hairlineWidth, height: height * 0.55, backgroundColor: themeMap.$BlackXL },
  button: { width: moderateScale(37), height, alignItems: 'center', justifyContent: 'center' },
});
