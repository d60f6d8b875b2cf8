import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import logo from '#/assets/app/favicon.png';
import { Image, LinearGradient, PageView, PressView } from '#/components';
import { openItem } from '#/features/contentCards';
import { trans } from '#/features/sysConfig';
import { useParams } from '#/navigation';
import type { ContentItem } from '#/net/contract/items';
import { useTitleFocus } from '#/platform/views/titleFocus';
import { scaleStyle } from '#/theme';
import { useClockText } from '#/utils/hooks/useClockText';
import { dealTime } from '#/utils/time/time';
import { CommentedPage } from './components/CommentedPage';
import { HotBar, useHeaderHeight } from './components/hot/HotBar';
import { RelatedContent } from './components/hot/RelatedContent';
import { Section } from './components/Section';
import { useItemPage } from './useItemPage';

const PICTURES_IN_A_ROW = 3;

function EventDetail({ item }: { item: ContentItem }) {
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
            {pictures.slice(0, PICTURES_IN_A_ROW).map((picture, index) => (
              <Image key={index} src={picture} style={styles.picture} />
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

/** A gradient that keeps the white text on the picture readable. */
const SHADES = ['rgba(0, 0, 0, 0.45)', 'rgba(0, 0, 0, 0.1)', 'rgba(0, 0, 0, 0.75)'] as const;

const HotPicture = ({ item, picture, rank }: { item: ContentItem; picture: string; rank?: number }) => (
  <View style={styles.frame}>
    <Image src={picture} backgroundColor="#666666" style={StyleSheet.absoluteFill} />
    <LinearGradient colors={SHADES} end={{ x: 0, y: 1 }} style={StyleSheet.absoluteFill} />
    <View style={styles.line}>
      <Image src={logo} style={styles.logo} />
      <Text style={styles.label}>熱榜</Text>
    </View>
    <Text ref={useTitleFocus()} accessibilityRole="header" numberOfLines={3} style={styles.title}>
      {item.Title}
    </Text>
    <View style={styles.line}>
      {!!rank && <Text style={[styles.fact, styles.rank]}>热榜第{rank}名</Text>}
      <Text style={styles.fact}>阅读 {item.ReadCount ?? 0}</Text>
    </View>
  </View>
);

const MIN_SCROLL = 10;

export default function HotDetailScreen() {
  const { ID, num: rank } = useParams('hotDetailScreen');
  const page = useItemPage({ ID, ItemType: 'news' });
  const { item, actions } = page;
  const barHeight = useHeaderHeight();
  const [isScrolled, setIsScrolled] = useState(false);
  if (!item) return <PageView isWhite statusObj={page.status} />;

  const picture = item.Resources?.[0];
  return (
    <PageView isWhite headerHide>
      <CommentedPage page={page} coveredHeight={barHeight} onScroll={(offset) => setIsScrolled(offset > MIN_SCROLL)}>
        {picture ? <HotPicture item={item} picture={picture} rank={rank} /> : <View style={{ height: barHeight }} />}
        <EventDetail item={item} />
        <RelatedContent item={item} />
      </CommentedPage>
      <HotBar title={item.Title} isSolid={isScrolled || !picture} onShare={actions.handleShare} />
    </PageView>
  );
}

const styles = scaleStyle({
  frame: { justifyContent: 'flex-end', gap: 14, minHeight: 475, padding: 30 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  logo: { width: 40, height: 40, borderRadius: 8 },
  label: { fontSize: 30, fontWeight: '$Heavy', fontStyle: 'italic', color: '$White' },
  title: { fontSize: 38, lineHeight: 52, fontWeight: '600', color: '$White' },
  fact: { fontSize: 22, lineHeight: 36, color: '$White' },
  rank: { paddingHorizontal: 16, borderWidth: 1, borderRadius: 20, borderColor: '$White' },
  block: {
    gap: 20,
    padding: 30,
    paddingTop: 20,
    marginBottom: 10,
    borderBottomWidth: 20,
    borderBottomColor: '$PageBg',
  },
  row: { flexDirection: 'row', gap: 12 },
  summary: { flex: 1, fontSize: 30, lineHeight: 46, color: '$BlackS' },
  picture: { width: 222, height: 150, borderRadius: 8 },
  facts: { fontSize: 22, color: '$BlackL' },
});
