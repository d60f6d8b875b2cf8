/** Browsers leave their caches to the user. */
export const clearCaches = async () => {};
