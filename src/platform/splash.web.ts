/** The browser shows none. */
export const hideSplash = () => {};
