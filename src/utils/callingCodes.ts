import rows from './tables/callingCodes.json';

/** The calling codes offered for phone numbers, in display order; `i18n` names the region of each. */
export const phoneAreaCode = rows.map(([code]) => code as `${number}`);
