import { lazyScreen, type PageViewProps } from '#/components';
import HomeTabScreen from './home/HomeTabScreen';
import { routes } from './routes';

/** The page until a screen's code has loaded. It has no title yet, as the route's may never be shown. */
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

/** The root stack's routes with their components. Only the home screen is in the first code; its import never runs. */
export const screens = Object.entries(routes).map(([name, route]) => ({
  ...route,
  name,
  screen: name === 'home' ? HomeTabScreen : lazyScreen(route.screen, route.isBlack ? BLACK_FRAME : FRAME),
}));
