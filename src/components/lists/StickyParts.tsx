import { Children, Fragment, isValidElement, type ReactElement, type ReactNode, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';

interface StickyPartsProps {
  /** A list's header; only the children of a fragment can stick. */
  header: ReactElement;
  /** Positions of the children that stay at the top when the rows scroll on. */
  sticky: readonly number[];
  scrollY: Animated.Value;
}

export function StickyParts({ header, sticky, scrollY }: StickyPartsProps) {
  const [tops, setTops] = useState<Record<number, number>>({});
  if (header.type !== Fragment) return header;
  const { children } = header.props as { children?: ReactNode };
  return Children.toArray(children).map((part, position) => {
    if (!sticky.includes(position) || !isValidElement(part)) return part;
    const next = sticky[sticky.indexOf(position) + 1];
    return (
      <StickyPart
        key={part.key}
        scrollY={scrollY}
        top={tops[position] ?? 0}
        nextTop={next === undefined ? undefined : tops[next]}
        onTop={(top) => setTops((known) => ({ ...known, [position]: top }))}
      >
        {part}
      </StickyPart>
    );
  });
}

interface StickyPartProps {
  scrollY: Animated.Value;
  top: number;
  /** Where the next sticky part lies; it pushes this one away. */
  nextTop?: number;
  onTop: (top: number) => void;
  children: ReactNode;
}

function StickyPart({ scrollY, top, nextTop, onTop, children }: StickyPartProps) {
  const [height, setHeight] = useState(0);
  const way = nextTop === undefined ? undefined : Math.max(nextTop - top - height, 0);
  const translateY = scrollY.interpolate(
    way === undefined
      ? { inputRange: [top, top + 1], outputRange: [0, 1], extrapolateLeft: 'clamp' }
      : { inputRange: [top, top + way + 1], outputRange: [0, way + 1], extrapolate: 'clamp' },
  );
  return (
    <Animated.View
      style={[styles.part, { transform: [{ translateY }] }]}
      onLayout={({ nativeEvent: { layout } }) => {
        setHeight(layout.height);
        onTop(layout.y);
      }}
    >
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({ part: { zIndex: 1 } });
