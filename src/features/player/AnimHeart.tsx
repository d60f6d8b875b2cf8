import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import iconLike from '#/assets/pictures/iconLike.svg';
import { Image } from '#/components';
import { hasNativeDriver } from '#/platform/views/nativeDriver';

interface AnimHeartProps {
  /** Position in the parent view; the heart is shown `LIFT` points above it. */
  x: number;
  y: number;
  imageWidth?: number;
  imageHeight?: number;
  onEnd?: () => void;
}

const LIFT = 100;
const TILTS = [-20, -10, 0, 10, 20];

/** The animated heart after a double tap; the animation plays once. */
export function AnimHeart({ x, y, imageWidth = 66, imageHeight = 66, onEnd }: AnimHeartProps) {
  // A heart stays where it appeared, whatever the parent passes later.
  const [place] = useState({ left: x, top: y - LIFT, width: imageWidth, height: imageHeight });
  const [tilt] = useState(() => TILTS[Math.floor(Math.random() * TILTS.length)]);
  const [phase] = useState(() => new Animated.Value(0));
  const end = useEffectEvent(() => onEnd?.());

  useEffect(() => {
    const animation = Animated.sequence([
      Animated.spring(phase, { toValue: 1, bounciness: 5, useNativeDriver: hasNativeDriver }),
      Animated.timing(phase, { toValue: 2, useNativeDriver: hasNativeDriver }),
    ]);
    animation.start(({ finished }) => finished && end());
    return () => animation.stop();
  }, [phase]);

  const through = (outputRange: number[]) => phase.interpolate({ inputRange: [0, 1, 2], outputRange });
  const looks = { opacity: through([1, 1, 0]), transform: [{ scale: through([1, 0.8, 2]) }, { rotate: `${tilt}deg` }] };
  return (
    <Animated.View testID="heart" style={[styles.heart, place, looks]}>
      <Image src={iconLike} resizeMode="contain" style={StyleSheet.absoluteFill} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({ heart: { position: 'absolute', zIndex: 20, pointerEvents: 'none' } });
