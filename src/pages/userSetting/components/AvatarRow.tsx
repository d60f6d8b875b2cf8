import { StyleSheet, View } from 'react-native';
import { Avatar } from '#/components';
import { useUpdateInfo } from '#/features/account';
import { ImageUpload } from '#/features/upload';
import { useUserInfo } from '#/store/selectors';
import { moderateScale, scalePx } from '#/theme';
import { useTopToast } from '#/utils/hooks/useTopToast';
import { SettingRow } from './SettingRow';

export function AvatarRow() {
  const openToastShow = useTopToast();
  const updateInfo = useUpdateInfo();
  const { ID, Portrait } = useUserInfo();

  const handleUploadPic = ([address]: readonly string[]) =>
    address ? updateInfo({ Portrait: address }) : openToastShow('頭像上傳失敗');

  return (
    <ImageUpload useCrop showImage={false} getUploadedSource={handleUploadPic}>
      <View style={styles.row}>
        <SettingRow label="頭像">
          <Avatar src={Portrait} recyclingKey={`${ID}`} size={moderateScale(40)} style={styles.avatar} />
        </SettingRow>
      </View>
    </ImageUpload>
  );
}

const styles = StyleSheet.create({
  // `ImageUpload` is only as wide as its content. 750, less the two margins of `group` in `UserSettingScreen`.
  row: { width: scalePx(702) },
  avatar: { marginVertical: moderateScale(8) },
});
