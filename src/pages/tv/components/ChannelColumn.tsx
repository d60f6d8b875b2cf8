import { Text, View } from 'react-native';
import { PressView } from '#/components';
import { isForVip } from '#/features/account';
import type { TvChannel } from '#/net/contract/live';
import { scalePx, scaleStyle } from '#/theme';
import { MarkedList } from './MarkedList';

const ROW_HEIGHT = 104;

interface ChannelColumnProps {
  channelList: TvChannel[];
  chosen: TvChannel;
  onChoose: (channel: TvChannel) => void;
}

export const ChannelColumn = ({ channelList, chosen, onChoose }: ChannelColumnProps) => (
  <View style={styles.column}>
    <MarkedList
      role="tablist"
      accessibilityLabel="頻道"
      data={channelList}
      rowHeight={scalePx(ROW_HEIGHT)}
      marked={channelList.indexOf(chosen)}
      viewPosition={0.5}
      renderItem={({ item }) => (
        <PressView
          bounce={false}
          accessibilityRole="tab"
          aria-selected={item === chosen}
          style={[styles.row, item === chosen && styles.chosen]}
          onPress={() => onChoose(item)}
        >
          {item === chosen && <View style={styles.bar} />}
          <Text numberOfLines={2} style={styles.title}>
            {item.Title}
          </Text>
          {isForVip(item) && <Text style={styles.vip}>VIP</Text>}
        </PressView>
      )}
    />
  </View>
);

const styles = scaleStyle({
  column: { width: 230, backgroundColor: '$PageBg' },
  row: { height: ROW_HEIGHT, justifyContent: 'center', paddingHorizontal: 16 },
  chosen: { backgroundColor: '$White' },
  bar: { position: 'absolute', left: 0, top: 0, bottom: 0, width: 6, backgroundColor: '$Primary' },
  title: { fontSize: 26, textAlign: 'center', color: '$BlackS' },
  vip: {
    position: 'absolute',
    top: 0,
    right: 0,
    paddingHorizontal: 8,
    overflow: 'hidden',
    borderBottomLeftRadius: 8,
    fontSize: 18,
    lineHeight: 28,
    color: '#A64F15',
    backgroundColor: '#F4D298',
  },
});
