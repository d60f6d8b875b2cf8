/*
 * Draws the top bar of the statistics screen, with a back button and the tab titles in place of a
 * standard header. It keeps no state: the pager passes in the active index, and a press asks the
 * pager to change it.
 */
import { Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon, type PagerBarState, PressView } from '#/components';
import { useStackNavigation } from '#/navigation';
import { useTitleFocus } from '#/platform/views/titleFocus';
import { scaleStyle, themeMap } from '#/theme';

/**
 * Titles serve as keys, so they must differ from each other.
 */
export function DataAssistantTabBar({ tabs, activeTab, goToPage }: PagerBarState) {
  const { top } = useSafeAreaInsets();
  const navigation = useStackNavigation();
  // The active tab stands in for the screen title, so the ref is attached to that tab alone and
  // moves when the tab changes.
  const titleRef = useTitleFocus();
  // The inset is already in screen units, so it is added here and not in the scaled styles.
  return (
    <View style={[styles.bar, { paddingTop: top }]}>
      <PressView isBack accessibilityLabel="返回" style={styles.side} onPress={navigation.goBack}>
        <Icon name="back" size={21} color={themeMap.$BlackS} />
      </PressView>
      <View role="tablist" style={styles.titles}>
        {tabs.map((title, index) => {
          const isActive = index === activeTab;
          return (
            <PressView
              key={title}
              ref={isActive ? titleRef : undefined}
              accessibilityRole="tab"
              aria-selected={isActive}
              style={styles.tab}
              onPress={() => goToPage(index)}
            >
              <Text style={[styles.title, isActive && styles.active]}>{title}</Text>
              <View style={[styles.underline, isActive && styles.shown]} />
            </PressView>
          );
        })}
      </View>
    </View>
  );
}

/**
 * The back button takes 30% and the titles 40%, which leaves 30% free at the end and so centres
 * the titles. The underline is always laid out and only its colour is switched; adding and
 * removing it would make the titles jump.
 */
const styles = scaleStyle({
  bar: { flexDirection: 'row', backgroundColor: '$White' },
  side: { width: '30%', height: 88, justifyContent: 'center', paddingLeft: 24 },
  titles: { width: '40%', flexDirection: 'row' },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: 32, color: '$BlackM' },
  active: { fontWeight: '700', color: '$BlackS' },
  underline: { width: 36, height: 6, marginTop: 6, borderRadius: 3 },
  shown: { backgroundColor: '#F04142' },
});
