/** Phones run a single instance of the app, so it is always the active one. */
export const useIsActiveTab = () => true;
