import type { ComponentType } from 'react';

/**
 * One screen of the root stack. `screen` is a dynamic import, so every screen is a chunk of its own.
 * Screens of other families are opened by route name alone.
 */
export interface Route {
  /** The header's text, unless the screen gives its `PageView` another. */
  title: string;
  screen: () => Promise<{ default: ComponentType }>;
  /** Open to people who are not signed in; all other routes lead to the login screen first. */
  isPublic?: boolean;
  /** False switches the back swipe off. */
  gestureEnabled?: boolean;
}

/** A family's route list: every name of its params type, no other. */
export type Routes<Params> = { [Name in keyof Params]: Route };

/** Realistic params for each route of a family, with which the test over all screens opens it. */
export type Examples<Params> = { [Name in keyof Params]: Params[Name] };
