/** Phones have all code in one bundle. */
export function fetchSharedCodeLate() {}
