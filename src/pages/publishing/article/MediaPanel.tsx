import { StyleSheet, Text, View } from 'react-native';
import { Alert, Icon, Image, ImageZoomView, PressView } from '#/components';
import { useStackNavigation } from '#/navigation';
import { scalePx, scaleStyle, themeMap, windowWidth } from '#/theme';
import { type EditorBlock, needsUpload } from './articleModel';
import { DescTextInput } from './TextBlocks';

const WIDTH = windowWidth - 2 * scalePx(30);

interface MediaPanelProps {
  block: Exclude<EditorBlock, { type: 'TEXT' }>;
  isSending: boolean;
  onUpdateDesc: (text: string) => void;
  onRemove: () => void;
  /** Called when the user presses a video that is not uploaded yet. */
  onNotReady: () => void;
}

/** A picture or video in the editor, with its caption. */
export function MediaPanel({ block, isSending, onUpdateDesc, onRemove, onNotReady }: MediaPanelProps) {
  const navigation = useStackNavigation();
  const isPicture = block.type === 'IMAGE';
  const { uri, width = 4, height = 3 } = isPicture ? block.mediaInfo : block.imageInfo;
  const remote = isPicture ? block.mediaInfo.remotePreviewURL : block.imageInfo.remoteVideoPreviewURL;

  function preview() {
    if (isPicture) return ImageZoomView.show(0, [{ url: remote ?? uri }]);
    if (needsUpload(block)) return onNotReady();
    navigation.push('ShortVideoPreview', { videoUrl: block.mediaInfo.remoteVideoURL! });
  }
  const askToRemove = () =>
    Alert.alert('提示', '確定刪除?', [
      { text: '取消', style: 'cancel' },
      { text: '確定', onPress: onRemove },
    ]);
  return (
    <View style={styles.panel}>
      <PressView
        bounce={false}
        accessibilityLabel={isPicture ? '預覽圖片' : '預覽視頻'}
        style={styles.picture}
        onPress={preview}
      >
        <Image src={remote ?? uri} style={{ width: WIDTH, height: (WIDTH * height) / width }} />
        {!isPicture && (
          <View style={styles.play}>
            {needsUpload(block) ? (
              <Text style={styles.waiting}>{isSending ? '上傳中' : '上傳失敗，點擊重試'}</Text>
            ) : (
              <Icon name="play" size={48} color={themeMap.$White} />
            )}
          </View>
        )}
      </PressView>
      <PressView accessibilityLabel="刪除" hitSlop={8} style={styles.remove} onPress={askToRemove}>
        <Icon name="close" size={scalePx(30)} color={themeMap.$White} />
      </PressView>
      <DescTextInput initValue={block.content} onUpdateDesc={onUpdateDesc} />
    </View>
  );
}

const styles = scaleStyle({
  panel: { marginVertical: 16 },
  picture: { borderRadius: 12, overflow: 'hidden' },
  play: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.2)',
  },
  waiting: { fontSize: 28, color: '$White' },
  remove: {
    position: 'absolute',
    top: 16,
    right: 16,
    width: 52,
    height: 52,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 26,
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
});
