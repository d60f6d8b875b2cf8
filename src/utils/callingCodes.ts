import rows from './tables/callingCodes.json';
import { addTexts } from './i18n';

addTexts(Object.fromEntries(rows));

/** The calling codes offered for phone numbers, in display order; `i18n` names the region of each. */
export const phoneAreaCode = rows.map(([code]) => code as `${number}`);
