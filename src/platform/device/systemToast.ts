import { ToastAndroid } from 'react-native';

/** Shows Android's native toast; iPhones have none. */
export const showSystemToast = (message: string) => ToastAndroid.show(message, ToastAndroid.SHORT);
