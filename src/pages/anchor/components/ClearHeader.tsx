import { Header } from '#/components';
import { themeMap } from '#/theme';

const SETTINGS = {
  centerComponent: null,
  backgroundColor: 'transparent',
  barStyle: 'light-content',
  containerStyle: { borderBottomWidth: 0 },
} as const;

/** A transparent header with a white back arrow, for pages with a picture at the top. */
export const ClearHeader = () => <Header isBack headerObj={SETTINGS} tintColor={themeMap.$White} />;
