import { type Ref, useImperativeHandle, useRef } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { PressView, type PressViewProps } from './PressView';

export interface BounceTouchableHandle {
  /** The largest width of the view so far: it stays when the content gets narrower. */
  readonly width: number;
}

interface BounceTouchableProps extends Omit<PressViewProps, 'ref' | 'hideKeyboard'> {
  ref?: Ref<BounceTouchableHandle>;
}

/** A `PressView` that leaves the keyboard open and measures its width. */
export function BounceTouchable({ onLayout, ref, ...rest }: BounceTouchableProps) {
  const widest = useRef(0);
  useImperativeHandle(ref, () => ({
    get width() {
      return widest.current;
    },
  }));
  const measure = (event: LayoutChangeEvent) => {
    widest.current = Math.max(widest.current, event.nativeEvent.layout.width);
    onLayout?.(event);
  };
  // Measured only when somebody needs the size: in browsers each measured view is costly, and long lists hold many.
  return <PressView {...rest} hideKeyboard={false} onLayout={ref || onLayout ? measure : undefined} />;
}
