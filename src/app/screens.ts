import { lazyScreen } from '#/components';
import HomeTabScreen from './home/HomeTabScreen';
import { routes } from './routes';

/** The routes of the root stack with their components. Only the home screen is in the first code. */
export const screens = Object.entries(routes).map(([name, route]) => ({
  ...route,
  name,
  screen: name === 'home' ? HomeTabScreen : lazyScreen(route.screen),
}));
