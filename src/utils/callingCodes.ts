import rows from './tables/callingCodes.json';

/** Calling codes for phone numbers in display order; `i18n(code)` is the name of the region. */
export const phoneAreaCode = rows.map(([code]) => code as `${number}`);
