import { useIsFocused } from '@react-navigation/native';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Header, Icon, PressView } from '#/components';
import { LocalBarcodeRecognizer } from '#/platform/media/barcodes';
import { CodeScanner } from '#/platform/media/CodeScanner';
import { reportError } from '#/platform/reportError';
import { useParams, useStackNavigation } from '#/navigation';
import { moderateScale, themeMap } from '#/theme';
import { pickSingle } from '#/utils/files/chooseMedia';
import { ScanFrame } from './components/ScanFrame';

/** The QR code scanner, which reads one code from the camera or from a picture. */
export default function ScanQRScreen() {
  const navigation = useStackNavigation();
  const { callback } = useParams('scanQR') ?? {};
  const isFocused = useIsFocused();
  const { bottom } = useSafeAreaInsets();
  const hasResult = useRef(false);

  function finish(text: string) {
    // Ignores the result of a picture that was still being read when the user left the screen.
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
          barStyle: isFocused ? 'light-content' : 'dark-content',
          containerStyle: styles.header,
        }}
      />
      <View style={[styles.footer, { bottom }]}>
        <PressView
          accessibilityLabel="從相冊選擇"
          style={styles.album}
          // If the picture contains no code, the scanner stays open.
          onPress={() => onOpenAlbumToSelect().catch(reportError)}
        >
          <Icon name="image" size={moderateScale(26)} color={themeMap.$White} />
        </PressView>
      </View>
    </View>
  );
}

const albumSize = moderateScale(50);

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: '#000000' },
  header: { borderBottomWidth: 0 },
  title: { color: themeMap.$White },
  footer: { position: 'absolute', right: 0, padding: moderateScale(20) },
  album: {
    width: albumSize,
    height: albumSize,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: albumSize / 2,
    backgroundColor: 'rgba(0, 0, 0, 0.4)',
  },
});
