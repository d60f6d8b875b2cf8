import { type CSSProperties, useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { ActivityIndicator } from 'react-native';
import type { SwipePagerProps } from './SwipePager';
import { resisted, SLIDE, type Step, stepOfDrag } from './swipes';
import { SLIDERS_AND_FIELDS } from './touch.web';
import { watchSwipes } from './watchSwipes.web';

const TRANSITION = `transform ${SLIDE.duration}ms cubic-bezier(${SLIDE.curve.join()})`;
/** Distance in px that the first page must be pulled down to refresh it. */
const REFRESHING_PULL = 140;
const STEP_OF_KEY: Partial<Record<string, Step>> = { ArrowDown: 1, PageDown: 1, ArrowUp: -1, PageUp: -1 };

/** Moves the pages by script: browsers do not scroll by mouse drags, and one turn of the wheel would skip pages. */
export function SwipePager(props: SwipePagerProps) {
  const { pageSize, count, index, onIndexChange, isLocked, onRefresh, footer, footerSize = 0, children } = props;
  const isHorizontal = !!props.horizontal;
  const frame = useRef<HTMLDivElement>(null);
  const track = useRef<HTMLDivElement>(null);
  /** The visible page; after a swipe it changes before the `index` prop, as the animation does not wait for React. */
  const shown = useRef({ index, pageSize });
  const dragged = useRef(0);
  const [isPulled, setIsPulled] = useState(false);
  const [wantsFooter, setWantsFooter] = useState(false);
  const showsFooter = wantsFooter && !!footer && index === count - 1;
  // Once out of view, the footer does not return by itself.
  if (wantsFooter && !showsFooter) setWantsFooter(false);
  const hasPage = (page: number) => page >= 0 && page < count;

  const place = useEffectEvent((isSmooth: boolean) => {
    const page = shown.current.index;
    const distance = dragged.current;
    // After a swipe, `page` is ahead of `index`, and `showsFooter` still tells of the page before.
    const restingPlace = page * pageSize + (showsFooter && page === index ? footerSize : 0);
    const isBeyondEdge = !hasPage(page + Math.sign(distance));
    const offset = isBeyondEdge ? resisted(distance) : Math.min(Math.max(distance, -pageSize), pageSize);
    if (!track.current) return;
    Object.assign(track.current.style, {
      transition: isSmooth && !distance ? TRANSITION : '',
      transform: `translate${isHorizontal ? 'X' : 'Y'}(${-(restingPlace + offset)}px)`,
    });
  });
  const onStep = useEffectEvent((step: Step) => {
    if (step === 0) return;
    const next = shown.current.index + step;
    if (!hasPage(next)) return setWantsFooter(step === 1);
    shown.current = { index: next, pageSize };
    place(true);
    onIndexChange(next);
  });
  const onDrag = useEffectEvent((distance: number) => {
    dragged.current = distance;
    setIsPulled(!!onRefresh && shown.current.index === 0 && distance < 0);
    place(false);
  });
  const onRelease = useEffectEvent((distance: number, speed: number) => {
    dragged.current = 0;
    setIsPulled(false);
    // The page springs back, unless `onStep` turns it.
    place(true);
    if (shown.current.index === 0 && distance < -REFRESHING_PULL) onRefresh?.();
    onStep(stepOfDrag(distance, speed, pageSize));
  });

  useLayoutEffect(() => {
    const before = shown.current;
    shown.current = { index, pageSize };
    const isFirstTime = !track.current?.style.transform;
    // The same page is placed again when its footer comes or goes.
    place(!isFirstTime && before.pageSize === pageSize && Math.abs(before.index - index) <= 1);
  }, [index, pageSize, showsFooter]);
  const turnByKey = useEffectEvent(({ key, target }: KeyboardEvent) => {
    const step = STEP_OF_KEY[key];
    const dialog = document.activeElement?.closest('[role=dialog]');
    const isBehindDialog = dialog && !dialog.contains(frame.current);
    if (!step || isBehindDialog || !frame.current?.checkVisibility({ visibilityProperty: true })) return;
    if (!(target as Element).matches(SLIDERS_AND_FIELDS)) onStep(step);
  });
  useEffect(() => {
    if (isHorizontal || isLocked) return;
    document.addEventListener('keydown', turnByKey);
    return () => document.removeEventListener('keydown', turnByKey);
  }, [isHorizontal, isLocked]);
  useEffect(() => {
    if (frame.current && !isLocked) return watchSwipes(frame.current, isHorizontal, { onDrag, onRelease, onStep });
  }, [isHorizontal, isLocked]);

  return (
    <div ref={frame} style={{ ...styles.frame, touchAction: isHorizontal ? 'pan-y' : 'none' }}>
      <div ref={track} style={styles.track}>
        {isPulled && (
          <div style={styles.spinner}>
            <ActivityIndicator color="#F85959" />
          </div>
        )}
        {children}
        {!!footer && <div style={{ ...styles.footer, top: count * pageSize, height: footerSize }}>{footer}</div>}
      </div>
    </div>
  );
}

const styles = {
  // Unlike "hidden", "clip" prevents the browser from scrolling to a focused element.
  frame: { position: 'relative', flex: 1, overflow: 'clip', userSelect: 'none' },
  track: { position: 'absolute', inset: 0, willChange: 'transform' },
  spinner: { position: 'absolute', left: 0, right: 0, bottom: '100%', paddingBottom: 8 },
  footer: { position: 'absolute', left: 0, right: 0, display: 'flex', flexDirection: 'column' },
} satisfies Record<string, CSSProperties>;
