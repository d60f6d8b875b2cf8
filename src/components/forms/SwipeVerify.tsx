import { useRef, useState } from 'react';
import { Animated, Platform, StyleSheet, Text, View } from 'react-native';
import background from '#/assets/pictures/bg-verify.svg';
import logo from '#/assets/pictures/logo.svg';
import { type Drag, DragArea } from '#/platform/views/DragArea';
import { hasNativeDriver } from '#/platform/views/nativeDriver';
import { moderateScale, setShadow, themeMap, windowWidth } from '#/theme';
import { useDelayed } from '#/utils/hooks/hooks';
import { Icon } from '../images/Icon';
import { Image } from '../images/Image';

const LABEL = '向右滑動驗證';
const KNOB_SIZE = moderateScale(44);
const TRACK_WIDTH = windowWidth - moderateScale(120);
const FAR_END = TRACK_WIDTH - KNOB_SIZE;

/** The knob may stop this many points before the right end of the track. */
const TOLERANCE = 4;

/** Milliseconds from the end of the drag, when a tick appears, until `onVerifySuccess` is called. */
const TICK_TIME = 500;

/** A card with a slider that has to be dragged to its right end. */
export function SwipeVerify({ onVerifySuccess }: { onVerifySuccess?: () => void }) {
  const [isVerified, setIsVerified] = useState(false);
  const [translateX] = useState(() => new Animated.Value(0));
  /** Where the last move has put the knob, as an animated value cannot be read. */
  const distance = useRef(0);
  useDelayed(isVerified, TICK_TIME, () => onVerifySuccess?.());

  const move = ({ dx }: Drag) => {
    if (isVerified) return;
    distance.current = Math.min(Math.max(dx, 0), FAR_END);
    translateX.setValue(distance.current);
  };
  const release = () => {
    if (distance.current > FAR_END - TOLERANCE) setIsVerified(true);
    else Animated.spring(translateX, { toValue: 0, bounciness: 0, useNativeDriver: hasNativeDriver }).start();
  };

  return (
    <View style={styles.card}>
      <Image src={background} style={StyleSheet.absoluteFill} />
      <Image src={logo} resizeMode="contain" style={styles.logo} />
      <View style={styles.track}>
        <Text style={styles.label}>{LABEL}</Text>
        <Animated.View style={[styles.movable, { transform: [{ translateX }] }]}>
          <DragArea
            accessible
            accessibilityRole="adjustable"
            accessibilityLabel={LABEL}
            aria-valuemin={0}
            aria-valuemax={1}
            aria-valuenow={Number(isVerified)}
            accessibilityActions={[{ name: 'increment' }]}
            onAccessibilityAction={() => setIsVerified(true)}
            // On Android, `onClick` comes from a keyboard's Enter and from TalkBack, never from a finger.
            {...(Platform.OS === 'android' && { focusable: true, onClick: () => setIsVerified(true) })}
            onMove={move}
            onEnd={release}
            style={[styles.knob, isVerified && styles.verified]}
          >
            <Icon name={isVerified ? 'check' : 'double-right'} size={moderateScale(20, 1)} color="#fff" />
          </DragArea>
        </Animated.View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    width: windowWidth - moderateScale(80),
    height: moderateScale(180),
    alignSelf: 'center',
    alignItems: 'center',
    borderRadius: moderateScale(8),
    overflow: 'hidden',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: 'rgba(0, 0, 0, 0.2)',
    backgroundColor: '#fff',
    userSelect: 'none',
  },
  logo: { width: moderateScale(180), height: moderateScale(80), marginVertical: moderateScale(10) },
  track: {
    width: TRACK_WIDTH,
    height: KNOB_SIZE,
    justifyContent: 'center',
    borderRadius: KNOB_SIZE / 2,
    backgroundColor: '#fff',
    ...setShadow(),
  },
  label: { fontSize: moderateScale(15), fontWeight: '300', textAlign: 'center', color: '#CCC' },
  movable: { position: 'absolute' },
  knob: {
    width: KNOB_SIZE,
    height: KNOB_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: KNOB_SIZE / 2,
    backgroundColor: themeMap.$Primary,
  },
  verified: { backgroundColor: '#07B11F' },
});
