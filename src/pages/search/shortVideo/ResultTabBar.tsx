import { Animated, StyleSheet, Text, View } from 'react-native';
import { type PagerBarState, PressView } from '#/components';
import { moderateScale, themeMap, windowWidth } from '#/theme';

const LINE_WIDTH = moderateScale(48);

/** A tab bar with tabs of equal width and an underline that follows the swipe. */
export function ResultTabBar({ tabs, activeTab, goToPage, scrollValue }: PagerBarState) {
  const tabWidth = windowWidth / tabs.length;
  const translateX = Animated.multiply(scrollValue, tabWidth);
  return (
    <View role="tablist" style={styles.bar}>
      {tabs.map((title, index) => (
        <PressView
          key={title}
          bounce={false}
          accessibilityRole="tab"
          aria-selected={index === activeTab}
          style={styles.tab}
          onPress={() => goToPage(index)}
        >
          <Text style={[styles.title, index === activeTab && styles.active]}>{title}</Text>
        </PressView>
      ))}
      <Animated.View style={[styles.line, { left: (tabWidth - LINE_WIDTH) / 2, transform: [{ translateX }] }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    height: moderateScale(45),
    flexDirection: 'row',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: themeMap.$Divider,
  },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: moderateScale(15), color: themeMap.$BlackL },
  active: { fontWeight: '500', color: themeMap.$Primary },
  line: {
    position: 'absolute',
    bottom: 0,
    width: LINE_WIDTH,
    height: moderateScale(3),
    borderRadius: moderateScale(2),
    backgroundColor: themeMap.$Primary,
  },
});
