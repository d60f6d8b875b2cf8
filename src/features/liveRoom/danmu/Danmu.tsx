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

/** The height of the newest rows that fit, so that none is cut off at the top; undefined while all of them fit. */
function heightThatFits(rowHeights: readonly number[]) {
  let height = 0;
  for (const rowHeight of [...rowHeights].reverse()) {
    const taller = height ? height + GAP + rowHeight : rowHeight;
    if (taller > MAX_HEIGHT) return height || MAX_HEIGHT;
    height = taller;
  }
  return undefined;
}

/** The chat over a live video, with banners for entries and gifts above it. */
export function Danmu({ userName = '', userId, ref }: DanmuProps) {
  const [rows, append, clear] = useLimitArray<{ id: number; line: DanmuLine }>(KEPT_LINES);
  const [viewer, pushEnter] = useBanner<{ name?: string }>();
  const [gift, pushGift] = useBanner<GiftLine>();
  const lastId = useRef(0);
  const { list, showNewest, returnToEnd, listener } = useEndInView();
  const [heights, setHeights] = useState<ReadonlyMap<number, number>>(new Map());
  const fullHeight = heightThatFits(rows.map(({ id }) => heights.get(id) ?? 0));
  const isMeasured = rows.every(({ id }) => heights.has(id));

  useImperativeHandle(ref, () => {
    function toRow(line: DanmuLine) {
      lastId.current += 1;
      return { id: lastId.current, line };
    }
    return {
      pushDanmu: (line) => append(toRow(line)),
      clear,
      pushDanmuHistory: (lines) => append(lines.map(toRow)),
      pushDanmuSysMsg: () => append(toRow(welcomeLine(userName))),
      pushEnter,
      pushGift,
      returnToEnd,
    };
  });

  // The list scrolls once the height of a new message is known. Earlier, the top line would be cut for a moment.
  // `onContentSizeChange` cannot do this: it is not called when the message replaces an equally high one in a full list.
  const follow = useEffectEvent(() => showNewest(isMeasured));
  useLayoutEffect(() => follow(), [rows, fullHeight, isMeasured]);

  return (
    <View pointerEvents="box-none" style={[styles.danmu, fullHeight !== undefined && styles.full]}>
      <Banners viewerName={viewer?.name} gift={gift} />
      <ScrollView
        {...listener}
        ref={list}
        role="log"
        accessibilityLabel="彈幕"
        showsVerticalScrollIndicator={false}
        style={{ maxHeight: fullHeight ?? MAX_HEIGHT }}
        contentContainerStyle={styles.rows}
      >
        {rows.map(({ id, line }) => (
          <DanmuRow
            key={id}
            line={line}
            isAnchor={line.userId === userId}
            // A row that is measured again counts twice until the map is built, so there is room for two heights per row.
            onHeight={(height) =>
              setHeights((known) => new Map([...known, [id, height] as const].slice(-2 * KEPT_LINES)))
            }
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
