import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon, Modal, overlaySlot, PressView } from '#/components';
import { KestroShortPlayer } from '#/features/player';
import { BlackPageBars } from '#/platform/device/navigationBar';
import { AudioPlayer } from '#/platform/media/AudioPlayer';
import { moderateScale } from '#/theme';
import { AutoImage } from './AutoImage';
import { MediaFrame } from './MediaFrame';
import { getSnapshotRenderUrl, getVideoRenderUrl } from './MessageUtils';
import { MAX_MEDIA_HEIGHT, MEDIA_WIDTH, type MediaBubbleProps } from './PictureBubble';
import { useMedia } from './useMedia';

const slot = overlaySlot();

/** Plays a chat's video in full screen. A voice message that is playing stops. */
function showVideo(address: string) {
  AudioPlayer.stop();
  slot.show(<VideoModal address={address} />);
}

function VideoModal({ address }: { address: string }) {
  const [isVisible, setVisible] = useState(true);
  const { top, bottom } = useSafeAreaInsets();
  const close = () => setVisible(false);
  return (
    <Modal isVisible={isVisible} accessibilityLabel="視頻" style={styles.page} onClose={close}>
      <BlackPageBars />
      <View style={[styles.player, { paddingBottom: bottom }]}>
        <KestroShortPlayer videoUrl={address} loop={false} style={styles.player} />
      </View>
      <PressView accessibilityLabel="關閉" style={[styles.close, { top: top + 12 }]} onPress={close}>
        <Icon name="close" size={22} color="#fff" />
      </PressView>
    </Modal>
  );
}

export function VideoBubble({ message, onOpen }: MediaBubbleProps) {
  useMedia(message);
  const { videoElem = {} } = message;
  const { snapshotWidth = 0, snapshotHeight = 0 } = videoElem;
  const address = getVideoRenderUrl(videoElem);

  function show() {
    onOpen();
    if (address) showVideo(address);
  }

  return (
    <MediaFrame message={message} label="視頻" onPress={show}>
      <AutoImage
        addresses={getSnapshotRenderUrl(videoElem)}
        width={MEDIA_WIDTH}
        ratio={snapshotWidth > 0 && snapshotHeight > 0 ? snapshotWidth / snapshotHeight : undefined}
        maxHeight={MAX_MEDIA_HEIGHT}
      />
      <View style={styles.mark}>
        <Icon name="play" size={MARK / 2} color="#fff" />
      </View>
    </MediaFrame>
  );
}

const MARK = moderateScale(36);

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
  page: { backgroundColor: '#000' },
  player: { flex: 1 },
  close: { position: 'absolute', left: 12, padding: 9, borderRadius: 20, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
});
