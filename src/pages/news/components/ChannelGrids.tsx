import { StyleSheet, Text, View } from 'react-native';
import type { NewsCategory } from '#/net/contract/items';
import { SortableGrid } from '#/platform/SortableGrid';
import { moderateScale, themeMap } from '#/utils/theme';
import { Icon, PressView } from '#/components';

const COLUMNS = 4;

const isFixed = ({ AlwaysShow }: NewsCategory) => AlwaysShow === 1;

interface ChannelGridProps {
  channels: NewsCategory[];
  onPress: (channel: NewsCategory) => void;
}

export const ChannelGrid = ({ channels, onPress }: ChannelGridProps) => (
  <View style={[styles.grid, styles.rows]}>
    {channels.map((channel) => (
      <PressView key={channel.ID} debounceTime={0} style={styles.cell} onPress={() => onPress(channel)}>
        <Tile channel={channel} />
      </PressView>
    ))}
  </View>
);

interface SortableChannelGridProps extends ChannelGridProps {
  isEditing: boolean;
  onDragStart: () => void;
  onDragEnd: (channels: NewsCategory[]) => void;
}

/** Fixed channels neither move nor take a press. */
export const SortableChannelGrid = ({ channels, isEditing, onPress, ...drags }: SortableChannelGridProps) => (
  <View style={styles.grid}>
    <SortableGrid
      {...drags}
      items={channels}
      columns={COLUMNS}
      keyOf={({ ID }) => String(ID)}
      isFixed={isFixed}
      onPress={onPress}
      renderItem={(channel) => <Tile channel={channel} hasMark={isEditing && !isFixed(channel)} />}
    />
  </View>
);

const Tile = ({ channel, hasMark }: { channel: NewsCategory; hasMark?: boolean }) => (
  <View style={[styles.tile, isFixed(channel) && styles.fixedTile]}>
    <Text numberOfLines={1} style={[styles.name, isFixed(channel) && styles.fixedName]}>
      {channel.Name}
    </Text>
    {hasMark && (
      <View accessibilityLabel="移除" style={styles.mark}>
        <Icon name="close" size={MARK * 0.7} color={themeMap.$White} />
      </View>
    )}
  </View>
);

const MARK = moderateScale(13);

const styles = StyleSheet.create({
  grid: { marginHorizontal: 5 },
  rows: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: `${100 / COLUMNS}%` },
  tile: {
    height: moderateScale(35),
    alignItems: 'center',
    justifyContent: 'center',
    marginHorizontal: 5,
    marginVertical: moderateScale(4.5),
    borderRadius: 4,
    backgroundColor: '#F4F5F6',
  },
  fixedTile: { borderRadius: 6 },
  name: { fontSize: moderateScale(13), color: '#222222' },
  fixedName: { color: themeMap.$BlackL },
  mark: {
    position: 'absolute',
    top: -MARK / 4,
    right: -MARK / 4,
    width: MARK,
    height: MARK,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: MARK / 2,
    backgroundColor: '#C4C6CA',
  },
});
