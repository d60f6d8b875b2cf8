import rows from './tables/callingCodes.json';

/** The calling codes offered for phone numbers, in display order. */
export const phoneAreaCode = rows.map(([code]) => code as `${number}`);

const names = new Map(rows as [code: string, name: string][]);

export const regionName = (code: string) => names.get(code) ?? code;
