import type { BottomTabNavigationProp } from '@react-navigation/bottom-tabs';
import { useNavigation } from '@react-navigation/native';

export type CloudTabParams = {
  CloudIndex: undefined;
  /** The folder to open; the root without one. */
  CloudFiles: { id?: number } | undefined;
  CloudUpload: undefined;
  CloudTransmit: undefined;
  CloudMy: undefined;
};

/** `routeName` is the tab that shows first; `screen` turns to a tab, also later. */
export type CloudScreenParams = { routeName?: string; screen?: keyof CloudTabParams; params?: object } | undefined;

/** For the screens of the tabs, which lead to one another. */
export const useCloudTabs = () => useNavigation<BottomTabNavigationProp<CloudTabParams>>();
