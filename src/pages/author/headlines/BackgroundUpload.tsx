import { Text, View } from 'react-native';
import { ImageUpload } from '#/features/upload';
import { attempt } from '#/net/attempt';
import { postUpdateUserInfo } from '#/net/endpoints/account';
import { scaleStyle } from '#/utils/theme';

/** The user's own choice of the picture behind it. */
export function BackgroundUpload({ onChanged }: { onChanged: () => void }) {
  async function save([Background]: string[]) {
    const done = await attempt(
      () => postUpdateUserInfo({ body: { NewUserInfo: { Background } } }),
      '背景設置失敗，請稍後再試',
    );
    if (done) onChanged();
  }
  return (
    <View style={styles.corner}>
      <ImageUpload showImage={false} getUploadedSource={save}>
        <Text style={styles.label}>設置背景</Text>
      </ImageUpload>
    </View>
  );
}

const styles = scaleStyle({
  corner: { position: 'absolute', right: 20, bottom: 20 },
  label: {
    paddingHorizontal: 18,
    borderRadius: 24,
    overflow: 'hidden',
    fontSize: 24,
    lineHeight: 48,
    color: '$White',
    backgroundColor: 'rgba(0, 0, 0, 0.45)',
  },
});
