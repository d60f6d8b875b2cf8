import { useEffect, useEffectEvent, useRef } from 'react';
import { FlatList, StyleSheet, Text } from 'react-native';
import { Icon, PressView } from '#/components';
import { useIsVip } from '#/features/account';
import { CornerBadge } from '#/features/hall';
import type { VideoEpisode } from '#/net/contract/hall';
import { moderateScale, themeMap, windowWidth } from '#/theme';
import { Wave } from '../components/Wave';
import { episodeNumber, isOpen, needsVip } from './detailRules';

const GAP = moderateScale(10);
const COLUMNS = 6;
const STRIP_CELL = moderateScale(52);
const GRID_CELL = (windowWidth - GAP) / COLUMNS - GAP;
const STEP = STRIP_CELL + GAP;
/** Distance of an episode from the start of the row. */
const offsetOf = (index: number) => GAP + index * STEP;
const BLUE = '#04A6F7';

interface HallEpisodeListProps {
  data: readonly VideoEpisode[];
  playIndex: number;
  isPlay: boolean;
  /** Shows the episodes in one scrolling row instead of a grid. */
  horizontal?: boolean;
  onSelectChange: (index: number) => void;
}

export function HallEpisodeList({ data, playIndex, isPlay, horizontal = false, onSelectChange }: HallEpisodeListProps) {
  const list = useRef<FlatList<VideoEpisode>>(null);
  const isVip = useIsVip();
  const size = horizontal ? STRIP_CELL : GRID_CELL;

  function showCurrent(animated: boolean) {
    if (!horizontal) return;
    const offset = Math.max(offsetOf(playIndex) - (windowWidth - STRIP_CELL) / 2, 0);
    list.current?.scrollToOffset({ offset, animated });
  }
  const follow = useEffectEvent(() => showCurrent(true));
  useEffect(() => follow(), [playIndex]);

  function contentOf(episode: VideoEpisode, index: number) {
    // While the membership loads, `isVip` is undefined, and no locks are shown.
    if (needsVip(episode) && isVip === false) return <Icon name="lock" size={moderateScale(18)} color="#F5BE4D" />;
    // Single episodes are not sold here, so the cell of one that the user has not bought stays empty.
    if (!needsVip(episode) && !isOpen(episode)) return null;
    if (index !== playIndex) return <Text style={styles.number}>{episodeNumber(episode, index)}</Text>;
    return isPlay ? (
      <Wave bars={3} size={moderateScale(16)} color={BLUE} />
    ) : (
      <Icon name="play" size={moderateScale(18)} color={BLUE} />
    );
  }

  return (
    <FlatList
      ref={list}
      data={data}
      horizontal={horizontal}
      numColumns={horizontal ? 1 : COLUMNS}
      getItemLayout={horizontal ? (_, index) => ({ index, length: STEP, offset: offsetOf(index) }) : undefined}
      keyExtractor={({ ID }) => String(ID)}
      showsHorizontalScrollIndicator={false}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.cells}
      onContentSizeChange={() => showCurrent(false)}
      renderItem={({ item, index }) => (
        <PressView
          accessibilityLabel={`選集 ${episodeNumber(item, index)}${needsVip(item) ? 'VIP' : ''}`}
          aria-selected={index === playIndex}
          style={[styles.cell, { width: size, height: size }]}
          onPress={() => onSelectChange(index)}
        >
          {contentOf(item, index)}
          {/* An enlarged badge would cover the number. */}
          {needsVip(item) && <CornerBadge allowFontScaling={false} text="VIP" />}
        </PressView>
      )}
    />
  );
}

const styles = StyleSheet.create({
  cells: { paddingLeft: GAP },
  cell: {
    alignItems: 'center',
    justifyContent: 'center',
    marginRight: GAP,
    marginBottom: GAP,
    borderRadius: moderateScale(6),
    backgroundColor: themeMap.$PageBg,
  },
  number: { fontSize: moderateScale(15), fontWeight: '500', color: '#333' },
});
