import { Text, View } from 'react-native';
import { Image, PressView } from '#/components';
import { trans } from '#/features/sysConfig';
import type { ContentItem } from '#/net/contract/items';
import { scaleStyle } from '#/theme';
import { useClockText } from '#/utils/hooks/useClockText';
import { dealTime } from '#/utils/time/time';
import { openItem } from '../../openItem';
import { Section } from '../Section';

const PICTURES_IN_A_ROW = 3;

/** The summary of a trending item; pressing it opens the full article. */
export function EventDetail({ item }: { item: ContentItem }) {
  const { Resources: pictures = [] } = item;
  const time = useClockText(dealTime, item.PublishTime);
  const hasRow = pictures.length >= PICTURES_IN_A_ROW;
  return (
    <Section title="事件詳情">
      <PressView bounce={false} style={styles.block} onPress={() => openItem(item)}>
        <View style={styles.row}>
          <Text style={styles.summary}>{trans(item.Description) || item.Title}</Text>
          {!hasRow && !!pictures[0] && <Image src={pictures[0]} style={styles.picture} />}
        </View>
        {hasRow && (
          <View style={styles.row}>
            {pictures.slice(0, PICTURES_IN_A_ROW).map((picture, at) => (
              <Image key={at} src={picture} style={styles.picture} />
            ))}
          </View>
        )}
        <Text numberOfLines={1} style={styles.facts}>
          {[item.UserName, `${item.CommentCount ?? 0}评论`, time].join('\u2003')}
        </Text>
      </PressView>
    </Section>
  );
}

const styles = scaleStyle({
  block: { gap: 20, padding: 30, paddingTop: 20, borderBottomWidth: 20, borderBottomColor: '$PageBg' },
  row: { flexDirection: 'row', gap: 12 },
  summary: { flex: 1, fontSize: 30, lineHeight: 46, color: '$BlackS' },
  picture: { width: 222, height: 150, borderRadius: 8 },
  facts: { fontSize: 22, color: '$BlackL' },
});
