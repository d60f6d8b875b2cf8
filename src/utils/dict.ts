import tables from './tables/dict.json';

/** Texts for the codes in the shop service's records, such as payment methods and the steps of a delivery. */
export const dict: Record<keyof typeof tables, Record<string, string>> = tables;
