import { ToastAndroid } from 'react-native';

/** Shows Android's native toast; does nothing on other systems. */
export const showSystemToast = (message: string) => ToastAndroid.show(message, ToastAndroid.SHORT);
