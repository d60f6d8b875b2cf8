/** Phones run the app once. */
export const useIsActiveTab = () => true;
