import { type ReactNode, useEffect, useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Platform,
  RefreshControl,
  ScrollView,
  View,
} from 'react-native';

export interface SwipePagerProps {
  horizontal?: boolean;
  /** The height of a page, or its width if the pager is horizontal. */
  pageSize: number;
  count: number;
  /** A change by one slides, any other jumps. */
  index: number;
  onIndexChange: (index: number) => void;
  isLocked?: boolean;
  /** The first page was pulled down. */
  onRefresh?: () => void;
  /** Shown by a swipe beyond the last page. */
  footer?: ReactNode;
  footerSize?: number;
  /** The rendered pages. Each has to position itself at `pageSize` times its index. */
  children: ReactNode;
}

/** A page becomes the current one when this share of it is visible. */
const SHARE_IN_VIEW = 0.8;

/** A pager that moves by one page with each swipe. */
export function SwipePager({
  horizontal = false,
  pageSize,
  count,
  index,
  onIndexChange,
  isLocked,
  onRefresh,
  footer,
  footerSize = 0,
  children,
}: SwipePagerProps) {
  const scroller = useRef<ScrollView>(null);
  const shown = useRef({ index, pageSize });
  const isUserMoving = useRef(false);
  const [firstOffset] = useState(horizontal ? { x: index * pageSize, y: 0 } : { x: 0, y: index * pageSize });

  useEffect(() => {
    const before = shown.current;
    if (before.index === index && before.pageSize === pageSize) return;
    shown.current = { index, pageSize };
    isUserMoving.current = false;
    const animated = before.pageSize === pageSize && Math.abs(before.index - index) === 1;
    scroller.current?.scrollTo({ [horizontal ? 'x' : 'y']: index * pageSize, animated });
  }, [index, pageSize, horizontal]);

  function follow({ nativeEvent: { contentOffset } }: NativeSyntheticEvent<NativeScrollEvent>) {
    const place = (horizontal ? contentOffset.x : contentOffset.y) / pageSize;
    const nearest = Math.min(Math.max(Math.round(place), 0), count - 1);
    const isInView = Math.abs(place - nearest) <= 1 - SHARE_IN_VIEW;
    if (!isUserMoving.current || !isInView || nearest === shown.current.index) return;
    shown.current = { index: nearest, pageSize };
    onIndexChange(nearest);
  }

  // On Android the control wraps the pages, so removing it would mount them again.
  const hasControl = Platform.OS === 'android' ? !horizontal : !!onRefresh;
  const control = <RefreshControl enabled={!!onRefresh} refreshing={false} onRefresh={onRefresh} tintColor="#fff" />;

  return (
    <ScrollView
      ref={scroller}
      horizontal={horizontal}
      contentOffset={firstOffset}
      // Unlike plain paging, an interval lets the footer come to rest in view.
      snapToInterval={pageSize}
      disableIntervalMomentum
      // Otherwise on Android an outer pager would take every swipe.
      nestedScrollEnabled
      decelerationRate="fast"
      scrollEnabled={!isLocked}
      scrollsToTop={false}
      showsVerticalScrollIndicator={false}
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      scrollEventThrottle={16}
      onScrollBeginDrag={() => (isUserMoving.current = true)}
      onScroll={follow}
      refreshControl={hasControl ? control : undefined}
    >
      <View style={horizontal ? { width: count * pageSize } : { height: count * pageSize }}>{children}</View>
      {!!footer && <View style={{ height: footerSize }}>{footer}</View>}
    </ScrollView>
  );
}
