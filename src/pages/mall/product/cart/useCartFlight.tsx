import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Image } from '#/components';
import { hasNativeDriver } from '#/platform/views/nativeDriver';

/** Milliseconds for each half of the animation: shrinking in place (phase 0 to 1), then flying to the cart (1 to 2). */
const HALF = 300;
const PATH_PHASES = [0, 1, 1.25, 1.5, 1.75, 2];

/** The animation of a product's picture flying into the cart; it runs once. */
function FlyingPicture({ src, onLanded }: { src: string; onLanded: () => void }) {
  const [phase] = useState(() => new Animated.Value(0));
  const { bottom } = useSafeAreaInsets();
  const land = useEffectEvent(onLanded);

  useEffect(() => {
    const flight = Animated.timing(phase, {
      toValue: 2,
      duration: 2 * HALF,
      easing: Easing.linear,
      useNativeDriver: hasNativeDriver,
    });
    flight.start(({ finished }) => finished && land());
    return () => flight.stop();
  }, [phase]);

  const interpolate = (inputRange: number[], outputRange: number[]) => phase.interpolate({ inputRange, outputRange });
  const looks = {
    opacity: interpolate([0, 1.9, 2], [1, 1, 0]),
    transform: [
      { translateX: interpolate(PATH_PHASES, [0, 0, -20, 0, 80, 160]) },
      { translateY: interpolate(PATH_PHASES, [0, 0, 200, 300, 340, 400]) },
      { scale: interpolate([0, 1, 2], [2, 1, 0.5]) },
    ],
  };
  return (
    <Animated.View style={[styles.picture, { marginBottom: bottom }, looks]}>
      {!!src && <Image src={src} style={StyleSheet.absoluteFill} />}
    </Animated.View>
  );
}

/** The animation for a product added to the cart: its picture flies to the cart button, whose count bounces. */
export function useCartFlight() {
  /** `picture` is undefined while none runs, and '' for a SKU without a picture. */
  const [flight, setFlight] = useState<{ key: number; picture?: string }>({ key: 0 });
  const [pulse] = useState(() => new Animated.Value(0));

  function land() {
    setFlight(({ key }) => ({ key }));
    pulse.setValue(0);
    Animated.spring(pulse, { toValue: 1, friction: 1, useNativeDriver: hasNativeDriver }).start();
  }

  return {
    countScale: pulse.interpolate({ inputRange: [0, 0.5, 1], outputRange: [1, 1.5, 1] }),
    picture: flight.picture !== undefined && <FlyingPicture key={flight.key} src={flight.picture} onLanded={land} />,
    /** A new animation replaces a running one. */
    start: (picture: string) => setFlight(({ key }) => ({ key: key + 1, picture })),
  };
}

const styles = StyleSheet.create({
  picture: {
    position: 'absolute',
    right: 180,
    bottom: 500,
    zIndex: 99,
    width: 40,
    height: 40,
    overflow: 'hidden',
    borderRadius: 20,
    pointerEvents: 'none',
  },
});
