/** The routes that a screen links to, whose code is prefetched. Phones have all code in their bundle. */
export const linkedScreens = (_route: string): string[] => [];
