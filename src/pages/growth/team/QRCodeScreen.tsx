import { type Ref, useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import logo from '#/assets/pictures/logo.svg';
import { Button, Icon, Image, PageView, PressView } from '#/components';
import { LockableQRCode, useInvitation } from '#/features/invitation';
import { useSaveToAlbum } from '#/features/sharing';
import { device } from '#/platform/device/device';
import { moderateScale, setShadow, themeMap } from '#/theme';
import { useTopToast } from '#/utils/hooks/useTopToast';
import { copyWithToast } from '#/utils/text/copyWithToast';
import artwork from './poster.svg';
import { useUpgradeTips } from './useUpgradeTips';

const BOX_SIZE = moderateScale(180);
/** The company wants a smaller code on Android. */
const CODE_SIZE = moderateScale(device.os === 'ios' ? 180 : 170);

interface InvitePosterProps {
  onCopyRecommendationCode: () => void;
  /** Called on a press when the user has no invite code. */
  handlePressTips: () => void;
  ref: Ref<View>;
}

/** The poster that users save as a picture, with their invite code. */
function InvitePoster({ onCopyRecommendationCode, handlePressTips, ref }: InvitePosterProps) {
  const { code, link } = useInvitation();
  const qrCode = <LockableQRCode value={link} size={CODE_SIZE} isLocked={!code} style={styles.box} />;
  return (
    <View style={styles.card}>
      <View style={styles.rounded}>
        {/* `collapsable={false}`, because Android cannot capture a view that React Native has optimised away. */}
        <View ref={ref} collapsable={false} role="figure" accessibilityLabel="海報" style={styles.captured}>
          <Image src={artwork} resizeMode="stretch" style={StyleSheet.absoluteFill} />
          <Image src={logo} resizeMode="contain" style={styles.logo} />
          {code ? (
            qrCode
          ) : (
            <PressView bounce={false} accessibilityLabel="獲取推薦碼" onPress={handlePressTips}>
              {qrCode}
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

/** The poster with the user's invite code, to be scanned or saved. */
export default function QRCodePage() {
  const { code, link } = useInvitation();
  const poster = useRef<View>(null);
  const openToastShow = useTopToast();
  const onNoInviteCodeTips = useUpgradeTips('升級成為合夥人獲得邀請碼');

  const copy = (text: string) => copyWithToast(text, '復制成功', openToastShow);
  const onSaveToAlbum = useSaveToAlbum(poster, openToastShow);
  const withCode = (act: (code: string) => unknown) => () => (code ? act(code) : onNoInviteCodeTips());

  return (
    <PageView isWhite>
      <View style={styles.poster}>
        <InvitePoster ref={poster} onCopyRecommendationCode={withCode(copy)} handlePressTips={onNoInviteCodeTips} />
      </View>
      <View style={styles.buttons}>
        <Button type="Outline" title="復制二維碼" style={styles.button} onPress={withCode(() => copy(link))} />
        <Button title="保存到相冊" style={styles.button} onPress={withCode(onSaveToAlbum)} />
      </View>
    </PageView>
  );
}

const styles = StyleSheet.create({
  poster: { flex: 1, paddingTop: moderateScale(30), paddingHorizontal: moderateScale(30) },
  buttons: {
    flexDirection: 'row',
    gap: moderateScale(10),
    paddingHorizontal: moderateScale(30),
    paddingVertical: moderateScale(20),
  },
  button: { flex: 1, height: moderateScale(44), borderRadius: moderateScale(22) },
  card: { flex: 1, borderRadius: moderateScale(12), backgroundColor: themeMap.$White, ...setShadow() },
  /** The box around the poster. Rounded corners of the poster itself would be black in the saved picture. */
  rounded: { flex: 1, borderRadius: moderateScale(12), overflow: 'hidden' },
  captured: { flex: 1, alignItems: 'center', justifyContent: 'space-between', paddingVertical: moderateScale(40) },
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
