import type { ReactNode } from 'react';
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { CardWords, Icon } from '#/components';
import type { ContentItem } from '#/net/contract/items';
import { scalePx, scaleStyle } from '#/theme';
import { useClockText } from '#/utils/hooks/useClockText';
import { dealTime } from '#/utils/time/time';

interface CardFactsProps {
  item: ContentItem;
  /** Number of reads; defaults to the item's own. */
  reads?: number;
  /** Uses the lighter, larger font of cards with a picture at the side. */
  isLight?: boolean;
  hasTime?: boolean;
  /** Content after the author, reads and time. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** The bottom line of a card: author, number of reads and time. */
export function CardFacts({ item, reads, isLight, hasTime = true, children, style }: CardFactsProps) {
  const time = useClockText(dealTime, item.PublishTime);
  const fact = isLight ? styles.lightFact : styles.fact;
  return (
    <View style={[styles.line, style]}>
      <CardWords style={styles.author}>
        <Text numberOfLines={1} style={fact}>
          {item.UserName}
        </Text>
      </CardWords>
      <CardWords style={styles.reads}>
        <Icon name="eye" size={scalePx(26)} color="#999999" />
        <Text style={fact}>{reads ?? item.ReadCount ?? 0}</Text>
      </CardWords>
      {hasTime && (
        <CardWords style={styles.time}>
          <Text style={fact}>{time}</Text>
        </CardWords>
      )}
      {children}
    </View>
  );
}

const styles = scaleStyle({
  line: { flexDirection: 'row', alignItems: 'center', gap: 20, marginTop: 20 },
  fact: { fontSize: 22, color: '$BlackL' },
  lightFact: { fontSize: 24, fontWeight: '300', color: '$BlackL' },
  author: { flexShrink: 1 },
  reads: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  time: { flexShrink: 0, marginRight: 'auto' },
});
