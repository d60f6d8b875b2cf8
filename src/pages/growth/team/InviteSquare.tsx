import { StyleSheet, Text, View } from 'react-native';
import { PressView } from '#/components';
import { LockableQRCode, useInvitation } from '#/features/invitation';
import { moderateScale, themeMap, windowWidth } from '#/theme';
import { useUpgradeTips } from './useUpgradeTips';

/** The user's invite code as a QR code; without a code, a button that tells how to get one. */
export function InviteSquare() {
  const { code, link } = useInvitation();
  const handlePressTips = useUpgradeTips('升級成為弘法者獲得邀請碼');
  const content = (
    <>
      <LockableQRCode value={link} size={moderateScale(100)} isLocked={!code} />
      <Text style={styles.caption}>推薦二維碼</Text>
    </>
  );
  if (code) return <View style={styles.square}>{content}</View>;
  return (
    <PressView bounce={false} accessibilityLabel="推薦二維碼" style={styles.square} onPress={handlePressTips}>
      {content}
    </PressView>
  );
}

const side = windowWidth * 0.4;

const styles = StyleSheet.create({
  square: { width: side, height: side, alignItems: 'center', justifyContent: 'center', gap: moderateScale(6) },
  caption: { fontSize: moderateScale(12), color: themeMap.$BlackM },
});
