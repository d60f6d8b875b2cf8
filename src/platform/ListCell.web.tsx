import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import { type LayoutChangeEvent, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';

const reports = new WeakMap<Element, () => void>();
const sizes = new ResizeObserver((entries) => entries.forEach(({ target }) => reports.get(target)?.()));

/** Measures itself while the layout is fresh: a view's own `onLayout` does so later, and walks up the whole page twice. */
export function ListCell({ style, onLayout, children }: ViewProps) {
  const cell = useRef<View>(null);
  const report = useEffectEvent(({ offsetLeft: x, offsetTop: y, offsetWidth, offsetHeight }: HTMLElement) => {
    const layout = { x, y, width: offsetWidth, height: offsetHeight };
    onLayout?.({ nativeEvent: { layout } } as LayoutChangeEvent);
  });
  useLayoutEffect(() => {
    const node = cell.current as unknown as HTMLElement;
    reports.set(node, () => report(node));
    sizes.observe(node);
    return () => sizes.unobserve(node);
  }, []);

  return (
    <View ref={cell} style={[styles.cell, style]}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  // Without this promise the browser paints all rows again whenever one comes or goes. The margin is for shadows.
  cell: { contain: 'content', overflowClipMargin: '24px' } as ViewStyle,
});
