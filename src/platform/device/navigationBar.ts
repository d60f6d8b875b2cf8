import { NavigationBar } from 'expo-navigation-bar';
import { Platform } from 'react-native';

/** Only Android has such a bar. */
export function setNavigationBarHidden(isHidden: boolean) {
  if (Platform.OS === 'android') NavigationBar.setHidden(isHidden);
}
