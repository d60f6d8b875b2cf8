import type { ReactNode } from 'react';
import { StatusBar, View } from 'react-native';
import { isIPhone } from '#/utils/app/screen';

// Android draws the app behind its status bar; iPhones need a spacer in place of it.
const onAndroid = (element: ReactNode) => (isIPhone() ? null : element);

export const adapterStatusBarDark = onAndroid(
  <StatusBar translucent backgroundColor="transparent" barStyle="dark-content" />,
);
export const adapterStatusBarLight = adapterStatusBarDark;
export const adapterStatusBarHidden = onAndroid(<StatusBar hidden />);
export const adapterIOS = isIPhone() ? <View style={{ width: '100%', height: 20 }} /> : null;

/** A vertical line between two entries of a header. */
export const headVLine = <View style={{ width: 2, height: 28, backgroundColor: '#ececf5' }} />;
