import type { Ref } from 'react';
import { Text, View } from 'react-native';
import { useTitleFocus } from '#/platform/views/titleFocus';
import { scaleStyle, themeMap } from '#/theme';
import { barText } from '../page/barText';
import { Header } from '../page/Header';
import { PressView } from '../pressables/PressView';
import type { PagerBarState } from './TabPager';

interface TitleTabsProps extends Pick<PagerBarState, 'tabs' | 'activeTab' | 'goToPage'> {
  inactiveColor?: string;
  /** Name of the tab row for screen readers, needed on pages with several rows. */
  label?: string;
  activeRef?: Ref<View>;
}

/** Text tabs side by side; the active one is red. */
export const TitleTabs = ({
  tabs,
  activeTab,
  goToPage,
  inactiveColor = themeMap.$BlackS,
  label,
  activeRef,
}: TitleTabsProps) => (
  <View role="tablist" accessibilityLabel={label} style={styles.row}>
    {tabs.map((title, index) => {
      const isActive = index === activeTab;
      return (
        <PressView
          key={title}
          ref={isActive ? activeRef : undefined}
          accessibilityRole="tab"
          aria-selected={isActive}
          style={styles.tab}
          onPress={() => goToPage(index)}
        >
          <Text {...barText} style={[styles.title, { color: isActive ? themeMap.$Primary : inactiveColor }]}>
            {title}
          </Text>
        </PressView>
      );
    })}
  </View>
);

/** The bar of a `TabPager` that fills a page without a header: the page's own header bar, with the tabs as its title. */
export function HeaderTabs(props: Omit<TitleTabsProps, 'activeRef'>) {
  const activeRef = useTitleFocus();
  return <Header isBack headerObj={{ centerComponent: <TitleTabs {...props} activeRef={activeRef} /> }} />;
}

const styles = scaleStyle({
  row: { flexDirection: 'row' },
  tab: { padding: 20 },
  title: { fontSize: 32 },
});
