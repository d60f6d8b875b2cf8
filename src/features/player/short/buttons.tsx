import { StyleSheet, Text, View } from 'react-native';
import { Icon, PressView } from '#/components';
import { moderateScale } from '#/theme';
import { QUICK_DURATION, textOverVideo } from '../constants';
import { Presence } from '../controls/Presence';
import { playerIcons } from '../icons';

interface CentreGlyphProps {
  isShown: boolean;
  isPlaying: boolean;
  /** Handler of the button; without it this is only an icon, and taps go to the video. */
  onPress?: () => void;
}

export function CentreGlyph({ isShown, isPlaying, onPress }: CentreGlyphProps) {
  const glyph = <Icon name={isPlaying ? 'pause' : 'play'} size={moderateScale(32)} color="#fff" hasEdge />;
  return (
    <Presence
      isShown={isShown}
      away={{ opacity: 0 }}
      duration={QUICK_DURATION}
      style={[styles.centre, { pointerEvents: onPress ? 'auto' : 'none' }]}
    >
      {onPress ? (
        <PressView accessibilityLabel={isPlaying ? '暫停' : '播放'} onPress={onPress} style={styles.glyph}>
          {glyph}
        </PressView>
      ) : (
        <View role="img" aria-label="已暫停" style={styles.glyph}>
          {glyph}
        </View>
      )}
    </Presence>
  );
}

export const FullSwitchButton = ({ isShown, onPress }: { isShown: boolean; onPress: () => void }) => (
  <Presence isShown={isShown} away={{ opacity: 0 }} duration={QUICK_DURATION} style={styles.switchPlace}>
    <PressView onPress={onPress} style={styles.switch}>
      <Icon name={playerIcons.sizeFullscreen} size={moderateScale(12)} color="#fff" />
      <Text style={styles.switchText}>全屏觀看</Text>
    </PressView>
  </Presence>
);

const side = moderateScale(40);

const styles = StyleSheet.create({
  centre: { position: 'absolute', top: '50%', alignSelf: 'center', marginTop: -side / 2 },
  glyph: { width: side, height: side, alignItems: 'center', justifyContent: 'center' },
  switchPlace: { position: 'absolute', bottom: '24%', alignSelf: 'center' },
  switch: {
    width: moderateScale(90),
    height: moderateScale(30),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: moderateScale(6),
    borderRadius: moderateScale(15),
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: '#fff',
  },
  switchText: { ...textOverVideo, fontSize: moderateScale(12) },
});
