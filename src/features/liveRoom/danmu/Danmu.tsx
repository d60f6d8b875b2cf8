import { type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import { ScrollView, View } from 'react-native';
import { scaleStyle } from '#/utils/theme';
import { Banners, useBanner } from './Banners';
import { DanmuRow } from './DanmuRow';
import { type DanmuLine, type GiftLine, welcomeLine } from './lines';
import { useLimitArray } from './useLimitArray';

export interface DanmuHandle {
  pushDanmu(line: DanmuLine): void;
  pushDanmuHistory(lines: DanmuLine[]): void;
  /** The welcome line. */
  pushDanmuSysMsg(): void;
  pushEnter(guest: { name?: string }): void;
  pushGift(gift: GiftLine): void;
}

export interface DanmuProps {
  /** The anchor's. */
  userName?: string;
  userId?: number;
  ref?: Ref<DanmuHandle>;
}

const KEPT_LINES = 50;

/** The chat over a live's picture, with the banners of entries and gifts above it. */
export function Danmu({ userName = '', userId, ref }: DanmuProps) {
  const [rows, append] = useLimitArray<{ id: number; line: DanmuLine }>(KEPT_LINES);
  const [guest, pushEnter] = useBanner<{ name?: string }>();
  const [gift, pushGift] = useBanner<GiftLine>();
  const lastId = useRef(0);
  const list = useRef<ScrollView>(null);

  useImperativeHandle(ref, () => {
    const push = (lines: DanmuLine[]) => append(lines.map((line) => ({ id: (lastId.current += 1), line })));
    return {
      pushDanmu: (line) => push([line]),
      pushDanmuHistory: push,
      pushDanmuSysMsg: () => push([welcomeLine(userName)]),
      pushEnter,
      pushGift,
    };
  });

  const showNewest = () => list.current?.scrollToEnd({ animated: false });
  // A full list keeps its height when lines come and go.
  useEffect(showNewest, [rows]);

  return (
    <View pointerEvents="box-none" style={styles.danmu}>
      <Banners guestName={guest?.name} gift={gift} />
      <ScrollView
        ref={list}
        role="log"
        accessibilityLabel="彈幕"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.rows}
        onContentSizeChange={showNewest}
      >
        {rows.map(({ id, line }) => (
          <DanmuRow key={id} line={line} isAnchor={line.userId === userId} />
        ))}
      </ScrollView>
    </View>
  );
}

const styles = scaleStyle({
  danmu: { flexShrink: 1 },
  rows: { alignItems: 'flex-start', gap: 10 },
});
