import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Transition } from '#/platform/views/Transition';
import { getReactRatio } from '#/utils/app/screen';
import { GLIDE } from '../pager/FramedPager';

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
export function Unfolding({ height, isOpen, onEnd, children }: UnfoldingProps) {
  const margin = (height - getReactRatio()) / 2;
  const way = { ...GLIDE, isThere: isOpen, style: styles.window };
  return (
    <Transition {...way} away={{ translateY: margin, opacity: 0 }} onEnd={onEnd}>
      <Transition {...way} away={{ translateY: -2 * margin }}>
        <Transition {...way} away={{ translateY: margin }}>
          {children}
        </Transition>
      </Transition>
    </Transition>
  );
}

const styles = StyleSheet.create({ window: { flex: 1, overflow: 'hidden' } });
