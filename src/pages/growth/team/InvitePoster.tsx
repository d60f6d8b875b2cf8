import type { Ref } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import logo from '#/assets/pictures/logo.svg';
import { Icon, Image, PressView } from '#/components';
import { LockableQRCode, useInvitation } from '#/features/invitation';
import { device } from '#/platform/device/device';
import { moderateScale, setShadow, themeMap } from '#/theme';
import artwork from './poster.svg';

interface InvitePosterProps {
  onCopyRecommendationCode: () => void;
  /** Called on a press when the user has no invite code. */
  handlePressTips: () => void;
  ref: Ref<View>;
}

/** The poster that users save as a picture, with their invite code. */
export function InvitePoster({ onCopyRecommendationCode, handlePressTips, ref }: InvitePosterProps) {
  const { code, link } = useInvitation();
  const picture = <LockableQRCode value={link} size={CODE_SIZE} isLocked={!code} />;
  return (
    <View style={styles.card}>
      <View style={styles.rounded}>
        {/* `collapsable={false}`, because Android cannot capture a view that React Native has optimised away. */}
        <View ref={ref} collapsable={false} role="figure" accessibilityLabel="海報" style={styles.poster}>
          <Image src={artwork} resizeMode="stretch" style={StyleSheet.absoluteFill} />
          <Image src={logo} resizeMode="contain" style={styles.logo} />
          {code ? (
            <View style={styles.box}>{picture}</View>
          ) : (
            <PressView bounce={false} accessibilityLabel="獲取推薦碼" style={styles.box} onPress={handlePressTips}>
              {picture}
            </PressView>
          )}
          <View style={styles.foot}>
            <Text style={styles.caption}>掃描二維碼來Kestrovia關註我吧</Text>
            <PressView bounce={false} hitSlop={8} style={styles.row} onPress={onCopyRecommendationCode}>
              <Text style={styles.caption}>推薦碼：</Text>
              <Text style={styles.code}>{code ?? '獲取推薦碼'}</Text>
              {code && <Icon name="copy" size={moderateScale(15)} color={themeMap.$Primary} />}
            </PressView>
          </View>
        </View>
      </View>
    </View>
  );
}

const BOX_SIZE = moderateScale(180);
const CODE_SIZE = moderateScale(device.os === 'ios' ? 180 : 170);

const styles = StyleSheet.create({
  card: { flex: 1, borderRadius: moderateScale(12), backgroundColor: themeMap.$White, ...setShadow() },
  /** Around the poster, since rounded corners of the poster itself would be black in the saved picture. */
  rounded: { flex: 1, borderRadius: moderateScale(12), overflow: 'hidden' },
  poster: { flex: 1, alignItems: 'center', justifyContent: 'space-between', paddingVertical: moderateScale(40) },
  logo: { width: moderateScale(162), height: moderateScale(45) },
  box: {
    width: BOX_SIZE,
    height: BOX_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: themeMap.$White,
  },
  foot: { alignItems: 'center', gap: moderateScale(10) },
  row: { flexDirection: 'row', alignItems: 'center', gap: moderateScale(4) },
  caption: { fontSize: moderateScale(14), color: themeMap.$BlackS },
  code: { fontSize: moderateScale(15), fontWeight: 'bold', color: themeMap.$Primary },
});
