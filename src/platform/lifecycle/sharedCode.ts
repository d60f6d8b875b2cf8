/** Phones have all code in a single bundle, so there is nothing to load. */
export function fetchSharedCodeLate() {}
