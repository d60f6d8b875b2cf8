import { NavigationBar } from 'expo-navigation-bar';
import { Platform } from 'react-native';

/** Hides Android's navigation bar; iPhones have none. */
export function setNavigationBarHidden(isHidden: boolean) {
  if (Platform.OS === 'android') NavigationBar.setHidden(isHidden);
}
