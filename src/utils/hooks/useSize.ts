import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

export interface Size {
  width: number;
  height: number;
}

/** Measures the view that gets the returned `onLayout`. While a view is hidden, its last size is kept. */
export function useSize() {
  const [size, setSize] = useState<Size>();
  function onLayout({ nativeEvent: { layout } }: LayoutChangeEvent) {
    const { width, height } = layout;
    if (width && height && (width !== size?.width || height !== size.height)) setSize({ width, height });
  }
  return [size, onLayout] as const;
}
