import { StyleSheet, Text, View } from 'react-native';
import { PressView } from '#/components';
import type { Category } from '#/net/contract/items';
import { useStackNavigation } from '#/navigation';
import { moderateScale } from '#/theme';

const ALL = { ID: 0, Name: '更多' };
const GROUNDS = ['#FEF4ED', '#EBF8F3', '#EFF8FF', '#FCF2FF', '#FEF6EC'];
const INKS = ['#FF5650', '#24D08E', '#2090E8', '#CF50FF', '#F59A1E'];

/** Links to the first categories of a hall page. */
export function CategoryShortcuts({ classify, categories }: { classify: Category; categories: readonly Category[] }) {
  const navigation = useStackNavigation();
  return (
    <View style={styles.row}>
      {[...categories.slice(0, 4), ALL].map((category, at) => (
        <View key={category.ID} style={styles.cell}>
          <PressView
            style={[styles.pill, { backgroundColor: GROUNDS[at] }]}
            onPress={() => navigation.navigate('Classify', { item: classify, category })}
          >
            <Text numberOfLines={1} style={[styles.name, { color: INKS[at] }]}>
              {category.Name}
            </Text>
          </PressView>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingTop: moderateScale(12), paddingHorizontal: moderateScale(2) },
  cell: { width: '20%', paddingHorizontal: moderateScale(4) },
  pill: { height: moderateScale(30), alignItems: 'center', justifyContent: 'center', borderRadius: moderateScale(15) },
  name: { fontSize: moderateScale(13), fontWeight: '500' },
});
