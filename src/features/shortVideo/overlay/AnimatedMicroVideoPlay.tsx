import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { DialogFrame } from '#/components';
import { SoundLayer } from '#/features/player';
import { onLeavingScreen, toNavigate } from '#/navigation';
import { onBackKey } from '#/platform/device/backKey';
import { Transition } from '#/platform/views/Transition';
import { getReactRatio } from '#/utils/app/screen';
import { useSize } from '#/utils/hooks/useSize';
import type { MicroVideoPlayOptions } from '../onViewMicroVideoPlay';
import { FramedPager, GLIDE } from '../pager/FramedPager';
import { useMicroVideos } from './useMicroVideos';

interface UnfoldingProps {
  height: number;
  isOpen: boolean;
  onEnd: () => void;
  children: ReactNode;
}

/**
 * Reveals its content from a 16:9 strip in the middle to full height. Animating the height would cause a layout in
 * every frame. So two clipping views move apart, while the content moves in the opposite direction and appears to stand
 * still.
 */
function Unfolding({ height, isOpen, onEnd, children }: UnfoldingProps) {
  const margin = (height - getReactRatio()) / 2;
  const motion = { ...GLIDE, isThere: isOpen, style: styles.window };
  return (
    <Transition {...motion} away={{ translateY: margin, opacity: 0 }} onEnd={onEnd}>
      <Transition {...motion} away={{ translateY: -2 * margin }}>
        <Transition {...motion} away={{ translateY: margin }}>
          {children}
        </Transition>
      </Transition>
    </Transition>
  );
}

/** A video pager above all screens, which unfolds from the middle of the screen. */
export function AnimatedMicroVideoPlay({ onClose, ...options }: MicroVideoPlayOptions & { onClose: () => void }) {
  const [size, onLayout] = useSize();
  const [phase, setPhase] = useState<'opening' | 'open' | 'closing'>('opening');
  const list = useMicroVideos(options, phase !== 'opening');

  function close() {
    // Before the first measurement nothing is visible, so there is no closing animation to wait for.
    if (size) setPhase('closing');
    else onClose();
    // For `onBackKey`: the press has been handled.
    return true;
  }

  const pressBack = useEffectEvent(close);
  useEffect(() => onBackKey(pressBack), []);
  // Closes when another screen opens, such as the sign-in, which would be hidden below this overlay.
  useEffect(() => onLeavingScreen(onClose), [onClose]);

  // The back key may have been pressed during the opening animation.
  const finishOpening = () => setPhase((now) => (now === 'opening' ? 'open' : now));
  function search() {
    toNavigate('ShortVideoSearch');
    // If the search screen is already open below, no screen opens that would close the overlay.
    close();
  }
  const header = { onGoBack: close, onGoSearch: search, onReload: list.onRefresh };

  return (
    <SoundLayer>
      <DialogFrame isOpen={phase !== 'closing'} accessibilityLabel="微視頻" onLayout={onLayout} onEscape={close}>
        {size && (
          <Unfolding
            height={size.height}
            isOpen={phase !== 'closing'}
            onEnd={phase === 'closing' ? onClose : finishOpening}
          >
            <FramedPager isInFront header={phase === 'open' ? header : undefined} list={list} />
          </Unfolding>
        )}
      </DialogFrame>
    </SoundLayer>
  );
}

const styles = StyleSheet.create({ window: { flex: 1, overflow: 'hidden' } });
