import { StyleSheet, Text, View } from 'react-native';
import { Icon, PressView } from '#/components';
import { useStackNavigation } from '#/navigation';
import type { Resource, ResourceConditions } from '#/net/contract/hall';
import type { Category } from '#/net/contract/items';
import { moderateScale, themeMap } from '#/theme';
import { LoadingVeil } from '../LoadingVeil';
import { TurnButton } from '../TurnButton';
import { useTurningPages } from '../useTurningPages';
import { cardRow, HallItem } from './HallItem';
import { BLOCK_SIZE, fetchResources, type HeaderPieces, HOT } from './requests';

interface BlockTitleProps {
  title: string;
  onMore?: () => void;
}

interface ItemBlockProps extends BlockTitleProps {
  resources: readonly Resource[] | undefined;
  /** Filter with which further pages of the block are requested; without it the block has a single page. */
  source?: ResourceConditions;
  onOpen: (resource: Resource) => void;
}

function ItemBlock({ title, resources, source, onOpen, onMore }: ItemBlockProps) {
  // Only called with a `source`, as other blocks have no button.
  const fetchPage = (pageNo: number) => fetchResources(source ?? {}, pageNo, BLOCK_SIZE);
  const { rows, isTurning, turn } = useTurningPages(resources, fetchPage);
  if (!rows.length) return null;
  return (
    <View role="group" aria-label={title}>
      <BlockTitle title={title} onMore={onMore} />
      <View style={[cardRow, styles.cards]}>
        {rows.map((item) => (
          <HallItem key={item.ID} item={item} onPress={onOpen} />
        ))}
      </View>
      {source && <TurnButton onPress={turn} />}
      {isTurning && <LoadingVeil />}
    </View>
  );
}

const BlockTitle = ({ title, onMore }: BlockTitleProps) => (
  <View style={styles.head}>
    <Text role="heading" style={styles.title}>
      {title}
    </Text>
    {onMore && (
      <PressView hitSlop={10} style={styles.more} onPress={onMore}>
        <Text style={styles.moreText}>更多</Text>
        <Icon name="right" size={moderateScale(13)} color={themeMap.$BlackL} />
      </PressView>
    )}
  </View>
);

const ALL_CATEGORIES = { ID: 0, Name: '更多' };
const SHORTCUT_COLORS = ['#FEF4ED', '#EBF8F3', '#EFF8FF', '#FCF2FF', '#FEF6EC'];
const SHORTCUT_TEXT_COLORS = ['#FF5650', '#24D08E', '#2090E8', '#CF50FF', '#F59A1E'];

/** Links to the first categories of a hall page. */
function CategoryShortcuts({ classify, categories }: { classify: Category; categories: readonly Category[] }) {
  const navigation = useStackNavigation();
  return (
    <View style={styles.row}>
      {[...categories.slice(0, 4), ALL_CATEGORIES].map((category, index) => (
        <View key={category.ID} style={styles.cell}>
          <PressView
            style={[styles.pill, { backgroundColor: SHORTCUT_COLORS[index] }]}
            onPress={() => navigation.navigate('Classify', { item: classify, category })}
          >
            <Text numberOfLines={1} style={[styles.name, { color: SHORTCUT_TEXT_COLORS[index] }]}>
              {category.Name}
            </Text>
          </PressView>
        </View>
      ))}
    </View>
  );
}

interface HallHeaderProps {
  classify: Category;
  pieces: HeaderPieces;
  hasGrid: boolean;
  onOpen: (resource: Resource) => void;
  goClassifyIndex: (classify: Category) => void;
}

/** The blocks of programmes above a hall page's grid; empty ones are hidden. */
export function HallHeader({ classify, pieces, hasGrid, onOpen, goClassifyIndex }: HallHeaderProps) {
  const { shortcuts, guessed, hot, recommendedBlocks, topics } = pieces;
  return (
    <View>
      {shortcuts.length > 0 && <CategoryShortcuts classify={classify} categories={shortcuts} />}
      <ItemBlock title="猜妳喜歡" resources={guessed} onOpen={onOpen} />
      <ItemBlock title="正在熱播" resources={hot} source={HOT} onOpen={onOpen} />
      {recommendedBlocks.map(({ Classify, Resources }) => (
        <ItemBlock
          key={Classify.ID}
          title={Classify.Name}
          resources={Resources}
          source={{ ClassiFyID: Classify.ID, RecommendType: 1 }}
          onOpen={onOpen}
          onMore={() => goClassifyIndex(Classify)}
        />
      ))}
      {topics.map(({ Topic, Resources }) => (
        <ItemBlock
          key={Topic.ID}
          title={Topic.Name}
          resources={Resources}
          source={{ ClassiFyID: Topic.ClassiFyID, TopicID: Topic.ID }}
          onOpen={onOpen}
        />
      ))}
      {hasGrid && topics.length > 0 ? <BlockTitle title="更多推薦" /> : <View style={styles.gap} />}
    </View>
  );
}

const styles = StyleSheet.create({
  gap: { height: moderateScale(14) },
  row: { flexDirection: 'row', paddingTop: moderateScale(12), paddingHorizontal: moderateScale(2) },
  cell: { width: '20%', paddingHorizontal: moderateScale(4) },
  pill: { height: moderateScale(30), alignItems: 'center', justifyContent: 'center', borderRadius: moderateScale(15) },
  name: { fontSize: moderateScale(13), fontWeight: '500' },
  head: { flexDirection: 'row', alignItems: 'center', height: moderateScale(46), paddingHorizontal: moderateScale(6) },
  title: { flex: 1, fontSize: moderateScale(17), fontWeight: '600', color: themeMap.$BlackS },
  more: { flexDirection: 'row', alignItems: 'center' },
  moreText: { fontSize: moderateScale(13), color: themeMap.$BlackL },
  cards: { flexDirection: 'row', flexWrap: 'wrap' },
});
