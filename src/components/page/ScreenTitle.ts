import { createContext } from 'react';

/** The title of the route that is drawn: a header's text by default. */
export const ScreenTitle = createContext<string | undefined>(undefined);
