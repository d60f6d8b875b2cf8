import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Icon, Image, ImageZoomView, Modal, overlaySlot, PressView } from '#/components';
import { KestroShortPlayer } from '#/features/player';
import { SwipePager } from '#/platform/views/SwipePager';
import { scalePx, scaleStyle, windowWidth } from '#/theme';
import { isImage, isVideo } from '#/utils/text/validators';
import { stillOf } from './mediaOf';

const slot = overlaySlot();

/** A video player that covers all screens. */
const VideoModal = {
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

/** The carousel of pictures and videos at the top of a product's page; a tap opens one in full screen. */
export function ProductMediaCarousel({ productMedias }: { productMedias: string[] }) {
  const [chosen, setChosen] = useState(0);
  // A reload may bring fewer slides.
  const index = Math.min(chosen, Math.max(productMedias.length - 1, 0));

  function openPicture(slide: number) {
    const pictures = productMedias.filter(isImage).map((url) => ({ url }));
    const picturesBefore = productMedias.slice(0, slide).filter(isImage).length;
    ImageZoomView.show(picturesBefore, pictures);
  }

  return (
    <View role="group" aria-label="商品圖片" style={styles.square}>
      {productMedias.length > 0 && (
        <SwipePager
          horizontal
          pageSize={windowWidth}
          count={productMedias.length}
          index={index}
          isLocked={productMedias.length < 2}
          onIndexChange={setChosen}
        >
          {productMedias.map((address, slide) => {
            // Only the current slide and its neighbours are mounted.
            if (Math.abs(slide - index) > 1) return null;
            const isPlayable = isVideo(address);
            return (
              <View key={slide} aria-hidden={slide !== index} style={[styles.slide, { left: slide * windowWidth }]}>
                <PressView
                  accessibilityLabel={isPlayable ? '播放視頻' : '查看大圖'}
                  bounce={false}
                  debounceTime={0}
                  onPress={() => (isPlayable ? VideoModal.show(address) : openPicture(slide))}
                >
                  <Image src={isPlayable ? stillOf(address) : address} style={styles.square} />
                  {isPlayable && (
                    <View style={styles.cover}>
                      <View style={styles.play}>
                        <Icon name="play" size={scalePx(100)} color="#fff" />
                      </View>
                    </View>
                  )}
                </PressView>
              </View>
            );
          })}
        </SwipePager>
      )}
      <View style={styles.counter}>
        <Text style={styles.count}>
          {index + 1}/{productMedias.length || 1}
        </Text>
      </View>
    </View>
  );
}

const styles = scaleStyle({
  square: { width: 750, height: 750 },
  slide: { position: 'absolute', top: 0 },
  cover: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  play: { borderRadius: 50, backgroundColor: 'rgba(20, 17, 21, 0.35)' },
  // A view around the text, since Android ignores `pointerEvents` in a text's style.
  counter: {
    position: 'absolute',
    right: 24,
    bottom: 21,
    paddingHorizontal: 16,
    borderRadius: 18,
    backgroundColor: 'rgba(20, 17, 21, 0.45)',
    pointerEvents: 'none',
  },
  count: { fontSize: 20, lineHeight: 36, color: '$White' },
  middle: { alignItems: 'center', gap: 30 },
  player: { width: 750, height: 421.875 },
});
