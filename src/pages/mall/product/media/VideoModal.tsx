import { useState } from 'react';
import { Icon, Modal, overlaySlot, PressView } from '#/components';
import { KestroShortPlayer } from '#/features/player';
import { scalePx, scaleStyle } from '#/theme';

const slot = overlaySlot();

/** A video player that covers all screens. */
export const VideoModal = {
  show: (videoUrl: string) => slot.show(<VideoModalView videoUrl={videoUrl} />),
  hide: slot.hide,
};

function VideoModalView({ videoUrl }: { videoUrl: string }) {
  const [isVisible, setIsVisible] = useState(true);
  const close = () => setIsVisible(false);
  return (
    <Modal
      isVisible={isVisible}
      accessibilityLabel="商品視頻"
      backdropOpacity={1}
      style={styles.middle}
      onClose={close}
    >
      <KestroShortPlayer videoUrl={videoUrl} style={styles.player} />
      <PressView accessibilityLabel="關閉" debounceTime={0} hitSlop={scalePx(20)} onPress={close}>
        <Icon name="close-circle" size={scalePx(50)} color="#fff" />
      </PressView>
    </Modal>
  );
}

const styles = scaleStyle({
  middle: { alignItems: 'center', gap: 30 },
  player: { width: 750, height: 421.875 },
});
