/** Lies around everything that has native gestures. */
export { GestureHandlerRootView as GestureRoot } from 'react-native-gesture-handler';
