import type { BottomTabNavigationProp } from '@react-navigation/bottom-tabs';
import { useNavigation } from '@react-navigation/native';

export type CloudTabParams = {
  CloudIndex: undefined;
  /** `id` is the folder to open, 0 for the root; without it, the open folder stays. */
  CloudFiles: { id?: number } | undefined;
  CloudUpload: undefined;
  CloudTransmit: undefined;
  CloudMy: undefined;
};

/** `routeName` is the initial tab. `screen` switches to a tab, even if the drive is already open. */
export type CloudScreenParams = { routeName?: string; screen?: keyof CloudTabParams; params?: object } | undefined;

/** The navigation between the drive's tabs. */
export const useCloudTabs = () => useNavigation<BottomTabNavigationProp<CloudTabParams>>();
