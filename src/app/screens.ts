import { lazyScreen, type ScreenComponent } from '#/components';
import type { Route } from '#/pages/route';
import HomeTabScreen from './home/HomeTabScreen';
import { privateScreen } from './privateScreen';
import { routes } from './routes';
import { upcomingScreen } from './upcomingScreen';

function componentOf(name: string, { screen, title, isPublic }: Route): ScreenComponent {
  // The app starts with its tabs, so they come with the first code.
  if (name === 'home') return HomeTabScreen;
  if (!screen) return upcomingScreen(title);
  return isPublic ? lazyScreen(screen) : privateScreen(lazyScreen(screen));
}

/** The routes of the root stack, each with what draws it. */
export const screens = Object.entries(routes).map(([name, route]) => ({
  ...route,
  name,
  screen: componentOf(name, route),
}));
