import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { type PagerBarState, PressView } from '#/components';
import { FittingText } from '#/platform/views/FittingText';
import { moderateScale, themeMap } from '#/theme';
import { useUpdateEffect } from '#/utils/hooks/hooks';

const TAB_WIDTH = moderateScale(82);
/** How many tabs stay visible to the left of the selected one. */
const TABS_BEFORE = 5 / 3;

interface LevelStripProps extends Pick<PagerBarState, 'tabs' | 'activeTab' | 'goToPage'> {
  userLevel: number;
}

/** The tabs of all partner levels; levels above the user's own are red. */
export function LevelStrip({ tabs, activeTab, goToPage, userLevel }: LevelStripProps) {
  const strip = useRef<ScrollView>(null);
  const scrollToIndex = (index: number, animated = true) =>
    strip.current?.scrollTo({ x: Math.max(0, (index - TABS_BEFORE) * TAB_WIDTH), animated });
  useUpdateEffect(() => scrollToIndex(activeTab), [activeTab]);
  // If the level has changed without turning the page, as on another device, shows the one that can be bought next.
  useUpdateEffect(() => scrollToIndex(Math.min(userLevel + 1, tabs.length - 1)), [userLevel]);

  return (
    <View style={styles.strip}>
      <ScrollView
        ref={strip}
        horizontal
        role="tablist"
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.tabs}
        onContentSizeChange={() => scrollToIndex(activeTab, false)}
      >
        {tabs.map((name, level) => (
          <PressView
            key={name}
            bounce={false}
            accessibilityRole="tab"
            aria-selected={level === activeTab}
            style={styles.tab}
            onPress={() => goToPage(level)}
          >
            <FittingText style={[styles.name, level > userLevel && styles.ahead]}>{name}</FittingText>
            {level === activeTab && <View style={styles.pointer} />}
          </PressView>
        ))}
      </ScrollView>
    </View>
  );
}

const POINTER = moderateScale(7);

const styles = StyleSheet.create({
  strip: { height: moderateScale(46), backgroundColor: '#2E2A33' },
  tabs: { flexGrow: 1, justifyContent: 'space-around' },
  tab: { width: TAB_WIDTH, height: '100%', alignItems: 'center', justifyContent: 'center' },
  name: { fontSize: moderateScale(13), color: '#CCCCCC' },
  ahead: { color: themeMap.$Primary },
  pointer: {
    position: 'absolute',
    bottom: 0,
    borderLeftWidth: POINTER,
    borderRightWidth: POINTER,
    borderBottomWidth: POINTER,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
    borderBottomColor: themeMap.$White,
  },
});
