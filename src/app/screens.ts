import { lazyScreen, type ScreenComponent } from '#/components';
import type { Route } from '#/pages/route';
import HomeTabScreen from './home/HomeTabScreen';
import { routes } from './routes';

function componentOf(name: string, { screen }: Route): ScreenComponent {
  // The tabs are the first screen, so their code is in the first bundle.
  if (name === 'home') return HomeTabScreen;
  return lazyScreen(screen);
}

/** The routes of the root stack with their components. */
export const screens = Object.entries(routes).map(([name, route]) => ({
  ...route,
  name,
  screen: componentOf(name, route),
}));
