import { ToastAndroid } from 'react-native';

/** Android's own short toast; other systems have none. */
export const showSystemToast = (message: string) => ToastAndroid.show(message, ToastAndroid.SHORT);
