import type { BottomTabNavigationProp } from '@react-navigation/bottom-tabs';
import { useNavigation } from '@react-navigation/native';

export type CloudTabParams = {
  CloudIndex: undefined;
  /** The folder to open, by default the root. */
  CloudFiles: { id?: number } | undefined;
  CloudUpload: undefined;
  CloudTransmit: undefined;
  CloudMy: undefined;
};

/** `routeName` is the first tab. `screen` switches to a tab, even if the drive is already open. */
export type CloudScreenParams = { routeName?: string; screen?: keyof CloudTabParams; params?: object } | undefined;

/** Navigates between the tabs. */
export const useCloudTabs = () => useNavigation<BottomTabNavigationProp<CloudTabParams>>();
