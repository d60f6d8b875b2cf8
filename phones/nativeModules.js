// Fakes of native modules and views that Jest's presets lack.
require('react-native-gesture-handler/jestSetup');

// React reads the time for each component that it renders. The preset's stand-in would record all these calls.
performance.now = Date.now;

const mockGranted = async () => ({ status: 'granted', granted: true });
const mockListening = () => ({ remove() {} });
const mockPermissions = { getPermissionsAsync: mockGranted, requestPermissionsAsync: mockGranted };

jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);
jest.mock('@react-native-community/netinfo', () => require('@react-native-community/netinfo/jest/netinfo-mock'));
jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));
jest.mock('react-native-image-crop-picker', () => ({}));
jest.mock('react-native-volume-manager', () => ({
  getVolume: async () => ({ volume: 0.5 }),
  setVolume: async () => {},
}));
jest.mock('expo-navigation-bar', () => ({ NavigationBar: Object.assign(() => null, { setHidden() {} }) }));
jest.mock('expo-media-library', () => mockPermissions);
jest.mock('expo-application', () => ({
  applicationId: 'com.kestrovia.kestro',
  nativeApplicationVersion: '1.0.0',
  getAndroidId: () => 'android',
  getIosIdForVendorAsync: async () => 'iphone',
}));
jest.mock('expo-notifications', () => ({
  ...mockPermissions,
  setNotificationHandler() {},
  addNotificationReceivedListener: mockListening,
  addNotificationResponseReceivedListener: mockListening,
  getLastNotificationResponse() {},
  setBadgeCountAsync: async () => true,
  getDevicePushTokenAsync: async () => ({ data: 'push-token' }),
  AndroidImportance: { HIGH: 6 },
  setNotificationChannelAsync: async () => null,
}));

const { AppState, Dimensions, Image, PermissionsAndroid, Platform } = require('react-native');

AppState.currentState = 'active';
if (Platform.OS === 'android') {
  // Up to Android 14, the "window" size excludes the navigation bar, behind which the app draws.
  const screen = Dimensions.get('screen');
  Dimensions.set({ screen, window: { ...screen, height: screen.height - 48 } });
}
Image.getSize = (_address, tell) => tell(320, 240);
PermissionsAndroid.request = async () => 'granted';
PermissionsAndroid.check = async () => true;
