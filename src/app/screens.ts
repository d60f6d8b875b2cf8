import { lazyScreen, type PageViewProps } from '#/components';
import HomeTabScreen from './home/HomeTabScreen';
import { routes } from './routes';

/** The page until a screen's code has loaded. Without a title, as the screen may set another one than its route's. */
const FRAME: PageViewProps = { title: '' };
const BLACK_FRAME: PageViewProps = {
  isBlack: true,
  tintColor: '#fff',
  headerObj: {
    centerComponent: null,
    backgroundColor: '#000',
    barStyle: 'light-content',
    containerStyle: { borderBottomWidth: 0 },
  },
};

/** The root stack's routes with their components. The home screen is part of the first code, so it is not lazy. */
export const screens = Object.entries(routes).map(([name, route]) => ({
  ...route,
  name,
  screen: name === 'home' ? HomeTabScreen : lazyScreen(route.screen, route.isBlack ? BLACK_FRAME : FRAME),
}));
