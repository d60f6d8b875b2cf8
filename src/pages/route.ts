import type { ComponentType } from 'react';

/** A screen of the root stack. `screen` is a dynamic import, so that every screen is a separate chunk. */
export interface Route {
  /** The header's title, unless the screen passes another one to `PageView`. */
  title: string;
  screen: () => Promise<{ default: ComponentType }>;
  /** Whether the screen is open to users who are not signed in; other routes lead to the login screen first. */
  isPublic?: boolean;
  /** Whether the screen opens only once the user's record has loaded, because it shows or needs parts of it. */
  needsUser?: boolean;
  /** Shows a black page while the screen's code loads; for video players and live rooms, which are also preloaded. */
  isBlack?: boolean;
  /** False disables the swipe back. */
  gestureEnabled?: boolean;
}

/** The routes of one folder of screens, exactly one for each name in the type of their params. */
export type Routes<Params> = { [Name in keyof Params]: Route };

/** Realistic params for each route, with which the tests open every screen. */
export type Examples<Params> = Params;
