import rows from './tables/callingCodes.json';

/**
 * Calling codes for phone numbers in display order; `i18n(code)` is the name of the region. Three regions that share +1
 * have a placeholder of six digits instead.
 */
export const phoneAreaCode = rows.map(([code]) => code as `${number}`);

/** Formats a calling code for display; the placeholders all stand for +1. */
export const dialCode = (code: string) => (code.length === 6 ? '+1' : `+${code}`);
