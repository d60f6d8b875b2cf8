import rows from './tables/callingCodes.json';

/**
 * Calling codes for phone numbers in display order; `i18n(code)` is the name of the region. Three regions that share +1
 * have a placeholder of six digits instead.
 */
export const phoneAreaCode = rows.map(([code]) => code as `${number}`);
