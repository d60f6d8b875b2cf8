import { StyleSheet, View } from 'react-native';
import type { Resource } from '#/net/contract/hall';
import type { Category } from '#/net/contract/items';
import { moderateScale } from '#/theme';
import { CategoryShortcuts } from './CategoryShortcuts';
import { BlockTitle, ItemBlock } from './ItemBlock';
import { type HeaderPieces, hotIn } from './requests';

interface HallHeaderProps {
  classify: Category;
  pieces: HeaderPieces;
  hasGrid: boolean;
  onOpen: (resource: Resource) => void;
  goClassifyIndex: (classify: Category) => void;
}

/** The blocks of programmes above a hall page's grid; empty ones are hidden. */
export function HallHeader({ classify, pieces, hasGrid, onOpen, goClassifyIndex }: HallHeaderProps) {
  const { categories, guessed, hot, classifies, topics } = pieces;
  return (
    <View>
      {categories.length > 0 && <CategoryShortcuts classify={classify} categories={categories} />}
      <ItemBlock title="猜妳喜歡" resources={guessed} onOpen={onOpen} />
      <ItemBlock title="正在熱播" resources={hot} source={hotIn(classify.ID)} onOpen={onOpen} />
      {classifies.map(({ Classify, Resources }) => (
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

const styles = StyleSheet.create({ gap: { height: moderateScale(14) } });
