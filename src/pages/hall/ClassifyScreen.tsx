import { FlatList, PageView, PressView, statusOf, Toast } from '#/components';
import { HallItemContainer, useOpenProgramme } from '#/features/hall';
import { useParams, useStackNavigation } from '#/navigation';
import { scaleStyle } from '#/theme';
import { i18n } from '#/utils/i18n';
import { FilterRows } from './components/FilterRows';
import { useFilter } from './useFilter';

const HALL_TAB = 3;

/** All films and shows, filtered by section, region, year and category. */
export default function ClassifyScreen() {
  const navigation = useStackNavigation();
  const filter = useFilter(useParams('Classify'));
  const open = useOpenProgramme(() => Toast.showWarn(i18n('cannotPlayCode')));
  return (
    <PageView
      isWhite
      statusObj={statusOf(filter.classifies)}
      title={i18n('classfyTitle')}
      headerObj={{
        rightComponent: {
          icon: 'search',
          accessibilityLabel: '搜索',
          onPress: () => navigation.push('Search', { selectIndex: HALL_TAB }),
        },
        containerStyle: styles.header,
      }}
    >
      <FlatList
        {...filter.results.listProps}
        keepsPlace
        numColumns={2}
        ListHeaderComponent={<FilterRows filter={filter} />}
        renderItem={({ item }) => (
          <PressView style={styles.card} onPress={() => open(item)}>
            <HallItemContainer name={item.Name} cover={item.Preview} item={item} />
          </PressView>
        )}
      />
    </PageView>
  );
}

const styles = scaleStyle({ header: { borderBottomWidth: 0 }, card: { marginLeft: 20, marginBottom: 8 } });
