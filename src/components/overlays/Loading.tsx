import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';
import { themeMap } from '#/theme';

export function Loading(props: ActivityIndicatorProps) {
  return <ActivityIndicator color={themeMap.$Primary} {...props} />;
}
