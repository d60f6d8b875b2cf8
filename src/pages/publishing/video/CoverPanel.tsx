import { Text, View } from 'react-native';
import { Image, ImageZoomView, PressView, Toast } from '#/components';
import type { VideoCover } from '#/features/publishing';
import { useStackNavigation } from '#/navigation';
import { scalePx, scaleStyle } from '#/theme';
import { pickPhoto } from '../editor/pickPhoto';

const WIDTH = scalePx(330);

interface CoverPanelProps {
  cover: VideoCover;
  isFromDraft: boolean;
  /** The uploaded video's address; undefined until it is known. */
  previewVideoURL?: string;
  sendCover: (cover: VideoCover, signal: AbortSignal) => Promise<void>;
}

export function CoverPanel({ cover, isFromDraft, previewVideoURL, sendCover }: CoverPanelProps) {
  const navigation = useStackNavigation();
  const { width = 0, height = 0, uri, remoteVideoPreviewURL } = cover;
  // The local file needs no download, but that of a draft may be gone.
  const picture = (isFromDraft && remoteVideoPreviewURL) || uri;
  const shownHeight = width < height ? WIDTH * 1.5 : (WIDTH * height) / width;

  async function uploadVideoPreview() {
    const photo = await pickPhoto();
    if (!photo) return;
    await Toast.showCancelableWhile((signal) => sendCover(photo, signal), '上傳預覽圖中');
  }
  return (
    <View style={styles.panel}>
      {width > 0 && height > 0 && (
        <PressView accessibilityLabel="查看封面" onPress={() => ImageZoomView.show(0, [{ url: picture }])}>
          <Image src={picture} style={{ width: WIDTH, height: shownHeight, borderRadius: 8 }} />
        </PressView>
      )}
      <View style={styles.buttons}>
        <PressView
          disable={!previewVideoURL}
          style={[styles.button, !previewVideoURL && styles.disabled]}
          onPress={() => previewVideoURL && navigation.push('ShortVideoPreview', { videoUrl: previewVideoURL })}
        >
          <Text style={styles.text}>預覽視頻</Text>
        </PressView>
        <PressView style={styles.button} onPress={uploadVideoPreview}>
          <Text style={styles.text}>更換封面</Text>
        </PressView>
      </View>
    </View>
  );
}

const styles = scaleStyle({
  panel: { alignItems: 'center', gap: 24, paddingTop: 80, paddingBottom: 30 },
  buttons: { flexDirection: 'row', gap: 24 },
  button: { paddingHorizontal: 28, paddingVertical: 14, borderRadius: 32, backgroundColor: '#F2F3F5' },
  disabled: { opacity: 0.4 },
  text: { fontSize: 26, color: '$BlackS' },
});
