/** The routes that a screen leads to, whose code is worth fetching ahead. Phones have all code at hand. */
export const leadsOf = (_route: string): string[] => [];
