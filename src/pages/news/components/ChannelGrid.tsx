import { StyleSheet, View } from 'react-native';
import { PressView } from '#/components';
import type { NewsCategory } from '#/net/contract/items';
import { cellWidth } from '#/theme';
import { ChannelTile, TILES_IN_ROW } from './ChannelTile';

export interface ChannelGridProps {
  channels: NewsCategory[];
  onPress: (channel: NewsCategory) => void;
}

export const ChannelGrid = ({ channels, onPress }: ChannelGridProps) => (
  <View style={styles.grid}>
    {channels.map((channel) => (
      <PressView key={channel.ID} debounceTime={0} style={styles.cell} onPress={() => onPress(channel)}>
        <ChannelTile channel={channel} />
      </PressView>
    ))}
  </View>
);

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: `${cellWidth(TILES_IN_ROW, 100)}%` },
});
