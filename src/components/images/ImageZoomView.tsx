import { lazy, Suspense, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { BlackPageBars } from '#/platform/device/navigationBar';
import { scalePx, scaleStyle, themeMap, windowHeight, windowWidth } from '#/theme';
import { Loading } from '../overlays/Loading';
import { Modal } from '../overlays/Modal';
import { overlaySlot } from '../overlays/overlayLayer';
import { PressView } from '../pressables/PressView';
import { Icon } from './Icon';
import { Image } from './Image';

const ZoomGallery = lazy(() => import('#/platform/views/ZoomGallery'));

type GalleryPicture = ({ url: string } | { source: { uri: string } }) & {
  /** Size of the picture, if known; panning then stops at the picture's edges instead of the screen's. */
  dimensions?: { width: number; height: number };
  /** Address of the smaller version that the user has pressed. */
  thumbnail?: string;
};

const slot = overlaySlot();

/** A full-screen gallery above all screens. */
export const ImageZoomView = {
  show: (index: number, images: GalleryPicture[]) => slot.show(<GalleryModal index={index} images={images} />),
  hide: slot.hide,
};

function GalleryModal({ index, images }: { index: number; images: GalleryPicture[] }) {
  const [isVisible, setIsVisible] = useState(true);
  const [current, setCurrent] = useState(index);
  const pictures = images.map((image) => ('url' in image ? image.url : image.source));
  const close = () => setIsVisible(false);
  return (
    <Modal isVisible={isVisible} accessibilityLabel="圖片" style={styles.page} onClose={close}>
      <BlackPageBars />
      <Suspense fallback={<Loading style={styles.gallery} />}>
        <ZoomGallery
          pageCount={images.length}
          initialIndex={index}
          renderPage={(page) => (
            <Image
              isZoomable
              src={pictures[page]}
              thumbnail={images[page]?.thumbnail}
              accessibilityLabel={`圖片 ${page + 1}`}
              resizeMode="contain"
              backgroundColor="black"
              style={fitWindow(images[page]?.dimensions)}
            />
          )}
          onIndexChange={setCurrent}
        />
      </Suspense>
      <View pointerEvents="box-none" style={styles.bar}>
        <PressView accessibilityLabel="關閉" onPress={close} style={scaled.close}>
          <Icon name="close" size={scalePx(45)} color={themeMap.$White} />
        </PressView>
        {images.length > 1 && (
          <Text style={scaled.counter}>
            {current + 1} / {images.length}
          </Text>
        )}
        {/* Keeps the counter away from the right edge. */}
        <View />
      </View>
    </Modal>
  );
}

/** The largest size of a picture inside the window; one of unknown dimensions gets the whole window. */
function fitWindow({ width, height } = { width: windowWidth, height: windowHeight }) {
  const scale = Math.min(windowWidth / width, windowHeight / height);
  return { width: width * scale, height: height * scale };
}

const styles = StyleSheet.create({
  page: { backgroundColor: '#000' },
  gallery: { flex: 1 },
  bar: {
    position: 'absolute',
    top: 80,
    left: 10,
    right: 0,
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'center',
  },
});

const scaled = scaleStyle({
  close: { padding: 20, borderRadius: 100, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  counter: {
    fontSize: 40,
    color: '$White',
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
});
