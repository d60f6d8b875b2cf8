import { Header } from '#/components';
import { themeMap } from '#/theme';

const SETTINGS = {
  centerComponent: null,
  backgroundColor: 'transparent',
  barStyle: 'light-content',
  containerStyle: { borderBottomWidth: 0 },
} as const;

/** A white back arrow over a picture. */
export const ClearHeader = () => <Header isBack headerObj={SETTINGS} tintColor={themeMap.$White} />;
