import { Platform } from 'react-native';

/** For an animation's `useNativeDriver`: phones move transforms and opacity beside the script, browsers cannot. */
export const hasNativeDriver = Platform.OS !== 'web';
