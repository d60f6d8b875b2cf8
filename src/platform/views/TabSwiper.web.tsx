import { type ReactElement, type ReactNode, useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { Animated, Easing, Keyboard, StyleSheet, type View } from 'react-native';
import type { NavigationState, Route, SceneRendererProps } from 'react-native-tab-view';
import { stepOfDrag } from './swipes';
import { watchSwipes } from './watchSwipes.web';

const SLIDE = { duration: 260, easing: Easing.bezier(0.2, 0.8, 0.3, 1), useNativeDriver: false };

type EnterListener = (page: number) => void;

interface TabSwiperProps {
  layout: { width: number };
  navigationState: NavigationState<Route>;
  swipeEnabled: boolean;
  onIndexChange: (index: number) => void;
  onSwipeStart?: () => void;
  children: (
    pager: Pick<SceneRendererProps, 'position' | 'jumpTo'> & {
      /** The listener mounts a page that a swipe brings into view. */
      addEnterListener: (listener: EnterListener) => () => void;
      render: (pages: ReactNode) => ReactNode;
    },
  ) => ReactElement;
}

/** Moves the pages of `react-native-tab-view` in browsers; `tools/slimmer` replaces the package's own adapter by it. */
export function PanResponderAdapter({
  layout: { width },
  navigationState: { index, routes },
  swipeEnabled,
  onIndexChange,
  onSwipeStart,
  children,
}: TabSwiperProps) {
  const sheet = useRef<View>(null);
  /** The page in view; fractional while the pages move. */
  const [position] = useState(() => new Animated.Value(index));
  const [enterListeners] = useState(() => new Set<EnterListener>());
  /** The page in view, or the one that slides into view. */
  const goal = useRef(index);
  /** The page selected last. On a busy phone the next swipe may begin before the `index` prop follows. */
  const selected = useRef(index);
  /** The position at the beginning of a drag. */
  const start = useRef<number>(undefined);

  const within = (place: number) => Math.min(Math.max(place, 0), routes.length - 1);
  const enter = (page: number) => enterListeners.forEach((listener) => listener(page));
  const select = useEffectEvent((page: number) => {
    selected.current = page;
    onIndexChange(page);
  });
  const slideTo = useEffectEvent((page: number) => {
    goal.current = page;
    Animated.timing(position, { ...SLIDE, toValue: page }).start(({ finished }) => finished && select(page));
  });
  const onDrag = useEffectEvent((distance: number) => {
    if (start.current === undefined) {
      position.stopAnimation((place) => (start.current = place));
      onSwipeStart?.();
    }
    const place = within((start.current ?? index) + distance / width);
    enter(Math.floor(place));
    enter(Math.ceil(place));
    position.setValue(place);
  });
  const onRelease = useEffectEvent((distance: number, speed: number) => {
    start.current = undefined;
    const page = within(goal.current + stepOfDrag(distance, speed, width));
    enter(page);
    slideTo(page);
  });

  useLayoutEffect(() => {
    if (selected.current !== index) slideTo(index);
    selected.current = index;
  }, [index]);
  useEffect(() => Keyboard.dismiss(), [index]);
  useEffect(() => {
    const frame = sheet.current as unknown as HTMLElement;
    if (swipeEnabled) return watchSwipes(frame, true, { onDrag, onRelease }, true);
  }, [swipeEnabled]);

  return children({
    position,
    jumpTo: (key) => onIndexChange(routes.findIndex((route) => route.key === key)),
    addEnterListener: (listener) => {
      enterListeners.add(listener);
      return () => void enterListeners.delete(listener);
    },
    render: (pages) => (
      <Animated.View
        ref={sheet}
        style={[
          styles.sheet,
          { width: routes.length * width, transform: [{ translateX: Animated.multiply(position, -width) }] },
        ]}
      >
        {pages}
      </Animated.View>
    ),
  });
}

const styles = StyleSheet.create({ sheet: { flex: 1, flexDirection: 'row' } });
