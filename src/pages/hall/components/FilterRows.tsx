import { StyleSheet, View } from 'react-native';
import { TabBarSpace } from '#/components';
import type { Category } from '#/net/contract/items';
import { moderateScale, themeMap } from '#/theme';
import { i18n, type TextKey } from '#/utils/i18n';
import type { Filter } from '../useFilter';
import { ChipRow } from './ChipRow';

/** ID of the filter for all years before the listed ones. */
const EARLIER = -1;

function yearChoices() {
  const thisYear = new Date().getFullYear();
  const years = Array.from({ length: 5 }, (_, back) => thisYear - back);
  return [...years.map((year) => ({ ID: year, Name: String(year) })), { ID: EARLIER, Name: i18n('early') }];
}

export function FilterRows({ filter }: { filter: Filter }) {
  const { classifies, areas, categories, chosen, chooseClassify, narrow } = filter;
  const tabs = classifies.value ?? [];
  const row = (field: 'AreaID' | 'Year' | 'CategoryID', all: TextKey, choices: readonly Category[] = []) => (
    <ChipRow
      choices={[{ ID: 0, Name: i18n(all) }, ...choices]}
      value={chosen[field]}
      onChange={(ID) => narrow({ [field]: ID })}
      look={look}
      viewPosition={0.57}
    />
  );
  return (
    <View style={styles.rows}>
      <TabBarSpace
        tabs={tabs.map(({ Name }) => Name)}
        activeTab={tabs.findIndex(({ ID }) => ID === chosen.ClassiFyID)}
        goToPage={(index) => chooseClassify(tabs[index]!.ID)}
      />
      {row('AreaID', 'allArea', areas)}
      {row('Year', 'allYear', yearChoices())}
      {/* While the categories load, their row keeps its place. */}
      {categories?.length !== 0 && row('CategoryID', 'allType', categories)}
    </View>
  );
}

const styles = StyleSheet.create({ rows: { paddingBottom: moderateScale(14) } });

const look = StyleSheet.create({
  chosenChip: { backgroundColor: '#F4F5F6' },
  text: { color: '#333' },
  chosenText: { fontWeight: '500', color: themeMap.$Primary },
});
