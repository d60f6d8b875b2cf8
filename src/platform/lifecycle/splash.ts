import { hide, preventAutoHideAsync } from 'expo-splash-screen';

preventAutoHideAsync();

export const hideSplash = () => hide();
