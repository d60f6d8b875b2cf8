import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { ContentItem } from '#/net/contract/items';
import { trans } from '#/features/sysConfig';
import { scalePx, scaleStyle } from '#/utils/theme';
import { dealTime } from '#/utils/time';
import { Icon, Image } from '#/components';

interface SidePictureCardProps {
  item: ContentItem;
  picture?: string;
  /** Follows the title in the same run of text. */
  mark?: ReactNode;
  /** Stands at the end of the line below. */
  menu?: ReactNode;
  isVideo?: boolean;
  showBorderBottom?: boolean;
}

/** A news item with its picture at the right of the title. */
export function SidePictureCard({ item, picture, mark, menu, isVideo, showBorderBottom }: SidePictureCardProps) {
  return (
    <View style={[styles.card, isVideo && styles.videoCard, showBorderBottom && styles.line]}>
      <View style={styles.top}>
        <Text numberOfLines={3} style={[styles.title, isVideo && styles.videoTitle]}>
          {trans(item.Title)}
          {mark}
        </Text>
        {picture && <Image src={picture} style={[styles.picture, isVideo && styles.videoPicture]} />}
      </View>
      <View style={[styles.facts, isVideo && styles.videoFacts]}>
        <Text numberOfLines={1} style={[styles.fact, styles.author]}>
          {item.UserName}
        </Text>
        <View style={styles.reads}>
          <Icon name="eye" size={scalePx(26)} color="#999999" />
          <Text style={styles.fact}>{item.ReadCount ?? 0}</Text>
        </View>
        <Text style={styles.fact}>{dealTime(item.PublishTime)}</Text>
        <View style={styles.menu}>{menu}</View>
      </View>
    </View>
  );
}

const styles = scaleStyle({
  card: { paddingVertical: 20, marginHorizontal: 30, backgroundColor: '$White' },
  videoCard: { paddingVertical: 30 },
  line: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: '#ECECEC' },
  top: { flexDirection: 'row', justifyContent: 'space-between' },
  title: { flex: 1, fontSize: 28, lineHeight: 35, color: '#222222', textAlign: 'justify' },
  videoTitle: { fontSize: 32, lineHeight: 48 },
  picture: { width: 228, height: 150, marginLeft: 40, borderRadius: 8 },
  videoPicture: { borderRadius: 10 },
  facts: { flexDirection: 'row', alignItems: 'center', gap: 20, marginTop: 20 },
  videoFacts: { gap: 14 },
  fact: { fontSize: 24, fontWeight: '300', color: '#999999' },
  author: { flexShrink: 1 },
  reads: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  menu: { flex: 1, alignItems: 'flex-end' },
});
