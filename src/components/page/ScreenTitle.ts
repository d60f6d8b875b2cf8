import { createContext } from 'react';

/** The title of the current route, the default text of its header. */
export const ScreenTitle = createContext<string | undefined>(undefined);
