import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { onBackKey } from '#/platform/backKey';
import { onLeavingScreen, toNavigate } from '#/utils/navigation';
import { getReactRatio } from '#/utils/screen';
import { useSize } from '#/utils/useSize';
import type { MicroVideoPlayOptions } from '../onViewMicroVideoPlay';
import { FramedPager, GLIDE } from '../pager/FramedPager';
import { useMicroVideos } from './useMicroVideos';

/** A pager that grows from the middle of the screen, above all screens. */
export function MicroVideoOverlay({ onClose, ...options }: MicroVideoPlayOptions & { onClose: () => void }) {
  const [size, onLayout] = useSize();
  const [phase, setPhase] = useState<'opening' | 'open' | 'closing'>('opening');
  const [growth] = useState(() => new Animated.Value(0));
  const list = useMicroVideos(options, phase !== 'opening');

  const move = (toValue: 0 | 1, then: () => void) =>
    Animated.timing(growth, { ...GLIDE, toValue, useNativeDriver: false }).start(({ finished }) => finished && then());
  function close() {
    setPhase('closing');
    move(0, onClose);
    return true;
  }

  const open = useEffectEvent(() => move(1, () => setPhase('open')));
  const pressBack = useEffectEvent(close);
  useEffect(() => {
    open();
    return onBackKey(pressBack);
  }, []);
  // Whatever screen opens from here (the login, an author, a report) would lie unseen below the overlay.
  useEffect(() => onLeavingScreen(onClose), [onClose]);

  const header = { onGoBack: close, onGoSearch: search, onReload: list.onRefresh };
  function search() {
    toNavigate('ShortVideoSearch');
    close();
  }

  const height = growth.interpolate({ inputRange: [0, 1], outputRange: [getReactRatio(), size?.height ?? 0] });
  const opacity = growth.interpolate({ inputRange: [0, 0.9, 1], outputRange: [0, 1, 1] });
  return (
    <View role="dialog" aria-modal accessibilityLabel="微視頻" style={styles.layer} onLayout={onLayout}>
      {size && (
        <Animated.View style={[styles.box, { height, opacity }]}>
          {/* The pages have their whole size from the start: the box only uncovers them. */}
          <View style={size}>
            <FramedPager isInFront header={phase === 'open' ? header : undefined} list={list} itemProps={IN_OVERLAY} />
          </View>
        </Animated.View>
      )}
    </View>
  );
}

const IN_OVERLAY = { isAnimatedPanel: true };

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, justifyContent: 'center' },
  box: { justifyContent: 'center', overflow: 'hidden' },
});
