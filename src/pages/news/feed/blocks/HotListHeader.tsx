import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import logo from '#/assets/pictures/logo.svg';
import { Icon, Image, PressView } from '#/components';
import { useStackNavigation } from '#/navigation';
import type { ContentItem } from '#/net/contract/items';
import { useDeletedItems } from '#/store/selectors';
import { scalePx, scaleStyle, themeMap } from '#/theme';

const MEDALS = ['#F04142', '#FF7A2F', '#FFB12B'];

interface HotListHeaderProps {
  hotList: ContentItem[];
  recommendList: ContentItem[];
}

/** The most read news of the day, followed by recommended news. */
export const HotListHeader = ({ hotList, recommendList }: HotListHeaderProps) => (
  <View>
    <Section items={hotList} isRanked>
      <Image src={logo} resizeMode="contain" style={styles.logo} />
      <Text style={styles.hot}>熱榜</Text>
      <Text style={styles.slogan}>每天來熱榜，看天下大事</Text>
    </Section>
    <Section items={recommendList}>
      <Icon name="thumb-up-filled" size={scalePx(34)} color={themeMap.$Primary} />
      <Text style={styles.heading}>為妳推薦</Text>
    </Section>
  </View>
);

interface SectionProps {
  items: ContentItem[];
  isRanked?: boolean;
  /** The section's header. */
  children: ReactNode;
}

function Section({ items, isRanked, children }: SectionProps) {
  const navigation = useStackNavigation();
  const deleted = useDeletedItems();
  const shown = items.filter(({ ID }) => !deleted[ID]);
  if (!shown.length) return null;
  return (
    <View style={styles.section}>
      <View style={styles.header}>{children}</View>
      {shown.map(({ ID, CategoryID, Title }, index) => (
        <PressView
          key={ID}
          bounce={false}
          style={[styles.row, index > 0 && styles.line]}
          onPress={() =>
            navigation.navigate('hotDetailScreen', { ID, CategoryID, num: isRanked ? index + 1 : undefined })
          }
        >
          {isRanked ? (
            <Text
              numberOfLines={1}
              style={[styles.rank, index < MEDALS.length && [styles.medal, { backgroundColor: MEDALS[index] }]]}
            >
              {index + 1}
            </Text>
          ) : (
            <View style={styles.dot} />
          )}
          <Text numberOfLines={1} style={styles.title}>
            {Title}
          </Text>
          <Icon name="right" size={scalePx(24)} color={themeMap.$BlackXL} />
        </PressView>
      ))}
    </View>
  );
}

const styles = scaleStyle({
  section: { paddingHorizontal: 30, borderBottomWidth: 20, borderBottomColor: '$PageBg' },
  header: { flexDirection: 'row', alignItems: 'center', gap: 12, height: 96 },
  logo: { width: 144, height: 40 },
  hot: { fontSize: 34, fontWeight: '$Heavy', color: '$Primary' },
  slogan: { marginLeft: 'auto', fontSize: 22, color: '$BlackL' },
  heading: { fontSize: 30, fontWeight: 'bold', color: '#222222' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 18, height: 86 },
  line: { borderTopWidth: 1, borderTopColor: '#F3F3F3' },
  rank: { width: 42, fontSize: 26, lineHeight: 36, fontWeight: '600', textAlign: 'center', color: '$BlackL' },
  medal: { borderRadius: 8, overflow: 'hidden', color: '$White' },
  dot: { width: 10, height: 10, marginHorizontal: 16, borderRadius: 5, backgroundColor: '#FF7A2F' },
  title: { flex: 1, fontSize: 28, color: '#222222' },
});
