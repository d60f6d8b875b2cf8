import { type Ref, useImperativeHandle, useRef } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { PressView, type PressViewProps } from './PressView';

export interface BounceTouchableHandle {
  /** The largest width that the view has had so far. */
  readonly width: number;
}

interface BounceTouchableProps extends Omit<PressViewProps, 'hideKeyboard' | 'disable' | 'vibrate'> {
  ref?: Ref<BounceTouchableHandle>;
}

/** A `PressView` that leaves the keyboard alone and knows its width. */
export function BounceTouchable({ onLayout, ref, ...rest }: BounceTouchableProps) {
  const widest = useRef(0);
  useImperativeHandle(ref, () => ({
    get width() {
      return widest.current;
    },
  }));
  // A browser pays for every view that is measured, and long lists are full of these.
  const measure =
    ref || onLayout
      ? (event: LayoutChangeEvent) => {
          widest.current = Math.max(widest.current, event.nativeEvent.layout.width);
          onLayout?.(event);
        }
      : undefined;
  return <PressView {...rest} hideKeyboard={false} onLayout={measure} />;
}
