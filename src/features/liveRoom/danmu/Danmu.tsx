import { type Ref, useEffectEvent, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { moderateScale, scalePx, windowHeight } from '#/theme';
import { useEndInView } from '../useEndInView';
import { useThrottledState } from '../useThrottledState';
import { Banners, useBanner } from './Banners';
import { DanmuRow } from './DanmuRow';
import { type DanmuLine, type GiftLine, welcomeLine } from './lines';

/** A list that keeps only its last `limit` entries, and the functions that append one or several, and clear it. */
function useLimitArray<Item>(limit = 100, initial: readonly Item[] = []) {
  const [list, update] = useThrottledState(initial.slice(-limit));
  const append = (more: Item | Item[]) => update((kept) => kept.concat(more).slice(-limit));
  const clear = () => update(() => []);
  return [list, append, clear] as const;
}

export interface DanmuHandle {
  pushDanmu(line: DanmuLine): void;
  clear(): void;
  pushDanmuHistory(lines: DanmuLine[]): void;
  /** Adds the welcome message. */
  pushDanmuSysMsg(): void;
  pushEnter(viewer: { name?: string }): void;
  pushGift(gift: GiftLine): void;
  returnToEnd(): void;
}

export interface DanmuProps {
  /** The anchor's name and user ID. */
  userName?: string;
  userId?: number;
  ref?: Ref<DanmuHandle>;
}

const KEPT_LINES = 50;

/** Maximum height of the chat; lower in small windows, so that it does not cover pinned products or the middle. */
const MAX_HEIGHT = Math.min(moderateScale(280), windowHeight * 0.34);
const GAP = Math.round(scalePx(10));

/** The height of the newest rows that fit, so that none is cut off at the top. `isFull`: earlier ones do not fit. */
function fitRows(rowHeights: readonly number[]) {
  let height = 0;
  for (const rowHeight of [...rowHeights].reverse()) {
    const taller = height ? height + GAP + rowHeight : rowHeight;
    // If the newest row alone exceeds the maximum height, it gets all of that.
    if (taller > MAX_HEIGHT) return { isFull: true, maxHeight: height || MAX_HEIGHT };
    height = taller;
  }
  return { isFull: false, maxHeight: MAX_HEIGHT };
}

/** Fits the list to whole rows. A new row is drawn first and then reports its height; until then it counts as 0. */
function useRowHeights(rows: readonly { id: number }[]) {
  const [heights, setHeights] = useState<ReadonlyMap<number, number>>(new Map());
  return {
    ...fitRows(rows.map(({ id }) => heights.get(id) ?? 0)),
    isMeasured: rows.every(({ id }) => heights.has(id)),
    setRowHeight(id: number, height: number) {
      const isInList = ([knownId]: [number, number]) => knownId >= rows[0]!.id;
      setHeights((known) => new Map([...known].filter(isInList)).set(id, height));
    },
  };
}

/** The chat over a live video, with banners for entries and gifts above it. */
export function Danmu({ userName = '', userId, ref }: DanmuProps) {
  const [rows, append, clear] = useLimitArray<{ id: number; line: DanmuLine }>(KEPT_LINES);
  const [viewer, pushEnter] = useBanner<{ name?: string }>();
  const [gift, pushGift] = useBanner<GiftLine>();
  const lastId = useRef(0);
  const { list, handleNewLines, returnToEnd, listener } = useEndInView();
  const { isFull, maxHeight, isMeasured, setRowHeight } = useRowHeights(rows);

  const toRow = (line: DanmuLine) => ({ id: (lastId.current += 1), line });
  useImperativeHandle(ref, () => ({
    pushDanmu: (line) => append(toRow(line)),
    clear,
    pushDanmuHistory: (lines) => append(lines.map(toRow)),
    pushDanmuSysMsg: () => append(toRow(welcomeLine(userName))),
    pushEnter,
    pushGift,
    returnToEnd,
  }));

  // The list scrolls once the height of a new message is known. Earlier, the top line would be cut for a moment.
  // `onContentSizeChange` cannot do this: it is not called when the message replaces an equally high one in a full list.
  const follow = useEffectEvent(() => handleNewLines(isMeasured));
  useLayoutEffect(() => follow(), [rows, isFull, maxHeight, isMeasured]);

  return (
    <View pointerEvents="box-none" style={[styles.danmu, isFull && styles.full]}>
      <Banners viewerName={viewer?.name} gift={gift} />
      <ScrollView
        {...listener}
        ref={list}
        role="log"
        accessibilityLabel="彈幕"
        showsVerticalScrollIndicator={false}
        style={{ maxHeight }}
        contentContainerStyle={styles.rows}
      >
        {rows.map(({ id, line }) => (
          <DanmuRow
            key={id}
            line={line}
            isAnchor={line.userId === userId}
            onHeight={(height) => setRowHeight(id, height)}
          />
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  danmu: { flexShrink: 1, justifyContent: 'space-between' },
  /** Keeps the banners in place while the list shows a few points more or less with each message. */
  full: { height: MAX_HEIGHT },
  rows: { alignItems: 'flex-start', gap: GAP },
});
