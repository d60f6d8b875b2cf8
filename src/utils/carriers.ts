import carriers from './tables/carriers.json';

/** Names of delivery companies by their code. */
export const expressBrand: Record<string, string> = carriers;
