import { useRef } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { Image, PressView } from '#/components';
import type { LiveCategory } from '#/net/contract/liveRooms';
import { scalePx, scaleStyle, windowWidth } from '#/theme';
import { useUpdateEffect } from '#/utils/hooks/hooks';
import { parseObj } from '#/utils/text/json';

const CHIP_WIDTH = 123;

interface CategoryChipsProps {
  categories: LiveCategory[];
  chosenId: number | undefined;
  onChoose: (id: number) => void;
}

export function CategoryChips({ categories, chosenId, onChoose }: CategoryChipsProps) {
  const row = useRef<ScrollView>(null);

  function showChosen(animated: boolean) {
    const middle = scalePx(CHIP_WIDTH) * (categories.findIndex(({ id }) => id === chosenId) + 0.5);
    row.current?.scrollTo({ x: Math.max(0, middle - windowWidth / 2), animated });
  }
  useUpdateEffect(() => showChosen(true), [chosenId]);

  return (
    <ScrollView
      ref={row}
      horizontal
      accessibilityRole="tablist"
      accessibilityLabel="直播分類"
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.row}
      onContentSizeChange={() => showChosen(false)}
    >
      {categories.map((category) => (
        <CategorieItem key={category.id} {...category} isChosen={category.id === chosenId} onChoose={onChoose} />
      ))}
    </ScrollView>
  );
}

type ChipProps = LiveCategory & Pick<CategoryChipsProps, 'onChoose'> & { isChosen: boolean };

function CategorieItem({ id, name, extra, isChosen, onChoose }: ChipProps) {
  const icon = parseObj(extra, 'images') as string | undefined;
  return (
    <PressView accessibilityRole="tab" aria-selected={isChosen} style={styles.chip} onPress={() => onChoose(id)}>
      <View style={[styles.pill, isChosen && styles.chosenPill]}>
        <Image src={icon} resizeMode="contain" backgroundColor="transparent" style={styles.icon} />
      </View>
      <Text numberOfLines={1} style={[styles.name, isChosen && styles.chosenName]}>
        {name}
      </Text>
    </PressView>
  );
}

const styles = scaleStyle({
  row: { paddingHorizontal: 6 },
  chip: { width: CHIP_WIDTH, alignItems: 'center', gap: 8, paddingBottom: 6 },
  pill: {
    width: 104,
    height: 68,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 34,
    backgroundColor: '#F0F1F3',
  },
  chosenPill: { backgroundColor: '#FFEDEF' },
  icon: { width: 48, height: 48 },
  name: { fontSize: 24, color: '$BlackM' },
  chosenName: { fontWeight: 'bold', color: '$BlackS' },
});
