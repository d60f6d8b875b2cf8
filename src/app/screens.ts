import { lazyScreen, type ScreenComponent } from '#/components';
import type { Route } from '#/pages/route';
import HomeTabScreen from './home/HomeTabScreen';
import { routes } from './routes';

function componentOf(name: string, { screen }: Route): ScreenComponent {
  // The app starts with its tabs, so they come with the first code.
  if (name === 'home') return HomeTabScreen;
  return lazyScreen(screen);
}

/** The routes of the root stack, each with what draws it. */
export const screens = Object.entries(routes).map(([name, route]) => ({
  ...route,
  name,
  screen: componentOf(name, route),
}));
