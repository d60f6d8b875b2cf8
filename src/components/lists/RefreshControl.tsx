import type { RefreshControlProps } from 'react-native';
import { RefreshControl as Control } from '#/platform/views/RefreshControl';
import { themeMap } from '#/theme';

export function RefreshControl(props: RefreshControlProps) {
  return <Control tintColor={themeMap.$Primary} colors={[themeMap.$Primary]} {...props} />;
}

export { RefreshControl as RControl };
