import { useState } from 'react';
import { Animated } from 'react-native';
import { hasNativeDriver } from '#/platform/views/nativeDriver';
import { FlyingPicture } from './FlyingPicture';

/** The animation for a product added to the cart: its picture flies to the cart button, whose count bounces. */
export function useCartFlight() {
  const [flight, setFlight] = useState<{ number: number; picture?: string }>({ number: 0 });
  const [pulse] = useState(() => new Animated.Value(1));

  function land() {
    setFlight(({ number }) => ({ number }));
    pulse.setValue(0);
    Animated.spring(pulse, { toValue: 1, friction: 1, useNativeDriver: hasNativeDriver }).start();
  }

  return {
    countScale: pulse.interpolate({ inputRange: [0, 0.5, 1], outputRange: [1, 1.5, 1] }),
    picture: flight.picture !== undefined && <FlyingPicture key={flight.number} src={flight.picture} onLanded={land} />,
    /** A new animation replaces a running one. */
    start: (picture: string) => setFlight(({ number }) => ({ number: number + 1, picture })),
  };
}
