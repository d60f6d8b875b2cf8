/** Size of all that the app has stored in the browser, which does not tell caches apart; null when it is unknown. */
export const measureCaches = async () => (await navigator.storage.estimate()).usage ?? null;

/** Browsers leave their caches to the user. */
export const clearCaches = async () => {};
