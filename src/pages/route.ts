import type { ComponentType } from 'react';

interface RouteOptions {
  title: string;
  /** Open to people who are not signed in; all other routes lead to the login screen first. */
  isPublic?: boolean;
  /** False switches the back swipe off. */
  gestureEnabled?: boolean;
}

/**
 * One screen of the root stack. `screen` is a dynamic import, so every screen is a chunk of its own; only the screen
 * that the app starts with comes with the first code.
 * Screens of other families are opened by route name alone.
 */
export type Route = RouteOptions &
  ({ screen: () => Promise<{ default: ComponentType }> } | { firstScreen: ComponentType });

/** A family's route list: every name of its params type, no other. */
export type Routes<Params> = { [Name in keyof Params]: Route };
