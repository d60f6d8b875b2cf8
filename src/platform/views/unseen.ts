import type { ViewStyle } from 'react-native';

/** For a screen that another one covers. Phones draw only what shows by themselves. */
export const covered: ViewStyle = {};

/** For a large view that scrolls away; nothing may reach out of it. */
export const restsOutOfSight: ViewStyle = {};
