import {
  type ReactNode,
  type Ref,
  startTransition,
  useDeferredValue,
  useEffect,
  useEffectEvent,
  useRef,
  useState,
} from 'react';
import { StyleSheet, View } from 'react-native';
import { DotIndicator } from '#/components';
import { SwipePager } from '#/platform/views/SwipePager';
import { useDebounce } from '#/utils/hooks/hooks';
import type { Size } from '#/utils/hooks/useSize';
import { FOOTER_HEIGHT } from './PagerFooter';
import type { usePosition } from './usePosition';

export type PlaySwitch = (isPlaying: boolean) => void;

/** Props that a pager passes to each page. */
export interface PageProps extends Size {
  isCurrent: boolean;
  /** Moves to the next page; does nothing on the last one. */
  goToNext: () => void;
  /** With this ref, a swipe starts and stops videos directly, before React renders. */
  switchRef?: Ref<PlaySwitch>;
  /** Has to be called when the page opens or closes a sheet. */
  onCommentStatus: (hasSheet: boolean) => void;
}

export interface PagesProps<Row> {
  rows: readonly Row[];
  keyOf: (row: Row) => string;
  renderPage: (row: Row, page: PageProps) => ReactNode;
  /** Index of the first page to show. */
  start?: number;
  /** Number of pages before the end at which `onEndReached` is called. */
  loadAhead?: number;
  onEndReached?: () => void;
  onRefresh?: () => void;
  /** Called when a page opens or closes a sheet. */
  onCommentStatus?: (hasSheet: boolean) => void;
}

export const LOAD_AHEAD = 3;

/** Milliseconds between a swipe and the creation of the next player, so as not to delay the video that is starting. */
const PREPARE_DELAY = 250;

/** The pages of a video pager; only the current one and its neighbours are rendered. */
export function Pages<Row>({
  rows,
  keyOf,
  renderPage,
  position: { index, goTo },
  loadAhead = LOAD_AHEAD,
  onEndReached,
  onRefresh,
  onCommentStatus,
  size,
  footer,
}: PagesProps<Row> & { size: Size; footer: ReactNode; position: ReturnType<typeof usePosition> }) {
  const settled = useDeferredValue(useDebounce(index, PREPARE_DELAY));
  // Follows the index with a delay, unless the current page would be missing until then.
  const middle = Math.abs(settled - index) <= 1 ? settled : index;
  const first = Math.max(middle - 1, 0);
  const end = middle + 2;
  /** The places before and behind the rendered pages, which quick swipes may reach: they show a spinner. */
  const waiting = [first - 1, end].filter((place) => place >= 0 && place < rows.length);
  const goToNext = () => goTo(index + 1);

  const previous = useRef<PlaySwitch>(null);
  const current = useRef<PlaySwitch>(null);
  const next = useRef<PlaySwitch>(null);
  // The new page is rendered as a transition, so as not to delay the animation and the video's first frames.
  const swipeTo = (target: number) =>
    startTransition(() => {
      next.current?.(target === index + 1);
      previous.current?.(target === index - 1);
      current.current?.(target === index);
      goTo(target);
    });

  const [hasSheet, setHasSheet] = useState(false);
  function noteSheet(isOpen: boolean) {
    setHasSheet(isOpen);
    onCommentStatus?.(isOpen);
  }

  const isNearEnd = index >= rows.length - loadAhead;
  const askForMore = useEffectEvent(() => onEndReached?.());
  useEffect(() => {
    if (isNearEnd) askForMore();
  }, [isNearEnd, index, rows.length]);

  return (
    <SwipePager
      pageSize={size.height}
      count={rows.length}
      index={index}
      onIndexChange={swipeTo}
      onRefresh={onRefresh}
      footer={!hasSheet && footer}
      footerSize={FOOTER_HEIGHT}
    >
      {rows.slice(first, end).map((row, offset) => {
        const place = first + offset;
        const isCurrent = place === index;
        // None for a page two places away, which is still rendered right after a swipe.
        const switchRef = [previous, current, next][place - index + 1];
        return (
          <View
            key={keyOf(row)}
            testID={isCurrent ? 'current-page' : undefined}
            aria-hidden={!isCurrent}
            style={[styles.page, size, { top: place * size.height }]}
          >
            {renderPage(row, { ...size, isCurrent, switchRef, goToNext, onCommentStatus: noteSheet })}
          </View>
        );
      })}
      {waiting.map((place) => (
        <View key={place} aria-hidden style={[styles.page, styles.waiting, size, { top: place * size.height }]}>
          <DotIndicator />
        </View>
      ))}
    </SwipePager>
  );
}

const styles = StyleSheet.create({
  page: { position: 'absolute', left: 0, overflow: 'hidden' },
  waiting: { alignItems: 'center', justifyContent: 'center' },
});
