import rows from './tables/callingCodes.json';

/** Calling codes for phone numbers in display order; `i18n` is the key of the region's name. */
export const phoneAreaCode = rows.map(([code]) => code as `${number}`);
