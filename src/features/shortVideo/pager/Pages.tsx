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
import { usePosition } from './usePosition';

export type PlaySwitch = (isPlaying: boolean) => void;

/** What a page learns from its pager. */
export interface PagePlace extends Size {
  isCurrent: boolean;
  /** Moves on to the next page, if there is one. */
  goToNext: () => void;
  /** For what starts and stops the page's picture: a swipe calls that first, before anything is drawn anew. */
  switchRef?: Ref<PlaySwitch>;
  /** The page opens or closes a sheet. */
  onCommentStatus: (hasSheet: boolean) => void;
}

export interface PagesProps<Row> {
  rows: readonly Row[];
  keyOf: (row: Row) => string;
  renderPage: (row: Row, place: PagePlace) => ReactNode;
  /** The page that is in front at first. */
  start?: number;
  /** More is asked for when one of so many last pages is in front. */
  loadAhead?: number;
  onEndReached?: () => void;
  onRefresh?: () => void;
  /** What lies around the pager makes way for a page's sheet. */
  onCommentStatus?: (hasSheet: boolean) => void;
}

/** The player of the page after next is built so many milliseconds after a swipe, when the new picture moves. */
const PREPARE_DELAY = 250;

/** Draws the page in front and its two neighbours, however long the list. */
export function Pages<Row>({
  rows,
  keyOf,
  renderPage,
  start,
  loadAhead = 3,
  onEndReached,
  onRefresh,
  size,
  footer,
  ...listeners
}: PagesProps<Row> & { size: Size; footer: ReactNode }) {
  const [index, goTo] = usePosition(rows.map(keyOf), start);
  const settled = useDeferredValue(useDebounce(index, PREPARE_DELAY));
  const middle = Math.abs(settled - index) <= 1 ? settled : index;
  const first = Math.max(middle - 1, 0);
  /** Where quick swipes arrive before there is a page. */
  const waiting = [first - 1, middle + 2].filter((place) => place in rows);
  const goToNext = () => goTo(index + 1);

  const previous = useRef<PlaySwitch>(null);
  const current = useRef<PlaySwitch>(null);
  const next = useRef<PlaySwitch>(null);
  // As a transition the drawing leaves room for the first frames of the slide and of the video.
  const swipeTo = (target: number) =>
    startTransition(() => {
      next.current?.(target === index + 1);
      previous.current?.(target === index - 1);
      current.current?.(target === index);
      goTo(target);
    });

  const [hasSheet, setHasSheet] = useState(false);
  function onCommentStatus(isOpen: boolean) {
    setHasSheet(isOpen);
    listeners.onCommentStatus?.(isOpen);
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
      {rows.slice(first, middle + 2).map((row, offset) => {
        const distance = first + offset - index;
        const isCurrent = distance === 0;
        const switchRef = [previous, current, next][distance + 1];
        return (
          <View
            key={keyOf(row)}
            testID={isCurrent ? 'current-page' : undefined}
            aria-hidden={!isCurrent}
            style={[styles.page, size, { top: (first + offset) * size.height }]}
          >
            {renderPage(row, { ...size, isCurrent, switchRef, goToNext, onCommentStatus })}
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
