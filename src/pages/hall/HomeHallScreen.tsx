import { useIsFocused } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Empty, Image, PressView, StatusView, TabPager, type TabPagerHandle } from '#/components';
import { HallList, useHallMenu } from '#/features/hall';
import { useStackNavigation } from '#/navigation';
import type { Category } from '#/net/contract/items';
import { useAppState } from '#/platform/lifecycle/appState';
import { moderateScale, themeMap } from '#/theme';
import filter from './assets/filter.svg';

/** The "screening hall" tab of the home screen: films and TV, one page for each section. */
export default function HomeHallScreen() {
  const { top } = useSafeAreaInsets();
  const isFocused = useIsFocused();
  const isInFront = useAppState() === 'active' && isFocused;
  const { entries, failure } = useHallMenu();
  const pager = useRef<TabPagerHandle>(null);
  const [activeTab, setActiveTab] = useState(0);

  const goClassifyIndex = ({ ID }: Category) =>
    pager.current?.goToPage(entries.findIndex(({ Classify }) => Classify.ID === ID));

  return (
    <View style={styles.page}>
      {isFocused && <StatusBar animated translucent backgroundColor="transparent" barStyle="light-content" />}
      <View style={[styles.bar, { height: top }]} />
      {failure ? (
        <StatusView {...failure} style={styles.failed} />
      ) : entries.length === 0 ? (
        <Empty text="一大波數據正在襲來" />
      ) : (
        <TabPager
          ref={pager}
          onTabChange={setActiveTab}
          tabs={entries.map((entry, index) => ({
            title: entry.Classify.Name,
            page: (
              <HallList
                classifyItem={entry}
                active={isInFront && index === activeTab}
                goClassifyIndex={goClassifyIndex}
              />
            ),
          }))}
          bar={{
            activeColor: '#fff',
            inactiveColor: '#fff',
            lineWidth: moderateScale(20),
            style: styles.bar,
            textActiveStyle: styles.active,
            customLineStyle: styles.line,
            renderLabel: () => <FilterButton />,
          }}
        />
      )}
    </View>
  );
}

function FilterButton() {
  const navigation = useStackNavigation();
  return (
    <PressView accessibilityLabel="篩選" style={styles.filter} onPress={() => navigation.navigate('Classify')}>
      <Image src={filter} style={styles.icon} />
    </PressView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  bar: { backgroundColor: themeMap.$Primary, borderBottomWidth: 0 },
  failed: { minHeight: 0 },
  active: { fontWeight: '600' },
  line: { bottom: moderateScale(4) },
  filter: {
    flex: 1,
    justifyContent: 'center',
    paddingHorizontal: moderateScale(10),
    boxShadow: `-8px 0 8px -4px ${themeMap.$Primary}`,
  },
  icon: { width: moderateScale(18), height: moderateScale(18) },
});
