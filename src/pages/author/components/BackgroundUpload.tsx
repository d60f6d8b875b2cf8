import type { ComponentProps } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Toast } from '#/components';
import { saveProfile } from '#/features/account';
import { ImageUpload } from '#/features/upload';
import { attempt } from '#/net/attempt';
import { useAppDispatch } from '#/store/store';
import { moderateScale, themeMap } from '#/theme';

interface BackgroundUploadProps extends Pick<ComponentProps<typeof ImageUpload>, 'pickList'> {
  onBackgroundChanged: (background: string) => void;
}

/** The button with which users upload their profile's background picture. */
export function BackgroundUpload({ onBackgroundChanged, pickList }: BackgroundUploadProps) {
  const dispatch = useAppDispatch();

  async function handleUpdateUser([Background = '']: string[]) {
    const save = () => dispatch(saveProfile({ NewUserInfo: { Background } }));
    const saved = await Toast.showLoadingWhile(() => attempt(save, '背景設置失敗，請稍後再試'));
    if (saved) onBackgroundChanged(Background);
  }
  return (
    <ImageUpload pickList={pickList} getUploadedSource={handleUpdateUser}>
      <Text style={styles.pill}>設置背景</Text>
    </ImageUpload>
  );
}

const styles = StyleSheet.create({
  pill: {
    paddingVertical: moderateScale(6),
    paddingHorizontal: moderateScale(12),
    borderRadius: moderateScale(15),
    overflow: 'hidden',
    fontSize: moderateScale(12),
    color: themeMap.$White,
    backgroundColor: 'rgba(0, 0, 0, 0.35)',
  },
});
