import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Icon, Image, PressView } from '#/components';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import switchCamera from '../assets/switchCamera.svg';

interface TopAreaProps {
  /** The anchor's name and portrait, on the left. */
  children: ReactNode;
  underHeader: ReactNode;
  onEnd: () => void;
  onSettings: () => void;
  onSwitchCamera: () => void;
}

const ICON = { size: scalePx(42), color: themeMap.$White };

export function TopArea({ children, underHeader, onEnd, onSettings, onSwitchCamera }: TopAreaProps) {
  return (
    <View pointerEvents="box-none" style={styles.area}>
      <View pointerEvents="box-none" style={styles.left}>
        <View style={styles.anchor}>{children}</View>
        {underHeader}
      </View>
      <View style={styles.buttons}>
        <PressView accessibilityLabel="結束直播" style={styles.round} onPress={onEnd}>
          <Icon name="close" {...ICON} />
        </PressView>
        <PressView accessibilityLabel="直播設置" style={styles.round} onPress={onSettings}>
          <Icon name="settings" {...ICON} />
        </PressView>
        <PressView accessibilityLabel="切換攝像頭" style={styles.round} onPress={onSwitchCamera}>
          <Image src={switchCamera} style={styles.picture} />
        </PressView>
      </View>
    </View>
  );
}

const styles = scaleStyle({
  area: { flexDirection: 'row', alignItems: 'flex-start', gap: 20, paddingTop: 16, paddingHorizontal: 24 },
  left: { flex: 1, alignItems: 'flex-start', gap: 24 },
  anchor: { maxWidth: '100%', flexDirection: 'row' },
  buttons: { gap: 24 },
  round: {
    width: 72,
    height: 72,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 36,
    backgroundColor: 'rgba(0, 0, 0, 0.3)',
  },
  picture: { width: 44, height: 44 },
});
