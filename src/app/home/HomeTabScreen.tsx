import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import type { NavigationState, Route } from '@react-navigation/native';
import { Platform, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon, TabButton } from '#/components';
import { device } from '#/platform/device/device';
import { NavigationButtons } from '#/platform/device/navigationBar';
import { coveredScreen } from '#/platform/views/offscreenStyles';
import { useIsFull } from '#/store/selectors';
import { getUnreadTotal } from '#/store/slices/messageReducer';
import { useAppSelector } from '#/store/store';
import { moderateScale, themeMap } from '#/theme';
import { useLandscapeSize } from '#/utils/hooks/useLandscapeSize';
import { i18n } from '#/utils/i18n';
import { type HomeTabParams, tabs } from './tabs';
import { tabScreens } from './tabScreens';

const Tab = createBottomTabNavigator<HomeTabParams>();

const isSelected = ({ key }: Route<string>, { routes, index }: NavigationState) => routes[index]?.key === key;

/** Distance of a badge from its icon's edge: the wider its number, the further out; beside a label only from 99 on. */
function badgeEnd(unread: number, hasLabelBeside: boolean) {
  if (unread >= 99) return moderateScale(-15);
  if (hasLabelBeside) return moderateScale(-3);
  return moderateScale(unread > 9 ? -10 : -6);
}

export default function HomeTabScreen() {
  const unread = useAppSelector(({ messageReducer }) => getUnreadTotal(messageReducer));
  const badges: Partial<Record<keyof HomeTabParams, string | number>> = {
    HomeMy: unread > 99 ? '99+' : unread || undefined,
  };
  const isFull = useIsFull();
  const isDark = useAppSelector(({ microReducer }) => microReducer.microVideoPageFocused);
  const { bottom } = useSafeAreaInsets();
  const landscape = useLandscapeSize();
  // From this width on, the library puts a tab's label beside its icon, where a badge further out covers it.
  const hasLabelBeside = useWindowDimensions().width >= 768;

  return (
    <View style={isFull ? landscape : styles.portrait}>
      <NavigationButtons isOnBlack={isDark} />
      <Tab.Navigator
        initialRouteName="HomeNews"
        detachInactiveScreens={device.os === 'ios'}
        safeAreaInsets={{ top: 0, bottom: 0 }}
        screenOptions={({ navigation, route }) => ({
          sceneStyle: !isSelected(route, navigation.getState()) && coveredScreen,
          headerShown: false,
          tabBarPosition: Platform.OS === 'web' ? 'top' : 'bottom',
          tabBarButton: TabButton,
          tabBarHideOnKeyboard: true,
          tabBarAllowFontScaling: false,
          tabBarActiveTintColor: themeMap.$Primary,
          tabBarInactiveTintColor: isDark ? themeMap.$BlackL : '#666',
          tabBarStyle: [styles.bar, isDark && styles.darkBar, isDark && isFull && styles.hidden],
          tabBarIconStyle: styles.icon,
          tabBarLabelStyle: styles.label,
        })}
      >
        {tabs.map(({ name, label, icon }) => (
          <Tab.Screen
            key={name}
            name={name}
            component={tabScreens[name]}
            options={({ navigation, route }) => ({
              title: i18n(label),
              // Browsers read the badge and the title themselves.
              tabBarAccessibilityLabel:
                Platform.OS === 'web' ? undefined : i18n(label) + (badges[name] ? `，${badges[name]} 則未讀` : ''),
              // The library asks for both icons of a tab, of which it shows one.
              tabBarIcon: ({ focused, color }) =>
                focused === isSelected(route, navigation.getState()) && (
                  <Icon name={focused ? `${icon}-filled` : icon} size={moderateScale(21)} color={color} />
                ),
              tabBarBadge: badges[name],
              tabBarBadgeStyle: [styles.badge, { end: badgeEnd(unread, hasLabelBeside) }],
            })}
          />
        ))}
      </Tab.Navigator>
      <View style={{ height: bottom, backgroundColor: isDark ? '#000' : themeMap.$White }} />
    </View>
  );
}

const styles = StyleSheet.create({
  portrait: { flex: 1 },
  bar: {
    backgroundColor: themeMap.$White,
    ...(device.isPad && { height: moderateScale(50) }),
    // In browsers the bar comes first in the page, or the Tab key would reach it only after an endless list.
    ...(Platform.OS === 'web' &&
      ({ order: 1, borderTopWidth: StyleSheet.hairlineWidth, borderBottomWidth: 0 } as ViewStyle)),
  },
  darkBar: { backgroundColor: '#000', borderTopWidth: 0 },
  hidden: { display: 'none' },
  icon: { height: moderateScale(23) },
  label: device.isPad
    ? { fontSize: moderateScale(12), marginLeft: 13, marginTop: 5 }
    : { fontSize: moderateScale(9), lineHeight: moderateScale(13) },
  badge: {
    top: moderateScale(-3),
    height: moderateScale(14),
    minWidth: moderateScale(14),
    lineHeight: moderateScale(14),
    borderRadius: moderateScale(7),
    backgroundColor: themeMap.$Primary,
    color: themeMap.$White,
    fontSize: moderateScale(9),
    fontWeight: '500',
  },
});
