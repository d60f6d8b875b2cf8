import { type ReactNode, useState } from 'react';
import { Animated, type ScrollViewProps, StyleSheet } from 'react-native';
import { type ListPart, partsOf } from './parts';

/** Props that make parts of a phone's list header sticky; `undefined` without such parts. */
export function useStickyHeader(header: ListPart, sticky: readonly number[], onScroll: ScrollViewProps['onScroll']) {
  const [scrollY] = useState(() => new Animated.Value(0));
  const parts = sticky.length > 0 && partsOf(header);
  if (!parts) return undefined;
  return {
    ListHeaderComponent: <StickyParts parts={parts} sticky={sticky} scrollY={scrollY} />,
    ListHeaderComponentStyle: styles.inFront,
    // Android would remove the whole header once it is scrolled out, including its sticky part, which is still visible.
    removeClippedSubviews: false,
    onScroll: Animated.event([{ nativeEvent: { contentOffset: { y: scrollY } } }], {
      useNativeDriver: true,
      listener: onScroll,
    }),
  };
}

interface StickyPartsProps {
  parts: ReactNode[];
  sticky: readonly number[];
  scrollY: Animated.Value;
}

function StickyParts({ parts, sticky, scrollY }: StickyPartsProps) {
  const [tops, setTops] = useState<Record<number, number>>({});
  return parts.map((part, position) => {
    if (!sticky.includes(position)) return part;
    const next = sticky[sticky.indexOf(position) + 1];
    return (
      <StickyPart
        key={position}
        scrollY={scrollY}
        top={tops[position] ?? 0}
        nextTop={next === undefined ? undefined : tops[next]}
        onMeasured={(top) => setTops((known) => ({ ...known, [position]: top }))}
      >
        {part}
      </StickyPart>
    );
  });
}

interface StickyPartProps {
  scrollY: Animated.Value;
  top: number;
  /** Position of the next sticky part, which pushes this one up; undefined until it is measured. */
  nextTop?: number;
  onMeasured: (top: number) => void;
  children: ReactNode;
}

function StickyPart({ scrollY, top, nextTop, onMeasured, children }: StickyPartProps) {
  const [height, setHeight] = useState(0);
  const isPushed = nextTop !== undefined;
  /** How far this part stays before the next one pushes it away. The 1 keeps the range below from being empty. */
  const distance = isPushed ? Math.max(nextTop - top - height, 0) + 1 : 1;
  const translateY = scrollY.interpolate({
    inputRange: [top, top + distance],
    outputRange: [0, distance],
    extrapolateLeft: 'clamp',
    extrapolateRight: isPushed ? 'clamp' : 'extend',
  });
  return (
    <Animated.View
      style={[styles.inFront, { transform: [{ translateY }] }]}
      onLayout={({ nativeEvent: { layout } }) => {
        setHeight(layout.height);
        onMeasured(layout.y);
      }}
    >
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({ inFront: { zIndex: 1 } });
