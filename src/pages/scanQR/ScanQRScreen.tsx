import { useRef } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Header, Icon, PressView, Toast } from '#/components';
import { useParams, useStackNavigation } from '#/navigation';
import { LocalBarcodeRecognizer } from '#/platform/media/barcodes';
import { CodeScanner } from '#/platform/media/CodeScanner';
import { moderateScale, scalePx, themeMap, windowHeight, windowWidth } from '#/theme';
import { pickSingle } from '#/utils/files/chooseMedia';
import { useLoop } from '#/utils/hooks/useLoop';

const SIDE = windowWidth * 0.6;
/** Milliseconds in which the scan line moves down and up again. */
const SWEEP = 3000;

/** The scanner's frame: a clear square with a moving line, surrounded by a dark overlay. */
const ScanFrame = () => (
  <View pointerEvents="none" style={styles.overlay}>
    <View style={styles.frame}>
      <View style={styles.shade} />
      <ScanLine />
      <View style={[styles.corner, styles.top, styles.left]} />
      <View style={[styles.corner, styles.top, styles.right]} />
      <View style={[styles.corner, styles.bottom, styles.left]} />
      <View style={[styles.corner, styles.bottom, styles.right]} />
    </View>
  </View>
);

function ScanLine() {
  const clock = useLoop({ duration: SWEEP });
  const translateY = clock.interpolate({ inputRange: [0, 0.5, 1], outputRange: [10, SIDE - 14, 10] });
  return <Animated.View style={[styles.line, { transform: [{ translateY }] }]} />;
}

/** The QR code scanner, which reads one code from the camera or from a picture. */
export default function ScanQRScreen() {
  const navigation = useStackNavigation();
  const { callback } = useParams('scanQR') ?? {};
  const { bottom } = useSafeAreaInsets();
  const hasResult = useRef(false);

  function finish(text: string) {
    // The camera reads a code repeatedly, and a picture may still be read after the user has left the screen.
    if (hasResult.current || !navigation.isFocused()) return;
    hasResult.current = true;
    callback?.(text);
    navigation.goBack();
  }

  function onBarcodeReceived(text: string) {
    if (text) finish(text);
  }

  async function onOpenAlbumToSelect() {
    const picture = await pickSingle({ mediaType: 'photo', quality: 1, includeBase64: true });
    if (picture?.base64) finish(await LocalBarcodeRecognizer.decode(picture.base64, { codeTypes: ['ean13', 'qr'] }));
  }

  return (
    <View style={styles.screen}>
      <CodeScanner onRead={onBarcodeReceived} />
      <ScanFrame />
      <Header
        isBack
        tintColor={themeMap.$White}
        headerObj={{
          centerComponent: { text: '掃描二維碼', style: styles.title },
          backgroundColor: 'transparent',
          barStyle: 'light-content',
          containerStyle: styles.header,
        }}
      />
      <View style={[styles.footer, { bottom }]}>
        <PressView
          accessibilityLabel="從相冊選擇"
          style={styles.album}
          // If the picture contains no code, the scanner stays open.
          onPress={() => onOpenAlbumToSelect().catch(() => navigation.isFocused() && Toast.showInfo('無法識別二維碼'))}
        >
          <Icon name="image" size={moderateScale(26)} color={themeMap.$White} />
        </PressView>
      </View>
    </View>
  );
}

const ALBUM_SIZE = moderateScale(50);
const CORNER_WIDTH = 3;

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: '#000000' },
  header: { borderBottomWidth: 0 },
  title: { color: themeMap.$White },
  footer: { position: 'absolute', right: 0, padding: moderateScale(20) },
  album: {
    width: ALBUM_SIZE,
    height: ALBUM_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: ALBUM_SIZE / 2,
    backgroundColor: 'rgba(0, 0, 0, 0.4)',
  },
  overlay: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  frame: { width: SIDE, height: SIDE, borderWidth: StyleSheet.hairlineWidth, borderColor: themeMap.$White },
  // The dark overlay is a single border larger than the screen, because several views would leave visible gaps.
  shade: { position: 'absolute', inset: -windowHeight, borderWidth: windowHeight, borderColor: 'rgba(0, 0, 0, 0.5)' },
  line: {
    position: 'absolute',
    left: scalePx(20),
    right: scalePx(20),
    height: 2,
    borderRadius: 1,
    backgroundColor: themeMap.$Green,
  },
  corner: { position: 'absolute', width: 20, height: 20, borderColor: themeMap.$Green },
  top: { top: -1, borderTopWidth: CORNER_WIDTH },
  bottom: { bottom: -1, borderBottomWidth: CORNER_WIDTH },
  left: { left: -1, borderLeftWidth: CORNER_WIDTH },
  right: { right: -1, borderRightWidth: CORNER_WIDTH },
});
