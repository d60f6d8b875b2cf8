import { Alert, Toast } from '#/components';
import { pickMedia } from '#/platform/media/mediaPicker';
import { ignoreError } from '#/platform/ignoreError';
import { onShareImage } from './share';

interface Outcomes {
  onShared?: (message: string) => void;
  onFailed?: (message: string) => void;
}

/** A browser tells when its share sheet was closed without a choice; phones do not. */
const isDismissal = (failure: unknown) => failure instanceof Error && failure.name === 'AbortError';

async function shareFromAlbum({ onShared = Toast.showSuccess, onFailed = Toast.showInfo }: Outcomes) {
  const [picture] = (await pickMedia({ mediaType: 'photo', quality: 1 }).catch(ignoreError)) ?? [];
  if (!picture) return;
  try {
    await onShareImage({ url: picture.uri });
    onShared('分享成功');
  } catch (failure) {
    if (!isDismissal(failure)) onFailed('分享失敗，請稍後再試');
  }
}

/** Tells that a picture is in the album now, from where the user may go on to share it. */
export const offerToShare = (outcomes: Outcomes = {}) =>
  Alert.alert('溫馨提示', '保存到相冊成功', [
    { text: '關閉', style: 'cancel' },
    { text: '立即分享', onPress: () => shareFromAlbum(outcomes) },
  ]);
