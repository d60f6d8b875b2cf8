import { Platform } from 'react-native';

/** For `useNativeDriver`: phones can animate transforms and opacity outside of JavaScript, browsers cannot. */
export const hasNativeDriver = Platform.OS !== 'web';
