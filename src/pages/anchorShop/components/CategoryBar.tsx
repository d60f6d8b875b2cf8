import { ScrollView, View } from 'react-native';
import { Image, PressView, TabBarSpace } from '#/components';
import type { ProductCategory } from '#/net/contract/mall';
import { FittingText } from '#/platform/views/FittingText';
import { scalePx, scaleStyle, themeMap } from '#/theme';
import { parseObj } from '#/utils/text/json';

interface CategoryChoice {
  categoryId1: number | undefined;
  categoryId2: number | undefined;
}

export const firstChoiceIn = (category: ProductCategory | undefined): CategoryChoice => ({
  categoryId1: category?.id,
  categoryId2: category?.category2?.[0]?.id,
});

function iconOf(extra: string | undefined) {
  const pictures = parseObj(extra, 'image');
  return Array.isArray(pictures) ? (pictures[0] as string | undefined) : undefined;
}

interface CategoryBarProps {
  categories: ProductCategory[];
  choice: CategoryChoice;
  onChoose: (choice: CategoryChoice) => void;
}

/** Two rows of filters: categories, and the subcategories of the selected one. */
export function CategoryBar({ categories, choice, onChoose }: CategoryBarProps) {
  const chosen = categories.findIndex(({ id }) => id === choice.categoryId1);
  if (!categories.length) return null;
  return (
    <View style={styles.bar}>
      <TabBarSpace
        tabs={categories.map(({ name }) => name)}
        activeTab={chosen}
        activeColor={themeMap.$BlackS}
        inactiveColor={themeMap.$BlackM}
        lineHeight={scalePx(6)}
        textActiveStyle={styles.chosenCategory}
        goToPage={(index) => onChoose(firstChoiceIn(categories[index]))}
      />
      {/* The key scrolls the subcategories of another category back to the start. */}
      <ScrollView key={chosen} horizontal role="tablist" showsHorizontalScrollIndicator={false}>
        {categories[chosen]?.category2?.map(({ id, name, extra }) => (
          <PressView
            key={id}
            accessibilityRole="tab"
            aria-selected={id === choice.categoryId2}
            bounce={false}
            style={[styles.kind, id === choice.categoryId2 && styles.chosenKind]}
            onPress={() => onChoose({ ...choice, categoryId2: id })}
          >
            <Image src={iconOf(extra)} style={styles.icon} />
            <FittingText style={styles.name}>{name}</FittingText>
          </PressView>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = scaleStyle({
  bar: { backgroundColor: '$White' },
  chosenCategory: { fontWeight: '$Medium' },
  kind: {
    width: 150,
    alignItems: 'center',
    gap: 10,
    paddingTop: 20,
    paddingBottom: 12,
    borderBottomWidth: 4,
    borderBottomColor: 'transparent',
  },
  chosenKind: { borderBottomColor: '$Primary', backgroundColor: '#FFFDF4' },
  icon: { width: 100, height: 100, borderRadius: 12 },
  name: { fontSize: 24, color: '$BlackS' },
});
