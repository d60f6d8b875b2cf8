import { type ReactNode, useEffect, useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Platform,
  RefreshControl,
  ScrollView,
  StyleSheet,
  View,
} from 'react-native';

export interface SwipePagerProps {
  horizontal?: boolean;
  /** Height of a page, or its width in a horizontal pager. */
  pageSize: number;
  count: number;
  /** The current page. A change to the next or previous one is animated, others are not. */
  index: number;
  onIndexChange: (index: number) => void;
  isLocked?: boolean;
  /** Called when the user pulls down the first page. */
  onRefresh?: () => void;
  /** Shown when the user swipes beyond the last page. */
  footer?: ReactNode;
  footerSize?: number;
  /** The rendered pages, each positioned by itself at `pageSize` times its index. */
  children: ReactNode;
}

/** Share of a page that must be visible for it to become the current one. */
const SHARE_IN_VIEW = 0.8;

/** Added to the snap interval. Android rounds it down, so a tiny rounding error would cost a whole pixel. */
const SNAP_RESERVE = Platform.OS === 'android' ? 0.01 : 0;

/** The pager's actions for screen readers: a swipe up opens the next page, a swipe down the previous one. */
const TURNS = [{ name: 'increment' }, { name: 'decrement' }];

/** A pager that moves by exactly one page with each swipe. */
export function SwipePager(props: SwipePagerProps) {
  const { horizontal, pageSize, count, index, onIndexChange, isLocked, onRefresh, footer, footerSize = 0 } = props;
  const scroller = useRef<ScrollView>(null);
  /** The page to which the pager or the user has scrolled last; the effect below does not scroll to it again. */
  const shown = useRef({ index, pageSize });
  /** Whether the pager is still scrolling to a new `index`. The pages that it passes are not reported. */
  const isOnItsWay = useRef(false);
  const [firstOffset] = useState(horizontal ? { x: index * pageSize, y: 0 } : { x: 0, y: index * pageSize });

  useEffect(() => {
    const before = shown.current;
    if (before.index === index && before.pageSize === pageSize) return;
    shown.current = { index, pageSize };
    // Only if the pager has to scroll, as scroll events reset it.
    isOnItsWay.current = before.index * before.pageSize !== index * pageSize;
    const animated = before.pageSize === pageSize && Math.abs(before.index - index) === 1;
    scroller.current?.scrollTo({ [horizontal ? 'x' : 'y']: index * pageSize, animated });
  }, [index, pageSize, horizontal]);

  function follow({ nativeEvent: { contentOffset } }: NativeSyntheticEvent<NativeScrollEvent>) {
    const place = (horizontal ? contentOffset.x : contentOffset.y) / pageSize;
    const nearest = Math.min(Math.max(Math.round(place), 0), count - 1);
    const isInView = Math.abs(place - nearest) <= 1 - SHARE_IN_VIEW;
    if (!isInView) return;
    if (nearest === shown.current.index) isOnItsWay.current = false;
    else if (!isOnItsWay.current) {
      shown.current = { index: nearest, pageSize };
      onIndexChange(nearest);
    }
  }

  function turn(step: 1 | -1) {
    const next = index + step;
    if (next >= 0 && next < count) onIndexChange(next);
  }

  // On Android the refresh control wraps the pages, so adding or removing it later would mount them again.
  const hasControl = Platform.OS === 'android' ? !horizontal : !!onRefresh;
  const control = (
    <RefreshControl
      enabled={!!onRefresh}
      refreshing={false}
      onRefresh={onRefresh}
      tintColor="#F85959"
      colors={['#F85959']}
    />
  );

  return (
    <ScrollView
      ref={scroller}
      horizontal={horizontal}
      contentOffset={firstOffset}
      // Unlike `pagingEnabled`, a snap interval lets the footer stay in view.
      snapToInterval={pageSize + SNAP_RESERVE}
      disableIntervalMomentum
      // Without this, an outer pager would take every swipe on Android.
      nestedScrollEnabled
      decelerationRate="fast"
      scrollEnabled={!isLocked}
      scrollsToTop={false}
      showsVerticalScrollIndicator={false}
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      scrollEventThrottle={16}
      onScrollBeginDrag={() => (isOnItsWay.current = false)}
      onScroll={follow}
      refreshControl={hasControl ? control : undefined}
    >
      <View style={horizontal ? { width: count * pageSize } : { height: count * pageSize }}>
        {!horizontal && (
          <View
            accessible
            accessibilityRole="adjustable"
            accessibilityLabel="翻頁"
            accessibilityValue={{ text: `${index + 1}` }}
            accessibilityActions={TURNS}
            onAccessibilityAction={({ nativeEvent }) => turn(nativeEvent.actionName === 'increment' ? 1 : -1)}
            style={[styles.turner, { top: index * pageSize }]}
          />
        )}
        {props.children}
      </View>
      {!!footer && <View style={{ height: footerSize }}>{footer}</View>}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  turner: { position: 'absolute', left: 0, right: 0, height: 44, pointerEvents: 'none' },
});
