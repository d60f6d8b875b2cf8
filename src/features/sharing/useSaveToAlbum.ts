import type { RefObject } from 'react';
import type { View } from 'react-native';
import { Alert, Toast, useLocked } from '#/components';
import { useStackNavigation } from '#/navigation';
import { captureView } from '#/platform/views/capture';
import { pickSingle } from '#/utils/files/chooseMedia';
import { saveImageToAlbum } from '#/utils/files/saveImageToAlbum';
import { onShareImage } from './share';

type Tell = (message: string) => void;

async function onOpenAlbumToShare(tell?: Tell) {
  const picture = await pickSingle({ mediaType: 'photo', quality: 1 });
  if (!picture) return;
  try {
    await onShareImage({ url: picture.uri });
    (tell ?? Toast.showSuccess)('分享成功');
  } catch {
    (tell ?? Toast.showInfo)('分享失敗，請稍後再試');
  }
}

/** Returns a function that saves a view to the album and offers to share any picture there; `tell` shows all results. */
export function useSaveToAlbum(view: RefObject<View | null>, tell?: Tell) {
  const navigation = useStackNavigation();
  // Locked explicitly, since the rules for presses do not cover long presses.
  return useLocked(async () => {
    try {
      await saveImageToAlbum(await captureView(view));
    } catch (failure) {
      return (tell ?? Toast.showError)((failure as Error).message);
    }
    if (!navigation.isFocused()) return;
    Alert.alert('溫馨提示', '保存到相冊成功', [
      { text: '關閉', style: 'cancel' },
      { text: '立即分享', onPress: () => onOpenAlbumToShare(tell) },
    ]);
  });
}
