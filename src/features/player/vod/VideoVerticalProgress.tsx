import { StyleSheet, View } from 'react-native';
import { Icon } from '#/components';
import { moderateScale, verticalScale } from '#/theme';
import { playerIcons } from '../icons';
import { setProgress } from '../VideoDefaultProgress';

export interface ShownLevel {
  kind: 'brightness' | 'volume';
  /** Brightness or volume from 0 to 1. */
  value: number;
}

function iconOf({ kind, value }: ShownLevel) {
  if (kind === 'brightness') return value <= 0.25 ? playerIcons.moon : playerIcons.sun;
  if (value === 0) return playerIcons.volumeOff;
  return value < 0.5 ? playerIcons.volumeDown : playerIcons.volumeUp;
}

/** Shows the brightness or volume during a drag: vertical at the side, or horizontal in full screen. */
export function VideoVerticalProgress({ isFull, ...level }: ShownLevel & { isFull: boolean }) {
  const icon = <Icon name={iconOf(level)} size={moderateScale(16)} color="#fff" />;
  const length = setProgress(level.value, 1);
  const isBrightness = level.kind === 'brightness';
  return (
    <View
      role="progressbar"
      aria-label={isBrightness ? '亮度' : '音量'}
      aria-valuenow={Math.round(level.value * 100)}
      style={isFull ? styles.lying : [styles.upright, isBrightness ? styles.left : styles.right]}
    >
      {isFull ? (
        <>
          {icon}
          <View style={styles.track}>
            <View style={[styles.lyingFill, { width: length }]} />
          </View>
        </>
      ) : (
        <>
          <View style={[styles.uprightFill, { height: length }]} />
          {icon}
        </>
      )}
    </View>
  );
}

const fromEdge = verticalScale(33) - moderateScale(24);

const styles = StyleSheet.create({
  lying: {
    position: 'absolute',
    top: moderateScale(100),
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: moderateScale(4),
  },
  track: {
    width: moderateScale(150),
    height: moderateScale(4),
    borderRadius: moderateScale(4),
    overflow: 'hidden',
    backgroundColor: 'rgba(255, 255, 255, 0.5)',
  },
  lyingFill: { height: '100%', backgroundColor: 'rgba(255, 255, 255, 0.8)' },
  upright: {
    position: 'absolute',
    top: '50%',
    width: moderateScale(24),
    height: moderateScale(100),
    marginTop: moderateScale(-50),
    paddingTop: moderateScale(4),
    alignItems: 'center',
    borderRadius: moderateScale(3),
    overflow: 'hidden',
    backgroundColor: 'rgba(255, 255, 255, 0.25)',
  },
  left: { left: fromEdge },
  right: { right: fromEdge },
  uprightFill: { position: 'absolute', left: 0, right: 0, bottom: 0, backgroundColor: 'rgba(255, 255, 255, 0.5)' },
});
