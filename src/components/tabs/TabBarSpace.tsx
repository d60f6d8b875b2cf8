import { type ReactNode, useRef } from 'react';
import {
  Animated,
  ScrollView,
  type ScrollViewProps,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Touchable } from '#/platform/views/Touchable';
import { moderateScale, themeMap } from '#/theme';
import { useUpdateEffect } from '#/utils/hooks/hooks';
import { barText } from '../page/barText';
import { DOUBLE_TAP_TIME } from '../pressables/pressRules';

export interface TabBarSpaceProps extends Omit<ScrollViewProps, 'onLayout'> {
  tabs?: readonly string[];
  activeTab?: number;
  goToPage?: (index: number) => void;
  /** The pager's position, with which the underline follows the finger during a swipe. */
  scrollValue?: Animated.AnimatedInterpolation<number>;
  /** Called when a tab is tapped twice, also if the first tap has opened it. */
  doubleClickRefresh?: (index: number) => void;
  activeColor?: string;
  inactiveColor?: string;
  tabBarHeight?: number;
  lineWidth?: number;
  lineHeight?: number;
  /** The side on which `renderLabel` is shown; "both" shows only what the functions for each side return. */
  labelMode?: 'left' | 'right' | 'both';
  renderLabel?: () => ReactNode;
  renderLeftLabel?: () => ReactNode;
  renderRightLabel?: () => ReactNode;
  textStyle?: StyleProp<TextStyle>;
  textActiveStyle?: StyleProp<TextStyle>;
  /** Style of the underline's container. */
  customLineStyle?: StyleProp<ViewStyle>;
}

/** A tab's underline has its full width while the pager is at the tab, and none at the next one. */
const underlineScale = (index: number, scrollValue: Animated.AnimatedInterpolation<number>) =>
  scrollValue.interpolate({ inputRange: [index - 1, index, index + 1], outputRange: [0, 1, 0], extrapolate: 'clamp' });

/** A tab bar for any number of tabs: a few are spread over the full width, many scroll with the active one centred. */
export function TabBarSpace({
  tabs = [],
  activeTab = 0,
  goToPage,
  scrollValue,
  doubleClickRefresh,
  activeColor = themeMap.$Primary,
  inactiveColor = themeMap.$BlackS,
  tabBarHeight = moderateScale(40),
  lineWidth = moderateScale(30),
  lineHeight = moderateScale(2),
  labelMode = 'right',
  renderLabel,
  renderLeftLabel = labelMode === 'left' ? renderLabel : undefined,
  renderRightLabel = labelMode === 'right' ? renderLabel : undefined,
  style,
  contentContainerStyle,
  textStyle,
  textActiveStyle,
  customLineStyle,
  ...rest
}: TabBarSpaceProps) {
  const scroller = useRef<ScrollView>(null);
  const barWidth = useRef(0);
  const places = useRef(new Map<number, { x: number; width: number }>());
  const lastPressTime = useRef(-Infinity);

  const centerIfMeasured = (animated: boolean) => {
    const place = places.current.get(activeTab);
    if (place && barWidth.current) {
      scroller.current?.scrollTo({ x: place.x + (place.width - barWidth.current) / 2, animated });
    }
  };
  useUpdateEffect(() => centerIfMeasured(true), [activeTab]);

  const press = (index: number, time: number) => {
    goToPage?.(index);
    if (index === activeTab && time - lastPressTime.current <= DOUBLE_TAP_TIME) doubleClickRefresh?.(index);
    lastPressTime.current = time;
  };

  return (
    <View style={[styles.bar, { height: tabBarHeight }, style]}>
      {renderLeftLabel && <View style={styles.side}>{renderLeftLabel()}</View>}
      <ScrollView
        ref={scroller}
        horizontal
        role="tablist"
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={[styles.tabs, contentContainerStyle]}
        onLayout={({ nativeEvent }) => {
          barWidth.current = nativeEvent.layout.width;
          centerIfMeasured(false);
        }}
        {...rest}
      >
        {tabs.map((label, index) => {
          const isActive = index === activeTab;
          const isOneSwipeAway = Math.abs(index - activeTab) === 1;
          return (
            // Not a `PressView`, whose debounce would make one tap of two quick ones.
            <Touchable
              key={label}
              feedback="none"
              role="tab"
              aria-selected={isActive}
              style={styles.tab}
              onPress={({ timeStamp }) => press(index, timeStamp)}
              onLayout={({ nativeEvent }) => {
                places.current.set(index, nativeEvent.layout);
                if (isActive) centerIfMeasured(false);
              }}
            >
              <Text
                {...barText}
                style={[
                  styles.label,
                  { color: isActive ? activeColor : inactiveColor },
                  textStyle,
                  isActive && textActiveStyle,
                ]}
              >
                {label}
              </Text>
              <View style={[styles.lineHolder, customLineStyle]}>
                {(isActive || (scrollValue && isOneSwipeAway)) && (
                  <Animated.View
                    style={[
                      { width: lineWidth, height: lineHeight, backgroundColor: activeColor },
                      scrollValue && { transform: [{ scaleX: underlineScale(index, scrollValue) }] },
                    ]}
                  />
                )}
              </View>
            </Touchable>
          );
        })}
      </ScrollView>
      {renderRightLabel && <View style={styles.side}>{renderRightLabel()}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    zIndex: 1,
    backgroundColor: themeMap.$White,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '#e8e8e8',
  },
  side: { height: '100%', justifyContent: 'center' },
  tabs: { flexGrow: 1 },
  tab: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: moderateScale(10) },
  label: { fontSize: moderateScale(15) },
  lineHolder: { position: 'absolute', bottom: 0, left: 0, right: 0, alignItems: 'center' },
});
