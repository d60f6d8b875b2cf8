import { NavigationBar } from 'expo-navigation-bar';
import { Platform, StatusBar } from 'react-native';

const isAndroid = Platform.OS === 'android';

/** Hides Android's navigation bar; iPhones have none. */
export function setNavigationBarHidden(isHidden: boolean) {
  if (isAndroid) NavigationBar.setHidden(isHidden);
}

/** Colours the buttons of Android's navigation bar for the page behind them. The component mounted last decides. */
export const NavigationButtons = ({ isOnBlack }: { isOnBlack: boolean }) =>
  isAndroid && <NavigationBar style={isOnBlack ? 'light' : 'dark'} />;

/** The system's bars over a page that is black from edge to edge. */
export const BlackPageBars = () => (
  <>
    <StatusBar translucent backgroundColor="transparent" barStyle="light-content" />
    <NavigationButtons isOnBlack />
  </>
);
