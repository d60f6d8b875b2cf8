import { useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon, Modal, overlaySlot, PressView } from '#/components';
import { KestroShortPlayer } from '#/features/player';

const slot = overlaySlot();

/** Plays a chat's video in full screen. */
export const showVideo = (address: string) => slot.show(<VideoModal address={address} />);

function VideoModal({ address }: { address: string }) {
  const [isVisible, setVisible] = useState(true);
  const { top, bottom } = useSafeAreaInsets();
  const close = () => setVisible(false);
  return (
    <Modal isVisible={isVisible} accessibilityLabel="視頻" style={styles.page} onClose={close}>
      <StatusBar barStyle="light-content" backgroundColor="#000" />
      <View style={[styles.player, { paddingBottom: bottom }]}>
        <KestroShortPlayer videoUrl={address} loop={false} style={styles.player} />
      </View>
      <PressView accessibilityLabel="關閉" style={[styles.close, { top: top + 12 }]} onPress={close}>
        <Icon name="close" size={22} color="#fff" />
      </PressView>
    </Modal>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: '#000' },
  player: { flex: 1 },
  close: { position: 'absolute', left: 12, padding: 9, borderRadius: 20, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
});
