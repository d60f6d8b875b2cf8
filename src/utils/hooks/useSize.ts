import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

export interface Size {
  width: number;
  height: number;
}

/** The size of the view that gets `onLayout`. A view that is hidden keeps the size that it had. */
export function useSize() {
  const [size, setSize] = useState<Size>();
  function onLayout({ nativeEvent: { layout } }: LayoutChangeEvent) {
    const { width, height } = layout;
    if (width && height && (width !== size?.width || height !== size.height)) setSize({ width, height });
  }
  return [size, onLayout] as const;
}
