import { StyleSheet, Text, View } from 'react-native';
import vip from '#/assets/pictures/vip.svg';
import { Avatar, Icon, Image, PressView, Toast } from '#/components';
import { useIsVip, useUpdateInfo } from '#/features/account';
import { ImageUpload } from '#/features/upload';
import { useStackNavigation } from '#/navigation';
import { useUserInfo } from '#/store/selectors';
import { moderateScale, scalePx, themeMap } from '#/theme';

export function UserRow() {
  const navigation = useStackNavigation();
  const updateInfo = useUpdateInfo(Toast.showSuccess);
  const { ID, Portrait, NickName } = useUserInfo();
  const isVip = useIsVip();

  const handleUploadPic = ([address]: readonly string[]) =>
    address ? updateInfo({ Portrait: address }) : Toast.showInfo('頭像上傳失敗');

  return (
    <View style={styles.row}>
      <ImageUpload useCrop showImage={false} getUploadedSource={handleUploadPic}>
        <Avatar src={Portrait} recyclingKey={`${ID}`} size={AVATAR_SIZE} accessibilityLabel="更換頭像" />
      </ImageUpload>
      {!!ID && (
        <PressView bounce={false} style={styles.person} onPress={() => navigation.navigate('SelfMedia', { ID })}>
          {isVip && <Image src={vip} accessibilityLabel="VIP" style={styles.vip} />}
          <Text numberOfLines={1} style={styles.name}>
            {NickName}
          </Text>
          <Icon name="right" size={moderateScale(18)} color={themeMap.$BlackM} />
        </PressView>
      )}
    </View>
  );
}

const AVATAR_SIZE = moderateScale(50);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: scalePx(36), paddingBottom: scalePx(36) },
  person: {
    flex: 1,
    height: AVATAR_SIZE,
    flexDirection: 'row',
    alignItems: 'center',
    gap: scalePx(16),
    paddingLeft: scalePx(24),
  },
  vip: { width: scalePx(66), height: scalePx(30) },
  name: { flex: 1, fontSize: moderateScale(18), fontWeight: 'bold', color: themeMap.$BlackS },
});
