import { Text, View } from 'react-native';
import { trans } from '#/features/sysConfig';
import { scaleStyle } from '#/theme';
import { isFreeRoom, type LiveFeedItem } from '../liveFeedItem';
import { getLivePlayStatus, LIVE_STATUS } from '../liveStatus';

export function CoverCaption({ item, isOpen }: { item: LiveFeedItem; isOpen: boolean }) {
  const tag = isOpen ? `${isFreeRoom(item) ? '' : 'VIP '}${getLivePlayStatus(item.status)}` : '已關閉';
  const isHighlighted = isOpen && item.status !== LIVE_STATUS.resting;
  return (
    <View pointerEvents="none" style={styles.caption}>
      <Text style={[styles.tag, isHighlighted && styles.highlighted, !isOpen && styles.closed]}>{tag}</Text>
      <Text numberOfLines={1} style={[styles.line, styles.name]}>
        @{trans(item.userName)}
      </Text>
      <Text numberOfLines={2} style={styles.line}>
        {trans(item.title)}
      </Text>
    </View>
  );
}

const styles = scaleStyle({
  caption: { position: 'absolute', left: 28, right: 28, bottom: 40, alignItems: 'flex-start', gap: 12 },
  tag: {
    paddingHorizontal: 14,
    overflow: 'hidden',
    borderRadius: 8,
    fontSize: 24,
    lineHeight: 42,
    color: '$White',
    backgroundColor: 'rgba(0, 0, 0, 0.4)',
  },
  highlighted: { backgroundColor: '$Primary' },
  closed: { backgroundColor: 'rgba(0, 0, 0, 0.6)' },
  line: { fontSize: 28, color: '$White', textShadowColor: 'rgba(0, 0, 0, 0.4)', textShadowRadius: 4 },
  name: { fontSize: 32, fontWeight: 'bold' },
});
