import { useRef } from 'react';
import { Animated, ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { moderateScale, scalePx, themeMap, windowWidth } from '#/theme';
import { useUpdateEffect } from '#/utils/hooks/hooks';
import { barText } from '../page/barText';
import { PressView } from '../pressables/PressView';

export interface TabBarScrollableProps {
  tabs: readonly string[];
  activeTab: number;
  goToPage: (index: number) => void;
  /** The pager's position; fractional during a swipe. */
  scrollValue: Animated.Value | Animated.AnimatedInterpolation<number>;
  /** The number of tabs that fit the width of the screen. */
  tabLength?: number;
  /** Height of the bar in design px. */
  tarbarHeight?: number;
  position?: 'left' | 'center' | 'right';
  /** Font size of the active label relative to the others. */
  textScale?: number;
  activeColor?: string;
  inactiveColor?: string;
  backgroundColor?: string;
  style?: StyleProp<ViewStyle>;
}

const alignments = { left: 'flex-start', center: 'center', right: 'flex-end' } as const;

/** A scrolling bar with tabs of equal width; with `textScale`, labels grow during the swipe. */
export function TabBarScrollable({
  tabs,
  activeTab,
  goToPage,
  scrollValue,
  tabLength = 3.5,
  tarbarHeight = 80,
  position = 'center',
  textScale = 1,
  activeColor = themeMap.$Primary,
  inactiveColor = '#666',
  backgroundColor = themeMap.$White,
  style,
}: TabBarScrollableProps) {
  const scroller = useRef<ScrollView>(null);
  const tabWidth = windowWidth / tabLength;
  const height = scalePx(tarbarHeight);
  useUpdateEffect(() => {
    const centred = tabWidth * activeTab - (windowWidth - tabWidth) / 2;
    scroller.current?.scrollTo({ x: centred, animated: true });
  }, [activeTab]);

  return (
    <View style={[styles.bar, { height, backgroundColor, alignItems: alignments[position] }, style]}>
      <ScrollView
        ref={scroller}
        horizontal
        role="tablist"
        bounces={false}
        showsHorizontalScrollIndicator={false}
        style={styles.scroller}
      >
        {tabs.map((label, index) => {
          const isActive = index === activeTab;
          const color = isActive ? activeColor : inactiveColor;
          const scale = scrollValue.interpolate({
            inputRange: [index - 1, index, index + 1],
            outputRange: [1, textScale, 1],
            extrapolate: 'clamp',
          });
          return (
            <PressView
              key={label}
              bounce={false}
              accessibilityRole="tab"
              aria-selected={isActive}
              style={[styles.tab, { width: tabWidth, borderBottomColor: isActive ? activeColor : 'transparent' }]}
              onPress={() => goToPage(index)}
            >
              <Animated.Text {...barText} style={[styles.label, { color, transform: [{ scale }] }]}>
                {label}
              </Animated.Text>
            </PressView>
          );
        })}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { zIndex: 1 },
  scroller: { flex: 1, maxWidth: '100%' },
  tab: { alignItems: 'center', justifyContent: 'center', borderBottomWidth: 1.5 },
  label: { fontSize: moderateScale(14) },
});
