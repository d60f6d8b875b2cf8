import { StyleSheet, View } from 'react-native';
import { Icon } from '#/components';
import type { ImMessage } from '#/platform/chat/chatProtocol';
import { AutoImage } from './AutoImage';
import { getSnapshotRenderUrl, getVideoRenderUrl } from './MessageUtils';
import { MediaFrame } from './MediaFrame';
import { MEDIA_HEIGHT, MEDIA_WIDTH } from './PictureBubble';
import { showVideo } from './showVideo';
import { useMedia } from './useMedia';

export function VideoBubble({ message }: { message: ImMessage }) {
  const { videoElem = {} } = useMedia(message);
  const { snapshotWidth = 0, snapshotHeight = 0 } = videoElem;
  const address = getVideoRenderUrl(videoElem);
  return (
    <MediaFrame message={message} label="視頻" onPress={() => address && showVideo(address)}>
      <AutoImage
        places={getSnapshotRenderUrl(videoElem)}
        width={MEDIA_WIDTH}
        ratio={snapshotWidth > 0 && snapshotHeight > 0 ? snapshotWidth / snapshotHeight : undefined}
        maxHeight={MEDIA_HEIGHT}
      />
      <View style={styles.mark}>
        <Icon name="play" size={18} color="#fff" />
      </View>
    </MediaFrame>
  );
}

const MARK = 36;

const styles = StyleSheet.create({
  mark: {
    position: 'absolute',
    top: '50%',
    left: '50%',
    width: MARK,
    height: MARK,
    margin: -MARK / 2,
    borderRadius: MARK / 2,
    justifyContent: 'center',
    alignItems: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.45)',
  },
});
