import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';
import { themeMap } from '#/utils/theme';

export function Loading(props: ActivityIndicatorProps) {
  return <ActivityIndicator color={themeMap.$Primary} {...props} />;
}
