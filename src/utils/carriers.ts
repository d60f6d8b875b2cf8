import carriers from './tables/carriers.json';

/** Names of the express carriers by their codes. */
export const expressBrand: Record<string, string> = carriers;
