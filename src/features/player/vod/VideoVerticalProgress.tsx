import { StyleSheet, View } from 'react-native';
import { Icon } from '#/components';
import { moderateScale, verticalScale } from '#/theme';
import { playerIcons } from '../icons';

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
  const length = `${Math.floor(level.value * 100)}%` as const;
  const isBrightness = level.kind === 'brightness';
  return (
    <View
      role="progressbar"
      aria-label={isBrightness ? '亮度' : '音量'}
      aria-valuenow={Math.round(level.value * 100)}
      style={isFull ? styles.horizontal : [styles.vertical, isBrightness ? styles.left : styles.right]}
    >
      {isFull ? (
        <>
          {icon}
          <View style={styles.track}>
            <View style={[styles.horizontalFill, { width: length }]} />
          </View>
        </>
      ) : (
        <>
          <View style={[styles.verticalFill, { height: length }]} />
          {icon}
        </>
      )}
    </View>
  );
}

const VERTICAL_WIDTH = moderateScale(24);
const VERTICAL_HEIGHT = moderateScale(100);
const SIDE_MARGIN = verticalScale(33) - VERTICAL_WIDTH;

const styles = StyleSheet.create({
  horizontal: {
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
  horizontalFill: { height: '100%', backgroundColor: 'rgba(255, 255, 255, 0.8)' },
  vertical: {
    position: 'absolute',
    top: '50%',
    width: VERTICAL_WIDTH,
    height: VERTICAL_HEIGHT,
    marginTop: -VERTICAL_HEIGHT / 2,
    paddingTop: moderateScale(4),
    alignItems: 'center',
    borderRadius: moderateScale(3),
    overflow: 'hidden',
    backgroundColor: 'rgba(255, 255, 255, 0.25)',
  },
  left: { left: SIDE_MARGIN },
  right: { right: SIDE_MARGIN },
  verticalFill: { position: 'absolute', left: 0, right: 0, bottom: 0, backgroundColor: 'rgba(255, 255, 255, 0.5)' },
});
