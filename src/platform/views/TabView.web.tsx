import { type ReactNode, useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { Animated, Easing, Keyboard, type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import type { Route } from 'react-native-tab-view';
import { SLIDE, stepOfDrag } from './swipes';
import type { TabViewProps } from './TabView';
import { watchSwipes } from './watchSwipes.web';

const ANIMATION = { duration: SLIDE.duration, easing: Easing.bezier(...SLIDE.curve), useNativeDriver: false };

interface SceneProps {
  width: number;
  isFocused: boolean;
  /** Whether the page is in view, comes into view with a swipe or is to be loaded early. It is then mounted for good. */
  isNear: boolean;
  isLazy: boolean;
  placeholder: ReactNode;
  render: () => ReactNode;
}

function Scene({ width, isFocused, isNear, isLazy, placeholder, render }: SceneProps) {
  const [isMounted, setMounted] = useState(isNear);
  if (isNear && !isMounted) setMounted(true);
  useEffect(() => {
    if (isLazy || isMounted) return;
    // The first page is drawn before the others.
    const timer = setTimeout(() => setMounted(true));
    return () => clearTimeout(timer);
  }, [isLazy, isMounted]);
  return (
    <View aria-hidden={!isFocused} style={[styles.frame, { width }]}>
      {isMounted ? render() : placeholder}
    </View>
  );
}

/**
 * The pages turn by the same swipes as short videos: in browsers the package loses a swipe when the page changes
 * meanwhile, and takes those of rows inside the page.
 * After a swipe, the pages slide to `targetPage`. Then that page is selected, and `index` follows. After a press on a
 * tab, `index` changes first, and the pages follow. A new drag or `index` ends a slide, which then selects nothing.
 */
export function TabView<Tab extends Route>({
  navigationState: { index, routes },
  initialLayout,
  lazy = false,
  lazyPreloadDistance = 0,
  swipeEnabled = true,
  style,
  onIndexChange,
  onSwipeStart,
  renderLazyPlaceholder,
  renderScene,
  renderTabBar,
}: TabViewProps<Tab>) {
  const [width, setWidth] = useState(initialLayout?.width ?? 0);
  const track = useRef<View>(null);
  /** The page in view; fractional while the pages move. */
  const [position] = useState(() => new Animated.Value(index));
  /** The pages that the current swipe has brought into view. */
  const [entered, setEntered] = useState<readonly number[]>([]);
  /** The page in view, or the one that slides into view. */
  const targetPage = useRef(index);
  /** The page selected last. On a busy phone, `targetPage` may be a swipe further before the `index` prop follows. */
  const selectedPage = useRef(index);
  const dragStart = useRef<number>(undefined);

  const within = (place: number) => Math.min(Math.max(place, 0), routes.length - 1);
  const enter = (page: number) => setEntered((pages) => (pages.includes(page) ? pages : [...pages, page]));
  const select = useEffectEvent((page: number) => {
    selectedPage.current = page;
    setEntered([]);
    if (page !== index) onIndexChange(page);
  });
  const slideTo = useEffectEvent((page: number) => {
    targetPage.current = page;
    Animated.timing(position, { ...ANIMATION, toValue: page }).start(({ finished }) => finished && select(page));
  });
  const onDrag = useEffectEvent((distance: number) => {
    if (dragStart.current === undefined) {
      // The callback runs at once, so `dragStart` is set for the lines below.
      position.stopAnimation((place) => (dragStart.current = place));
      onSwipeStart?.();
    }
    const place = within(dragStart.current! + distance / width);
    enter(Math.floor(place));
    enter(Math.ceil(place));
    position.setValue(place);
  });
  const onRelease = useEffectEvent((distance: number, speed: number) => {
    dragStart.current = undefined;
    const page = within(targetPage.current + stepOfDrag(distance, speed, width));
    // A drag that began during a slide may not have reached this page yet.
    enter(page);
    slideTo(page);
  });

  useLayoutEffect(() => {
    if (selectedPage.current !== index) slideTo(index);
    selectedPage.current = index;
  }, [index]);
  // On phones, the package hides the keyboard, too.
  useEffect(() => Keyboard.dismiss(), [index]);
  useEffect(() => {
    const frame = track.current as unknown as HTMLElement;
    if (swipeEnabled) return watchSwipes(frame, true, { hasLists: true, onDrag, onRelease });
  }, [swipeEnabled]);

  // Behind another screen the view has no size, but its pages keep theirs.
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => layout.width > 0 && setWidth(layout.width);
  return (
    <View style={[styles.frame, style]} onLayout={measure}>
      {renderTabBar({ position })}
      <Animated.View
        ref={track}
        style={[
          styles.track,
          { width: routes.length * width, transform: [{ translateX: Animated.multiply(position, -width) }] },
        ]}
      >
        {routes.map((route, page) => (
          <Scene
            key={route.key}
            width={width}
            isFocused={page === index}
            isNear={Math.abs(page - index) <= lazyPreloadDistance || entered.includes(page)}
            isLazy={lazy}
            placeholder={renderLazyPlaceholder?.({ route })}
            render={() => renderScene({ route })}
          />
        ))}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, overflow: 'hidden' },
  track: { flex: 1, flexDirection: 'row' },
});
