import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SoundLayer } from '#/features/player';
import { onBackKey } from '#/platform/device/backKey';
import { onLeavingScreen, toNavigate } from '#/navigation';
import { useSize } from '#/utils/hooks/useSize';
import type { MicroVideoPlayOptions } from '../onViewMicroVideoPlay';
import { FramedPager } from '../pager/FramedPager';
import { Unfolding } from './Unfolding';
import { useMicroVideos } from './useMicroVideos';

/** A video pager above all screens, which unfolds from the middle of the screen. */
export function AnimatedMicroVideoPlay({ onClose, ...options }: MicroVideoPlayOptions & { onClose: () => void }) {
  const [size, onLayout] = useSize();
  const [phase, setPhase] = useState<'opening' | 'open' | 'closing'>('opening');
  const list = useMicroVideos(options, phase !== 'opening');

  function close() {
    // Before the first measurement nothing is visible, so there is no closing animation to wait for.
    if (size) setPhase('closing');
    else onClose();
    return true;
  }

  const pressBack = useEffectEvent(close);
  useEffect(() => onBackKey(pressBack), []);
  // Closes when another screen opens, such as the sign-in, which would be hidden below this overlay.
  useEffect(() => onLeavingScreen(onClose), [onClose]);

  // Ignored if the overlay is closing, as the back key may have been pressed during the animation.
  const showHeader = () => setPhase((now) => (now === 'opening' ? 'open' : now));
  const header = { onGoBack: close, onGoSearch: search, onReload: list.onRefresh };
  function search() {
    toNavigate('ShortVideoSearch');
    close();
  }

  return (
    <SoundLayer>
      <View role="dialog" aria-modal accessibilityLabel="微視頻" style={StyleSheet.absoluteFill} onLayout={onLayout}>
        {size && (
          <Unfolding
            height={size.height}
            isOpen={phase !== 'closing'}
            onEnd={phase === 'closing' ? onClose : showHeader}
          >
            <FramedPager isInFront header={phase === 'open' ? header : undefined} list={list} itemProps={IN_OVERLAY} />
          </Unfolding>
        )}
      </View>
    </SoundLayer>
  );
}

const IN_OVERLAY = { isAnimatedPanel: true };
