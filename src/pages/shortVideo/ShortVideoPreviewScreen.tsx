import { useIsFocused } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon, Modal, PressView } from '#/components';
import { KestroShortPlayer } from '#/features/player';
import { useParams, useStackNavigation } from '#/navigation';
import { BlackPageBars } from '#/platform/device/navigationBar';
import { moderateScale } from '#/theme';

/** Plays a single video in full screen. */
export default function ShortVideoPreviewScreen() {
  const { videoUrl } = useParams('ShortVideoPreview');
  const { goBack } = useStackNavigation();
  const isFocused = useIsFocused();
  const { top, bottom } = useSafeAreaInsets();

  return (
    <View style={styles.screen}>
      <Modal
        // Under another screen, an open modal is only hidden: its video would play on.
        isVisible={isFocused}
        accessibilityLabel="短視頻"
        animationIn="zoomIn"
        animationInTiming={200}
        backdropOpacity={1}
        onClose={goBack}
      >
        <BlackPageBars />
        <KestroShortPlayer videoUrl={videoUrl} style={[styles.screen, { marginBottom: bottom }]} />
        <PressView accessibilityLabel="關閉" onPress={goBack} style={[styles.close, { marginTop: top }]}>
          <Icon name="close" size={moderateScale(22)} color="#fff" />
        </PressView>
      </Modal>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#000' },
  close: {
    position: 'absolute',
    top: moderateScale(15),
    right: moderateScale(15),
    width: moderateScale(38),
    height: moderateScale(38),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: moderateScale(20),
    backgroundColor: 'rgba(0, 0, 0, 0.35)',
  },
});
