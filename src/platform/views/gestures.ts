/** Has to wrap all views with native gestures. */
export { GestureHandlerRootView as GestureRoot } from 'react-native-gesture-handler';
