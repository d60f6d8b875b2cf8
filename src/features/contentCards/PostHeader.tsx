import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { Avatar, CardWords, PressView } from '#/components';
import type { ContentItem } from '#/net/contract/items';
import { scalePx, scaleStyle } from '#/theme';
import { useClockText } from '#/utils/hooks/useClockText';
import { dealTime } from '#/utils/time/time';

interface PostHeaderProps {
  item: ContentItem;
  /** Text below the name; defaults to the time of the post. */
  facts?: string;
  isUnderReview?: boolean;
  onPortraitPress?: () => void;
  /** Content to the right of the author's name. */
  children?: ReactNode;
}

/** The author and time of a post. */
export function PostHeader({ item, facts, isUnderReview, onPortraitPress, children }: PostHeaderProps) {
  const time = useClockText(dealTime, item.PublishTime);
  const portrait = <Avatar src={item.UserPortrait} size={scalePx(72)} />;
  return (
    <View style={styles.row}>
      {onPortraitPress ? (
        <PressView accessibilityLabel={`${item.UserName}的主頁`} onPress={onPortraitPress}>
          {portrait}
        </PressView>
      ) : (
        portrait
      )}
      <CardWords style={styles.author}>
        <Text numberOfLines={1} style={styles.name}>
          {item.UserName}
        </Text>
        <Text style={styles.facts}>
          {facts ?? time}
          {isUnderReview && <Text style={styles.review}>{'  審核中'}</Text>}
        </Text>
      </CardWords>
      {children}
    </View>
  );
}

const styles = scaleStyle({
  row: { flexDirection: 'row', alignItems: 'center', gap: 20 },
  author: { flex: 1, gap: 2 },
  name: { fontSize: 28, fontWeight: '$Medium', color: '#222222' },
  facts: { fontSize: 22, color: '$BlackL' },
  review: { color: '$Primary' },
});
