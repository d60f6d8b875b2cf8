import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, PageView } from '#/components';
import { useInvitation } from '#/features/invitation';
import { useSaveToAlbum } from '#/features/sharing';
import { useTopToast } from '#/utils/hooks/useTopToast';
import { copyWithToast } from '#/utils/text/copyWithToast';
import { moderateScale } from '#/theme';
import { InvitePoster } from './InvitePoster';
import { useUpgradeTips } from './useUpgradeTips';

/** The poster with the user's invite code, to be scanned or saved. */
export default function QRCodePage() {
  const { code, link } = useInvitation();
  const poster = useRef<View>(null);
  const openToastShow = useTopToast();
  const onNoInviteCodeTips = useUpgradeTips('升級成為合夥人獲得邀請碼');

  const copy = (text: string) => copyWithToast(text, '復制成功', openToastShow);
  const onSaveToAlbum = useSaveToAlbum(poster, openToastShow);

  return (
    <PageView isWhite>
      <View style={styles.poster}>
        <InvitePoster
          ref={poster}
          onCopyRecommendationCode={() => (code ? copy(code) : onNoInviteCodeTips())}
          handlePressTips={onNoInviteCodeTips}
        />
      </View>
      <View style={styles.buttons}>
        <Button
          type="Outline"
          title="復制二維碼"
          style={styles.button}
          onPress={() => (code ? copy(link) : onNoInviteCodeTips())}
        />
        <Button
          title="保存到相冊"
          style={styles.button}
          onPress={() => (code ? onSaveToAlbum() : onNoInviteCodeTips())}
        />
      </View>
    </PageView>
  );
}

const styles = StyleSheet.create({
  poster: { flex: 1, paddingTop: moderateScale(30), paddingHorizontal: moderateScale(30) },
  buttons: {
    flexDirection: 'row',
    gap: moderateScale(10),
    padding: moderateScale(30),
    paddingVertical: moderateScale(20),
  },
  button: { flex: 1, height: moderateScale(44), borderRadius: moderateScale(22) },
});
